/** Ties the badge of each button of the main screen to its channel of red points, and returns the pairs. */
import { RedPointType } from '../../../core/Define.ts'
import type { View } from '../../../gui/index.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import type { ItemRedPoint } from '../../common/ItemRedPoint.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'

/**
 * Pairs buttons with red point channels, starts each badge on its channel and returns the pairs,
 * so that the caller can find a badge by its channel later. Some channels are fixed, while others
 * come from the function's configuration through channelOf, with 0 where there is no row or no
 * rp_id. The configuration is read during the call, so it has to be there before bindBadges runs.
 */
const channelOf = (id: FuncEnum): RedPointType => mainData.getFuncConf(id)?.rp_id ?? 0

export function bindBadges({ m_lt, m_rt, m_lb, m_cb, m_huoche, m_huoyun }: UI_MainView) {
  const buttons: [RedPointType, { m_redPoint: View }][] = [
    [channelOf(FuncEnum.Bag), m_cb.m_package],
    [channelOf(FuncEnum.MakeBuild), m_cb.m_build],
    [channelOf(FuncEnum.Card), m_cb.m_rencai],
    [RedPointType.CardDraw, m_cb.m_recruit],
    [RedPointType.Task, m_lb.m_task],
    [RedPointType.Chat, m_lb.m_chat],
    [RedPointType.Constructiong, m_lb.m_construction],
    [RedPointType.TimeLimitTask, m_lb.m_timeLimitTask],
    [RedPointType.Sign, m_lt.m_sign],
    [RedPointType.Pass, m_lt.m_pass],
    [RedPointType.Rank, m_lt.m_rank],
    [RedPointType.PurchaseLimits, m_lt.m_purchaseLimits],
    [RedPointType.ActiveGroup, m_lt.m_active],
    [channelOf(FuncEnum.Achievement), m_rt.m_chengjiu],
    [RedPointType.MCard, m_rt.m_monthlyCard],
    [RedPointType.Mall, m_rt.m_mall],
    [RedPointType.Train, m_huoche],
    [RedPointType.Truck, m_huoyun],
  ]
  // The cast rests on each m_redPoint really being built as an ItemRedPoint; a plain View has no
  // initRedPoint to call below.
  const badges = buttons.map(([type, button]) => [type, button.m_redPoint as ItemRedPoint] as const)
  for (const [type, badge] of badges) badge.initRedPoint(type)
  return badges
}
