/** The chains of the guide that follows the tutorial in `guide/`: the stages still to come of each, and the one that runs. */
import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'

class GuideAdviseModel {
  /** The server has said what is finished. */
  isInitGuide = false
  /** 0 for none. */
  activeGuide = 0
  lastActiveGuide = 0
  /** A stage whose conditions the workbench wants to know of. */
  debugCheck?: number
  /** By chain, the next stage first. An empty chain is gone. */
  private readonly chains = new Map<number, number[]>()

  init() {
    this.isInitGuide = false
    this.activeGuide = 0
    this.lastActiveGuide = 0
    this.chains.clear()
  }

  initGuideData(finished: readonly number[]) {
    this.isInitGuide = true
    this.chains.clear()
    const done = new Set(finished)
    const pending = this.getGuideExCfg().filter(stage => !done.has(stage.id))
    for (const { id, type } of pending.sort((a, b) => a.stage - b.stage || a.id - b.id)) {
      this.chains.set(type, [...(this.chains.get(type) ?? []), id])
    }
  }

  getGuideTypeData(type: number): readonly number[] | undefined {
    return this.chains.get(type)
  }

  /** The chains that go on, by their number. */
  getGuideTypes() {
    return [...this.chains.keys()].sort((a, b) => a - b)
  }

  startGuide(id: number) {
    this.activeGuide = id
  }

  finishGuide(id: number) {
    const type = this.getGuideExCfg(id)?.type ?? 0
    const left = this.chains.get(type)?.filter(each => each !== id) ?? []
    if (left.length > 0) this.chains.set(type, left)
    else this.chains.delete(type)
    this.activeGuide = 0
    this.lastActiveGuide = id
  }

  getGuideExCfg(): GuideExRow[]
  getGuideExCfg(id: number): GuideExRow | null | undefined
  getGuideExCfg(id?: number) {
    if (id === undefined) return Object.values(ConfigManager.getConfig('GuideEx') ?? {})
    return ConfigManager.getConfigByKey('GuideEx', id)
  }

  getGuideConditionExCfg(id: number) {
    return ConfigManager.getConfigByKey('GuideConditionEx', id)
  }

  getGuideActionExCfg(id: number) {
    return ConfigManager.getConfigByKey('GuideActionEx', id)
  }
}

export const GuideAdviseData = new GuideAdviseModel()
