/** Another player's card: what everybody may know of him, and the ways to his village, his room and his friendship. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { SHOWN_VILLAGERS } from '../../../rules/profile.ts'
import { ask } from '../../core/ask.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { UI_RoleInfoItem } from '../../ui/Options/UI_RoleInfoItem.ts'
import { UI_RoleInfoWin } from '../../ui/Options/UI_RoleInfoWin.ts'
import { toast } from '../common/toast.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { friendData } from '../friend/friendData.ts'
import { friendManorCtrl } from '../friendManor/friendManorCtrl.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'

/**
 * Shows the card of the player in roleID and leads to his village, his house, a report, friendship
 * and the blacklist. doShown first empties the window and then asks the server, whose reply is
 * kept in card and drawn by showCard. Friendship and blacklisting come from friendData instead, so
 * showTies can redraw them on a friend event without a new card.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.RoleInfoWin]: { roleID: number }
  }
}

export class RoleInfoWin extends BaseWindow<WinType.RoleInfoWin, UI_RoleInfoWin> {
  /**
   * Undefined from each opening until the reply arrives. showCard takes that as a blank card.
   */
  private card?: Proto.Game.G2C_GameRoleSimple

  protected override doInitRes() {
    this.initRes(UI_RoleInfoWin.URL)
  }

  protected override doInit() {
    const view = UI_RoleInfoWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_reportBtn.onTap = () => UIManager.openWin(WinType.ReportWin, { roleID: this.params.roleID })
    view.m_village.onTap = singleTap(this, () => {
      if (mainCtrl.checkFuncMatchCondition(FuncEnum.Friend, true)) friendManorCtrl.enterToOtherManor(this.params.roleID)
    })
    view.m_mainhouse.onTap = singleTap(this, () => HouseDressCtrl.enterOtherPeopleHouse(this.params.roleID))
    view.m_friendBtn.onTap = () => {
      // Unlike the taps wrapped in singleTap, one that is turned down here gets a toast.
      if (!once(this, () => this.befriendOrPart())) toast(CommonText.Tips.donotClick)
    }
    view.m_blackListBtn.onTap = singleTap(this, () => {
      const { roleID } = this.params
      // The blacklist is looked up at the moment of the tap, so the request follows friendData and
      // not what the button last showed.
      if (friendData.isInBlackList(roleID)) friendCtrl.reqRemoveBlack(roleID)
      else friendCtrl.reqAddBlack(roleID)
    })
    // Reads the card when a slot is drawn, so this one renderer serves every later reply. With no
    // card, or fewer photos than slots, the id is undefined and the slot is drawn empty.
    view.m_talent_list.renderItem = (index, slot) => showVillager(slot, this.card?.photos[index]?.value)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdataRoleInfo, this.showTies, this)
    EventManager.regEvent(EventType.RefreshFriendView, this.showTies, this)
    // These events can change the loveName on the card, which only a new reply brings.
    for (const event of [EventType.LoveAgree, EventType.LoveDivorce])
      EventManager.regEvent(event, this.askForCard, this)
    // The window may have shown somebody else before, and his card would stay in view until the
    // new reply.
    this.card = undefined
    this.showCard()
    this.askForCard()
  }

  /**
   * Unlike doShown, this keeps the present card in view until the new reply replaces it.
   */
  protected override doRefresh() {
    this.showTies()
    this.askForCard()
  }

  private askForCard() {
    const accepted = (reply: Proto.Game.G2C_GameRoleSimple) => {
      // By now the window may show somebody else.
      if (reply.roleId !== this.params.roleID) return
      this.card = reply
      this.showCard()
    }
    ask(CSProtos.GameRoleSimple, { roleId: this.params.roleID }, { accepted })
  }

  private showCard() {
    const { card, contentPane: view } = this
    // Hidden until the card is there. The report button is not among them, since it needs nothing
    // but the roleID.
    for (const button of [view.m_village, view.m_mainhouse, view.m_friendBtn, view.m_blackListBtn])
      button.visible = card !== undefined
    view.m_role_icon.url = (card && mainData.getHeadIcon(card.icon)) ?? ''
    view.m_role_name.text = card?.nickName ?? ''
    view.m_role_id.text = card?.roleId ?? ''
    view.m_level.visible = card !== undefined
    view.m_role_lv.text = card?.level ?? ''
    // Three cases: no card yet leaves the line blank, a card with an empty sentence shows the
    // noSign text, and otherwise his own words appear. The "||" is needed because an empty string
    // would pass through "??".
    view.m_role_sign.text = card ? card.sign || CommonText.Option.noSign : ''
    view.m_love_name.text = card ? card.loveName || CommonText.Option.noLoveName : ''
    // The number of slots doesn't depend on the card, so places beyond the end of photos are drawn
    // empty.
    view.m_talent_list.numItems = SHOWN_VILLAGERS
    this.showTies()
  }

  private showTies() {
    const { m_friendBtn, m_blackListBtn } = this.contentPane
    // False becomes page 0 and true page 1, here and for the blacklist.
    m_friendBtn.m_isFriend.selectedIndex = Number(friendData.isFriend(this.params.roleID))
    m_blackListBtn.m_inBlackList.selectedIndex = Number(friendData.isInBlackList(this.params.roleID))
  }

  /**
   * The tie decides the direction: a friend is removed without a toast, anybody else is invited.
   * The toast comes as soon as the request is made and says nothing about the other player's
   * answer.
   */
  private befriendOrPart() {
    const { roleID } = this.params
    if (friendData.isFriend(roleID)) return friendCtrl.reqRemoveFriend(roleID)
    friendCtrl.reqInviteFriend(roleID)
    toast(CommonText.Friend.isReqAddFriend)
  }
}

/**
 * An id of 0 or none means an empty slot. A positive id for which no person is found is drawn as
 * empty too, whereas showTalent would still choose its head page.
 */
function showVillager(slot: UI_RoleInfoItem, peopleId = 0) {
  const person = peopleId > 0 ? getPeopleConf(peopleId) : undefined
  slot.m_have_icon.selectedPage = person ? 'true' : 'false'
  slot.m_loaderIcon.url = person ? PEDLAR_IMAGE_PATH + person.photo : ''
}
