/** The buttons of the main screen that show a lock until their function opens. */
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import { FuncEnum } from '../mainDefine.ts'

/**
 * Pairs functions with their buttons in a plain list. buttonsByFunction builds its map from the
 * same list, without Pass and Rank, so an entry added here also becomes a target there.
 */
export function lockableButtons({ m_lt, m_rt, m_lb, m_cb, m_pedlart, m_huoche, m_huoyun }: UI_MainView) {
  // `as const` keeps each entry a pair of id and button.
  return [
    [FuncEnum.Pedlar, m_pedlart],
    [FuncEnum.Train, m_huoche],
    [FuncEnum.Truck, m_huoyun],
    [FuncEnum.Chat, m_lb.m_chat],
    [FuncEnum.Task, m_lb.m_task],
    [FuncEnum.Bag, m_cb.m_package],
    [FuncEnum.MakeBuild, m_cb.m_build],
    [FuncEnum.CardDraw, m_cb.m_recruit],
    [FuncEnum.Card, m_cb.m_rencai],
    [FuncEnum.Achievement, m_rt.m_chengjiu],
    [FuncEnum.SignIn, m_lt.m_sign],
    [FuncEnum.Pass, m_lt.m_pass],
    [FuncEnum.Rank, m_lt.m_rank],
    [FuncEnum.PurchaseLimits, m_lt.m_purchaseLimits],
  ] as const
}
