/** Talks with villagers and the cabinet: what is asked of the server, and the stories that it wants told. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { LostClaims } from '../../core/LostClaims.ts'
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
  /** Talks that were ended without an answer. If the server no longer knows them, it has paid for them. */
  private readonly unanswered = new Set<number>()
  private readonly lostClaims = new LostClaims()

  init() {
    this.isTelling = false
    this.unanswered.clear()
    this.lostClaims.forget()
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
        if (this.unanswered.has(id)) this.endTalk(id, storylineData.getData(id)!.itemList)
        else this.onEventDel({ id })
      }
      this.unanswered.clear()
      storylineData.setData(eventList)
      done?.()
    }
    ask(CSProtos.StorylineData, {}, { accepted })
  }

  queryCabinetData() {
    const accepted = (reply: Proto.Story.G2C_StoryData) => {
      storylineData.setCabinetData(reply)
      this.lostClaims.settle()
    }
    ask(CSProtos.StorylineCabinetData, {}, { accepted })
  }

  /** Ends a talk with the line at which it has arrived. One that the server turns down can't be told any more. */
  onCommitEvent(id: number, eid: number) {
    const request = { id, eid }
    ask(CSProtos.StorylineCommit, request, {
      accepted: ({ itemList }) => this.endTalk(id, itemList),
      refused: code => code > 0 && this.onEventDel({ id }),
      lost: () => {
        this.unanswered.add(id)
      },
    })
  }

  /** The answer comes as a push. */
  onCommitEventAd(id: number, eid: number) {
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
    const isPaid = () => storylineData.getCollectRewardedState(id) === CollectRewardedState.rewarded
    const request = { id }
    ask(CSProtos.StorylineCabinetCollectDraw, request, { accepted, ...this.askWhetherPaid(isPaid, tell) })
  }

  /** `done` is called in any case. */
  reqCabinetItemReward(id: number, done?: () => void) {
    const tell = () => UIManager.openWin(WinType.RewardTips, storylineData.getCabinetCfg(id)?.reward ?? [])
    const accepted = () => {
      tell()
      storylineData.updateCabinetRewardState(id, CabinetRewardState.received)
      done?.()
    }
    const isPaid = () => storylineData.getCabinet(id)?.awardState === CabinetRewardState.received
    const request = { id }
    const failed = () => done?.()
    ask(CSProtos.StorylineCabinetItemDraw, request, { accepted, ...this.askWhetherPaid(isPaid, tell), failed })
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

  /** What is held was wrong if the server refuses, and may be so after silence. */
  private askWhetherPaid(isPaid: () => boolean, tell: () => void) {
    return {
      refused: () => this.queryCabinetData(),
      lost: () => {
        this.lostClaims.add({ isPaid, tell: isPaid => isPaid && tell() })
      },
    }
  }

  private endTalk(id: number, itemList: Proto.Common.Item[]) {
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
