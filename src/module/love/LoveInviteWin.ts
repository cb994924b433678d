/** Proposes to a friend. What goes with it can be bought on the way. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { UI_LoveInviteItem } from '../../ui/Love/UI_LoveInviteItem.ts'
import { UI_LoveInviteWin } from '../../ui/Love/UI_LoveInviteWin.ts'
import { takeCallback } from '../common/takeCallback.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { mallData } from '../mall/mallData.ts'
import { LoveCtrl } from './LoveCtrl.ts'
import { LoveData } from './LoveData.ts'
import { showMe, showOther } from './loveHeads.ts'

/**
 * Offers the items that can go with a proposal and sends it, or leads to a purchase first when too
 * few are held. The options are computed from settings and item counts at each use and are not
 * stored, so ItemChange needs only to draw the list again. Success is read from LoveData: its
 * change is announced by UpdateChatState, doRefresh recognises the friend there, and wait hands
 * over to the waiting window. Closing otherwise reports false to the caller.
 */
const LETTER = 2

export class LoveInviteWin extends BaseWindow<WinType.LoveInviteWin, UI_LoveInviteWin> {
  protected override doInitRes() {
    this.initRes(UI_LoveInviteWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveInviteWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_desc.text = mainData.getStringCfg(LETTER)
    // Rows and propose both go by the order of inviteTy2Global, so an index means the same option
    // in both.
    view.m_list.renderItem = (index, row: UI_LoveInviteItem) => showOption(row, optionsNow()[index])
    view.m_invite.onTap = singleTap(this, () => this.propose())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.ItemChange, this.showOptions, this)
    EventManager.regEvent(EventType.UpdateChatState, this.doRefresh, this)
    EventManager.regEvent(EventType.RefreshFriendView, this.doRefresh, this)
    showMe(this.contentPane.m_me)
    showOther(this.contentPane.m_lover, this.params.id)
    this.showOptions()
    // A window that comes back keeps the option chosen before.
    if (!this.comesBack) this.contentPane.m_list.selectedIndex = 0
  }

  /** The proposal may be with the friend although its answer was lost, and the friend may have gone. */
  protected override doRefresh() {
    const { id } = this.params
    // The lover counts too: if the friend had proposed first, the agreement sets loverId and
    // clears inviteId.
    if ([LoveData.inviteId, LoveData.loverId].includes(id)) this.wait()
    else if (friendData.isFriend(id)) this.showOptions()
    else this.hide(true)
  }

  protected override doHide() {
    takeCallback(this.params)?.(false)
  }

  /**
   * Setting numItems, even to the same number, is what brings new counts into the rows.
   */
  private showOptions() {
    this.contentPane.m_list.numItems = optionsNow().length
  }

  private propose() {
    // An index outside the list, such as -1 for no selection, gives undefined, and nothing is
    // sent.
    const option = optionsNow()[this.contentPane.m_list.selectedIndex]
    if (!option) return
    // To a friend who has proposed already, this is a yes, which costs nothing.
    if (option.held < option.needed && !LoveData.getInviteData(this.params.id)) return offerToBuy(option)
    LoveCtrl.reqInvite(this.params.id, option.type)
  }

  /**
   * Closes with true. The callback is taken before hide, or doHide would use it up with false. If
   * the two are a couple already, LoveInviteTipsWin finds inviteId at 0 and closes itself.
   */
  private wait() {
    const callback = takeCallback(this.params)
    this.hide(true)
    callback?.(true)
    UIManager.openWin(WinType.LoveInviteTipsWin)
  }
}

type Option = ReturnType<typeof optionsNow>[number]

/**
 * Gives one option for each kind of proposal. The setting has to hold the item, the number needed
 * and the recharge id in this order.
 */
function optionsNow() {
  return [...LoveData.inviteTy2Global].map(([type, cost]) => {
    const [itemNo, needed, rechargeId] = setting(cost)
    return { type, itemNo, needed, rechargeId, held: mainData.getMyItemCount(itemNo) }
  })
}

const priceOf = ({ rechargeId }: Option) => mallData.getRechargeCfg(rechargeId)?.money ?? 0
const nameOf = ({ itemNo }: Option) => mainData.getItemConf(itemNo)?.name ?? ''

function showOption(row: UI_LoveInviteItem, option: Option) {
  const { held, needed, itemNo } = option
  row.icon = mainData.getItemIcon(itemNo) ?? ''
  row.m_name.text = nameOf(option)
  row.m_cost.setValues({ cost: priceOf(option) })
  // With 0 held of 1 needed the row says 0/1 and is short; with 1 held it says 1/1 and is enough.
  row.m_count1.text = row.m_count2.text = `${held}/${needed}`
  row.m_state.selectedPage = held < needed ? 'short' : 'enough'
}

/**
 * A yes only starts the purchase. The proposal does not follow by itself: once the item has come,
 * ItemChange updates the row, and the player taps invite again.
 */
function offerToBuy(option: Option) {
  const content = CommonText.Tips.lackItemPay.format({ name: nameOf(option), cost: priceOf(option) })
  UIManager.openWin(WinType.NotifyWin, {
    content,
    sure: () => mallCtrl.reqRecharge(option.rechargeId),
    cancle: () => {},
  })
}
