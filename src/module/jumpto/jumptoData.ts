/** Reads the table of the jumps. */
import type { GetJumpRow, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'

class JumpModel {
  init() {}

  getGetJumpConf(): Tables['GetJump'] | null
  getGetJumpConf(id: number): GetJumpRow | null | undefined
  getGetJumpConf(id?: number) {
    return id === undefined ? ConfigManager.getConfig('GetJump') : ConfigManager.getConfigByKey('GetJump', id)
  }
}

export const jumptoData = new JumpModel()
