/** One of the seven days: its gift, and once it is signed the advertisement for its extra. */
import { BaseComp } from '../../core/BaseComp.ts'
import { Log } from '../../core/Log.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_SignInItem } from '../../ui/SignIn/UI_SignInItem.ts'
import type { cardFlipAni } from '../card/cardFlipAni.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { mainData } from '../main/mainData.ts'
import { SignInCtrl } from './SignInCtrl.ts'
import { SignInData } from './SignInData.ts'

export class SignInItem extends BaseComp(UI_SignInItem) {
  /** Shows the gift in place of the cell. */
  prize?: cardFlipAni
  private day = 0

  protected override doInit() {
    this.m_btnAd.onTap = singleTap(this, () => SignInCtrl.requestSignDrawAd(this.day))
  }

  /** `tip` describes what is pressed: the gift of a day to come, the extra of a signed one. */
  setItemData(day: number, tip: CommonItemDesc) {
    this.day = day
    const row = SignInData.getSignInCfg(day)
    if (!row) return Log.e('signCfg is not exit , day is ', day)
    const signed = SignInData.signData?.sign ?? 0
    const current = SignInData.getSignInAlready() ? signed : signed + 1
    const [gift, extra] = [row.gift[0], row.added[0]]
    this.m_day.setValues({ day })
    this.m_imgFrame.visible = day === current
    this.m_imgGot.visible = day <= signed
    // Only the gift steps back: the way shows through a pale sign, and the prize is what one walks for.
    this.m_itemGrid.alpha = day > current ? 0.65 : 1
    this.m_ctrlAd.selectedPage = SignInData.hasExtra(day) ? 'ad' : 'noAd'
    this.m_extra.url = mainData.getItemSmallIcon(extra.id)
    this.m_extraCount.text = `×${formatNumber(extra.num)}`
    this.m_itemGrid.setItemByItemNo(gift.id, gift.num)
    this.prize?.setCard(mainData.getItemConf(gift.id)?.effect[0]?.param1 ?? 0)
    Utils.showItemInfo(this.prize ?? this.m_itemGrid, tip, (day <= signed ? extra : gift).id)
  }
}
