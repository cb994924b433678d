/** The notification switches, as the server keeps them, and what the settings' windows choose from. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { CardData } from '../card/CardData.ts'
import { mainData } from '../main/mainData.ts'

/** The push service knows a switch by this tag. */
export const tagOf = (pushId: number) => `${pushId}001`
export const pushIdOf = (tag: string) => Math.floor(Number(tag) / 1000)

class Options {
  private readonly pushes = new Map<number, Proto.Game.PushData>()

  readonly getPushCfgs = rowOrTable('Push')

  init() {
    this.pushes.clear()
  }

  /** The device's tags become exactly those that are on. */
  updateAllPushMapData(list: readonly Proto.Game.PushData[]) {
    for (const each of list) this.updatePushMapData(each)
    const tags = list
      .filter(({ id, state }) => state === 1 && this.getPushCfgs(id)?.tag === 1)
      .map(({ id }) => tagOf(id))
    SdkManager.setTags(tags, false, false, true)
  }

  updatePushMapData(record: Proto.Game.PushData) {
    this.pushes.set(record.id, record)
  }

  getPushData(id: number) {
    return this.pushes.get(id)
  }

  getPushCfgKeys() {
    return Object.keys(this.getPushCfgs() ?? {}).sort((a, b) => Number(a) - Number(b))
  }

  getNickNameCfg() {
    return ConfigManager.getConfig('Nickname')
  }

  getNickNameCfgByKey(id: number) {
    return ConfigManager.getConfigByKey('Nickname', id)
  }

  /** Those that the player may use come first. */
  getAllHeadCfgList() {
    const rows = Object.values(mainData.getHeadConf() ?? {}).sort((a, b) => a.Id - b.Id)
    const isOpen = (row: (typeof rows)[number]) => row.Unlock_level <= mainData.playerInfo.level.value
    return [...rows.filter(isOpen), ...rows.filter(row => !isOpen(row))]
  }

  /** The villagers of the player's own cards, each once. */
  getAllTalentPepleNo() {
    const people = CardData.getCardList().flatMap(
      ({ cardId }) => ConfigManager.getConfigByKey('Card', cardId)?.people ?? [],
    )
    return [...new Set(people)]
  }
}

export const OptionsData = new Options()
