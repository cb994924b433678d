/** Asks the server for the coins that wait on the fruit trees, keeps their number, and reports taps. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { BATCH_SECONDS } from '../../../rules/fruitTree.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimerManager } from '../../core/TimerManager.ts'

class FruitTreeController {
  private totalRewardNum = 0
  private taps = 0

  init() {
    this.totalRewardNum = 0
    this.taps = 0
    NetManger.addMsgListener(SCProtos.GoldTreeUpdate, ({ totalNum }) => this.setTotal(totalNum), this)
  }

  reload() {
    this.reqGoldTreeData()
  }

  /** Of all trees together. */
  getTotalRewardNum() {
    return this.totalRewardNum
  }

  reqGoldTreeData() {
    ask(CSProtos.GoldTreeData, {}, { accepted: ({ totalNum }) => this.setTotal(totalNum) })
  }

  /** `type` is one of `TREE_DRAW`. A refusal calls nothing. */
  reqGoldTreeDraw(type: number, done?: (coins: number) => void) {
    const accepted = ({ total }: Proto.GoldTree.G2C_GoldTreeDraw) => {
      this.setTotal(0)
      done?.(total)
    }
    ask(CSProtos.GoldTreeDraw, { type }, { accepted })
  }

  /** The taps of three seconds go out as one request. */
  clickFruitTreeBuild() {
    if (this.taps++ > 0) return
    const send = () => {
      this.reqGoldTreeClick()
      this.taps = 0
    }
    TimerManager.scheduleOnce(send, this, BATCH_SECONDS)
  }

  reqGoldTreeClick() {
    ask(CSProtos.GoldTreeClick, { count: this.taps })
  }

  private setTotal(total: number) {
    if (total === this.totalRewardNum) return
    this.totalRewardNum = total
    EventManager.sendEvent(EventType.FruitTreeRewardChange)
  }
}

export const fruitTreeCtrl = new FruitTreeController()
