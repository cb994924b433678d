/** A heap of vouchers that is sold for money. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import type { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import { UI_MallChargeItem } from '../../ui/Mall/UI_MallChargeItem.ts'
import { explainOnPress } from '../LevelTips/explainOnPress.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

/**
 * Shows one offer of vouchers and starts its purchase. The button is locked while paying lasts,
 * but the new state of the offer comes by another way: RechargeResult, sent once the purchase has
 * been counted.
 */
export class mallChargeItem extends BaseComp(UI_MallChargeItem) {
  private rechargeId = 0

  protected override doInit() {
    this.m_buy.onTap = singleTap(this, () => {
      this.m_buy.touchable = false
      // The answer also comes when the purchase is refused at once, for instance because another
      // is under way, so the button doesn't stay locked.
      mallCtrl.reqRecharge(this.rechargeId, () => {
        this.m_buy.touchable = true
      })
    })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => id === this.rechargeId && this.refresh(), this)
  }

  init(rechargeId: number, tip: UI_LevelTipsDesc) {
    this.rechargeId = rechargeId
    this.refresh()
    const [main] = mallData.getRechargeCfg(rechargeId)?.reward ?? []
    if (main) explainOnPress(this.m_icon, tip, main.id)
  }

  private refresh() {
    const offer = mallData.getRechargeCfg(this.rechargeId)
    if (!offer) return
    const [[main], [extra], [first]] = [offer.reward, offer.reward_ex, offer.first_reward]
    // The first purchase counts as doubled when its bonus equals the main amount: 60 and 60 with
    // no purchase yet shows the double mark and hides the extra. After one purchase the mark goes,
    // and the extra appears if the offer has one.
    const isDoubled = first?.num === main.num && mallData.getChargeTimes(offer.id) === 0
    this.m_name.text = offer.name
    this.m_icon.url = `ui://Mall/vouchers-${offer.id}`
    this.m_num.setValues({ num: main.num })
    this.m_buy.m_title.setValues({ cost: offer.money })
    this.m_double.visible = isDoubled
    this.m_ext.visible = !isDoubled && !!extra
    this.m_ext.setValues({ num: extra?.num ?? 0 })
  }
}
