/** Asks for the season, claims its rewards, and follows the score. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { RechargeId } from '../mall/mallDefine.ts'
import { passData } from './passData.ts'
import { PassState } from './passDefine.ts'

/**
 * Keeps passData in step with the server and sends the events that redraw the views. The whole
 * season is asked for on AccessGame. After that a PassScoreUp message normally changes just the
 * score, and a recharge of the pass marks it as bought. reqReward claims steps and records them in
 * passData before it shows what they brought.
 */
class PassController {
  init() {
    EventManager.regEvent(EventType.AccessGame, this.reload, this)
    EventManager.regEvent(
      EventType.RechargeResult,
      ({ id }) => id === RechargeId.Pass && passData.updateBuy(true),
      this,
    )
    NetManger.addMsgListener(SCProtos.PassScoreUp, this.replyScoreUp, this)
  }

  reload() {
    const accepted = (reply: Proto.Pass.G2C_PassData) => {
      // The data must be in place before the events go out, since listeners such as passBuyWin
      // read passData at once.
      passData.setData(reply)
      EventManager.sendEvent(EventType.UpdatePassScore)
      EventManager.sendEvent(EventType.UpdateMainViewLtShow)
    }
    ask(CSProtos.PassData, {}, { accepted })
  }

  /**
   * With no ids nothing is asked, and the callback isn't called either. Only the ids named in the
   * reply are marked and shown, not all that were asked for.
   */
  reqReward(ids: number[], callback?: () => void) {
    if (ids.length === 0) return
    const take = (paid: readonly number[]) => {
      passData.updateReward(paid)
      passData.checkRedPoint()
      const gains = paid.flatMap(id => passData.getPassReward(id))
      // Without gains no window opens, but the callback still runs.
      if (gains.length > 0) UIManager.openWin(WinType.RewardTips, gains)
      callback?.()
    }
    // Here no reply names the paid ids, so they are read from passData: of 3 and 4, if only 3 now
    // counts as rewarded, take gets just 3.
    const renewed = () => take(ids.filter(id => passData.getPassState(id) === PassState.rewarded))
    ask(CSProtos.PassReward, { ids }, { accepted: reply => take(reply.ids), renewed })
  }

  private replyScoreUp({ score }: Proto.Pass.G2C_PassScore) {
    // A score never falls: a new season has begun, with other rewards.
    if (score === 0) return this.reload()
    passData.updateScore(score)
    EventManager.sendEvent(EventType.UpdatePassScore)
  }
}

export const passCtrl = new PassController()
