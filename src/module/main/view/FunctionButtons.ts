/** Which button of the main screen stands for which function: its lock, its badge, and where the function's picture flies. */
import { RedPointType } from '../../../core/Define.ts'
import type { View } from '../../../gui/index.ts'
import type { UI_MainView } from '../../../ui/Main/UI_MainView.ts'
import type { ItemRedPoint } from '../../common/ItemRedPoint.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'

/** The tap of a button that only opens its function. */
export const opens = (id: FuncEnum) => () => mainCtrl.openFuncByID(id)

/**
 * Keeps the buttons in two forms: lockable holds the pairs whose lock _unlockFuncBtns sets, and
 * _funcID2Gobj adds the buttons that have no lock here and serves lookups by function. Badges are
 * bound once at construction, and later lock refreshes leave them alone.
 */
export class FunctionButtons {
  readonly _funcID2Gobj: ReadonlyMap<FuncEnum, View>
  /**
   * The type is taken from the function's result so that m_lv and m_islock stay known; the map
   * knows its buttons only as View.
   */
  private readonly lockable: ReturnType<typeof lockableButtons>

  constructor(screen: UI_MainView) {
    const { m_store, m_monthlyCard, m_first, m_cardGift1, m_cardGift2, m_cardGift3 } = screen.m_rt
    // Has to be set before the map is built, because its pairs are spread into it.
    this.lockable = lockableButtons(screen)
    this._funcID2Gobj = new Map<FuncEnum, View>([
      ...this.lockable,
      [FuncEnum.GM, screen.m_gm],
      [FuncEnum.Storehouse, m_store],
      [FuncEnum.MonthlyCard, m_monthlyCard],
      [FuncEnum.FirstGift, m_first],
      [FuncEnum.CardGift1, m_cardGift1],
      [FuncEnum.CardGift2, m_cardGift2],
      [FuncEnum.CardGift3, m_cardGift3],
    ])
    bindBadges(screen)
  }

  /** A locked button stays in its place, and its tap says what is missing. */
  _unlockFuncBtns() {
    // Text and page are both written from the present unlock state, so this can run again whenever
    // that state may have changed.
    for (const [id, button] of this.lockable) {
      button.m_lv.text = ''
      button.m_islock.selectedPage = mainData.isFuncUnlock(id) ? 'open' : 'locked'
    }
  }
}

/**
 * A pair added here gets both a lock and a place in the lookup map, so its button must have m_lv
 * and m_islock. The const assertion keeps each pair a tuple; without it the ids and buttons would
 * blend into one array type that the map and the loop could not use.
 */
function lockableButtons({ m_lt, m_rt, m_lb, m_cb, m_pedlart, m_huoche, m_huoyun }: UI_MainView) {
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

function bindBadges({ m_lt, m_rt, m_lb, m_cb, m_huoche, m_huoyun }: UI_MainView) {
  // The channel is read when the list is built, so the configuration has to be there before the
  // screen is constructed. A function without a configuration or without an rp_id gets channel 0.
  const channelOf = (id: FuncEnum): RedPointType => mainData.getFuncConf(id)?.rp_id ?? 0
  // Only m_redPoint is asked of a button, which lets buttons without a lock, such as m_mall, stand
  // in the same list.
  const badges: [RedPointType, { m_redPoint: ItemRedPoint }][] = [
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
  for (const [channel, { m_redPoint }] of badges) m_redPoint.initRedPoint(channel)
}
