/** Talks with villagers and the cabinet: what is asked of the server, and the stories that it wants told. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { storylineData } from './storylineData.ts'
import { CabinetRewardState, CollectRewardedState } from './storylineDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.EventTalkTrigger]: number
    [EventType.EventTalkDel]: number
  }
}

class StorylineController {
  /** One story of the server follows the other; those that arrive meanwhile wait. */
  private isTelling = false
  /** What an advertisement brings at the end of a talk. */
  private awaitedGift?: { id: number; itemList: Proto.Common.Item[] }

  init() {
    this.isTelling = false
    this.awaitedGift = undefined
    NetManger.addMsgListener(SCProtos.StorylineTrigger, this.onEventTrigger, this)
    NetManger.addMsgListener(SCProtos.StorylineDel, this.onEventDel, this)
    hear(SCProtos.StorylineCommit, { accepted: ({ id, itemList }) => this.endTalk(id, itemList) })
    NetManger.addMsgListener(SCProtos.StorylineCabinetTrigger, this.onCabinetStoryTrigger, this)
    NetManger.addMsgListener(SCProtos.StorylineCabinetUpdate, this.onCabinetUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.queryCabinetData, this)
  }

  reload() {
    this.queryData(() => {
      for (const id of storylineData.getUIDs()) EventManager.sendEvent(EventType.EventTalkTrigger, id)
    })
    this.queryCabinetData()
  }

  /** Talks that the server no longer knows end. */
  queryData(done?: () => void) {
    const accepted = ({ eventList }: Proto.Event.G2C_EventData) => {
      const gone = storylineData.getUIDs().filter(id => !eventList.some(talk => talk.id === id))
      for (const id of gone) {
        if (id === this.awaitedGift?.id) this.endTalk(id, this.awaitedGift.itemList)
        else this.onEventDel({ id })
      }
      storylineData.setData(eventList)
      done?.()
    }
    ask(CSProtos.StorylineData, {}, { accepted })
  }

  queryCabinetData() {
    ask(CSProtos.StorylineCabinetData, {}, { accepted: reply => storylineData.setCabinetData(reply) })
  }

  /** Ends a talk with the line at which it has arrived. One that the server turns down can't be told any more. */
  onCommitEvent(id: number, eid: number) {
    const request = { id, eid }
    this.awaitedGift = undefined
    const { itemList: promised = [] } = storylineData.getData(id) ?? {}
    ask(CSProtos.StorylineCommit, request, {
      accepted: ({ itemList }) => this.endTalk(id, itemList),
      refused: code => code > 0 && this.onEventDel({ id }),
      // One that the server no longer knows was paid.
      renewed: () => storylineData.getData(id) || UIManager.openWin(WinType.RewardTips, promised),
    })
  }

  /** The answer comes as a push. */
  onCommitEventAd(id: number, eid: number) {
    const { itemList = [] } = storylineData.getData(id) ?? {}
    const times = setting('talkAdMultiplier')
    this.awaitedGift = { id, itemList: itemList.map(({ itemNo, itemNum }) => ({ itemNo, itemNum: itemNum * times })) }
    SdkManager.playRewardAd(CSProtos.StorylineCommit, { id, eid }, 0)
  }

  /** Notes which branch of a story was taken; nobody waits for the answer. */
  reqStoryRead(id: number, index: number) {
    ask(CSProtos.StorylineCabinetRead, { id, index })
  }

  reqCollectReward(id: number) {
    const tell = () => UIManager.openWin(WinType.RewardTips, storylineData.getCollectRewardCfg(id)?.reward ?? [])
    const accepted = () => {
      tell()
      storylineData.updateCollectRewarded(id)
    }
    const renewed = () => {
      if (storylineData.getCollectRewardedState(id) === CollectRewardedState.rewarded) tell()
    }
    const refused = () => this.queryCabinetData()
    ask(CSProtos.StorylineCabinetCollectDraw, { id }, { accepted, refused, renewed })
  }

  /** `done` is called in any case. */
  reqCabinetItemReward(id: number, done?: () => void) {
    const tell = () => UIManager.openWin(WinType.RewardTips, storylineData.getCabinetCfg(id)?.reward ?? [])
    const accepted = () => {
      tell()
      storylineData.updateCabinetRewardState(id, CabinetRewardState.received)
      done?.()
    }
    const renewed = () => {
      if (storylineData.getCabinet(id)?.awardState === CabinetRewardState.received) tell()
    }
    const refused = () => this.queryCabinetData()
    ask(CSProtos.StorylineCabinetItemDraw, { id }, { accepted, refused, renewed, failed: done })
  }

  onEventTrigger({ event }: Proto.Event.G2C_EventTrigger) {
    if (!event) return
    storylineData.setData([event])
    EventManager.sendEvent(EventType.EventTalkTrigger, event.id)
  }

  onEventDel({ id }: Proto.Event.G2C_EventDelete) {
    storylineData.delData(id)
    EventManager.sendEvent(EventType.EventTalkDel, id)
  }

  onCabinetUpdate({ id, time }: Proto.Story.G2C_StoryCabinetUpdate) {
    storylineData.addCabinetId(id, time)
  }

  onCabinetStoryTrigger(trigger: Proto.Story.G2C_StoryTrigger) {
    Log.log('storyTrigger', trigger)
    storylineData.pushTriggerStory(trigger)
    if (!this.isTelling) this.triggerStory()
  }

  private endTalk(id: number, itemList: Proto.Common.Item[]) {
    if (!storylineData.getData(id)) return
    UIManager.openWin(WinType.RewardTips, itemList)
    this.onEventDel({ id })
  }

  /** Tells the next story that waits. A thing of the cabinet comes with it: first or last, as its row says. */
  private triggerStory() {
    const trigger = storylineData.shiftTriggerStory()
    this.isTelling = trigger !== undefined
    if (!trigger) return
    const { id, cabinetId } = trigger
    const thing = cabinetId ? storylineData.getCabinetCfg(cabinetId) : undefined
    const finish = (isPlayed: boolean) => {
      const goOn = () => this.triggerStory()
      if (thing && isPlayed) this.reqCabinetItemReward(thing.id, goOn)
      else goOn()
    }
    if (thing && !thing.force_play) {
      return mainData.addAutoOpenWin(WinType.StorylineCabinetItemRewardWin, { id: thing.id, playback: finish })
    }
    const callback = (isPlayed: boolean) => {
      const playback = () => finish(isPlayed)
      if (thing) UIManager.openWin(WinType.StorylineCabinetItemRewardWin, { id: thing.id, noPlay: true, playback })
      else finish(isPlayed)
    }
    mainData.addAutoOpenWin(WinType.StorylineStoryDisplayWin, { id, force: true, callback })
  }
}

export const storylineCtrl = new StorylineController()
