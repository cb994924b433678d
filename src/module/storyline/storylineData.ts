/** The talks that wait in the village, the things in the cabinet, and the stories that the server wants told. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { CabinetRewardState, CollectRewardedState } from './storylineDefine.ts'

type Talk = Proto.Event.EventData
type Find = Proto.Story.CabinetData
type Trigger = Proto.Story.G2C_StoryTrigger

class StorylineModel {
  readonly getTalkCfg = rowOrTable('EventTalking')
  readonly getStoryCfg = rowOrTable('Story')
  readonly getCabinetCfg = rowOrTable('ShowcaseItem')
  readonly getCollectRewardCfg = rowOrTable('CollectReward')

  private readonly talks = new Map<number, Talk>()
  private readonly finds = new Map<number, Find>()
  private readonly triggers: Trigger[] = []
  /** The milestones whose reward was taken. */
  private taken: number[] = []

  init() {
    this.talks.clear()
    this.finds.clear()
    this.triggers.length = 0
    this.taken = []
  }

  /** Adds to what is held. */
  setData(talks: readonly Talk[]) {
    for (const talk of talks) this.talks.set(talk.id, talk)
  }

  getData(id: number) {
    return this.talks.get(id)
  }

  getUIDs() {
    return [...this.talks.keys()]
  }

  delData(id: number) {
    this.talks.delete(id)
  }

  pushTriggerStory(trigger: Trigger) {
    this.triggers.push(trigger)
  }

  shiftTriggerStory() {
    return this.triggers.shift()
  }

  /** Replaces what is held. */
  setCabinetData({ cabinetData, awardList }: Pick<Proto.Story.G2C_StoryData, 'cabinetData' | 'awardList'>) {
    this.finds.clear()
    for (const find of cabinetData) this.finds.set(find.id, find)
    this.taken = [...awardList]
    this.tellChange()
  }

  addCabinetId(id: number, time: number) {
    if (this.finds.has(id)) return
    this.finds.set(id, { id, time, awardState: CabinetRewardState.unreceived })
    this.tellChange()
  }

  updateCabinetRewardState(id: number, awardState: CabinetRewardState) {
    const find = this.finds.get(id)
    if (find) find.awardState = awardState
    this.tellChange()
  }

  getCabinet(id: number) {
    return this.finds.get(id)
  }

  getCabinetCount() {
    return this.finds.size
  }

  isRewardWaiting(id: number) {
    return this.finds.get(id)?.awardState === CabinetRewardState.unreceived
  }

  getCollectRewardedState(milestone: number) {
    if (this.taken.includes(milestone)) return CollectRewardedState.rewarded
    const { num = Infinity } = this.getCollectRewardCfg(milestone) ?? {}
    return this.finds.size >= num ? CollectRewardedState.finished : CollectRewardedState.todo
  }

  updateCollectRewarded(milestone: number) {
    if (!this.taken.includes(milestone)) this.taken.push(milestone)
    this.tellChange()
  }

  getCabinetIcon(id: number) {
    return ITEM_ICON_PATH + this.getCabinetCfg(id)?.icon
  }

  getCabinetUnlockIcon(id: number) {
    return ITEM_ICON_PATH + this.getCabinetCfg(id)?.unlock_icon
  }

  /** One point for each thing and each milestone whose reward waits: their ids don't overlap. */
  private tellChange() {
    const things = Object.values(this.getCabinetCfg() ?? {}).map(({ id }) => [id, this.isRewardWaiting(id)])
    const milestones = Object.values(this.getCollectRewardCfg() ?? {}).map(({ id }) => [
      id,
      this.getCollectRewardedState(id) === CollectRewardedState.finished,
    ])
    RedPointManager.update(RedPointType.Cabinet, Object.fromEntries([...things, ...milestones]))
    EventManager.sendEvent(EventType.CabinetStoryUpdate)
  }
}

export const storylineData = new StorylineModel()
