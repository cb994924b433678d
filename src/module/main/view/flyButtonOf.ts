/** The button of the main screen that a window grows out of and shrinks back into. */
import { WinType } from '../../../core/Define.ts'
import type { FlyingWinType } from '../../../core/windows/Flight.ts'
import type { View } from '../../../gui/index.ts'
import type { ButtonGroups } from './ButtonGroups.ts'

/**
 * Looks up the button for a window type, with regard to which groups are unfolded. While a group
 * is folded, sign-in, pass and monthly card use the button that stands for the group instead of
 * their own.
 */
export function flyButtonOf(type: FlyingWinType, { contentPane, IsShowLTUI, IsShowRTUI }: ButtonGroups) {
  const { m_lt, m_rt } = contentPane
  // Built on each call, since the folds change. The Record type demands a button for every
  // FlyingWinType.
  const buttons: Record<FlyingWinType, View> = {
    [WinType.SignIn]: IsShowLTUI ? m_lt.m_sign : m_lt.m_active,
    [WinType.PassWin]: IsShowLTUI ? m_lt.m_pass : m_lt.m_active,
    [WinType.RankWin]: m_lt.m_rank,
    [WinType.MonthlyCardWin]: IsShowRTUI ? m_rt.m_monthlyCard : m_rt.m_switch,
    [WinType.GiftBagWin]: m_rt.m_giftBag,
    [WinType.FirstChargeWin]: m_rt.m_first,
    [WinType.CardGiftWin]: m_rt.m_cardGift1,
    [WinType.CardGiftWin2]: m_rt.m_cardGift2,
    [WinType.CardGiftWin3]: m_rt.m_cardGift3,
    [WinType.DecorationWin]: m_rt.m_decoration,
    [WinType.WonderWin]: m_rt.m_wonder,
  }
  return buttons[type]
}
