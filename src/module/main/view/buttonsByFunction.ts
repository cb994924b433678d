/** The button that stands for a function on the main screen: the function's picture flies to it when it opens. */
import type { View } from '../../../gui/index.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import { FuncEnum } from '../mainDefine.ts'
import { lockableButtons } from './lockableButtons.ts'

export function buttonsByFunction(screen: UI_MainView) {
  const { m_store, m_monthlyCard, m_first, m_cardGift1, m_cardGift2, m_cardGift3 } = screen.m_rt
  return new Map<FuncEnum, View>([
    ...lockableButtons(screen).filter(([id]) => id !== FuncEnum.Pass && id !== FuncEnum.Rank),
    [FuncEnum.GM, screen.m_gm],
    [FuncEnum.Storehouse, m_store],
    [FuncEnum.MonthlyCard, m_monthlyCard],
    [FuncEnum.FirstGift, m_first],
    [FuncEnum.CardGift1, m_cardGift1],
    [FuncEnum.CardGift2, m_cardGift2],
    [FuncEnum.CardGift3, m_cardGift3],
  ])
}
