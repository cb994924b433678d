/** Lists the missing materials and the ways to get them. It closes when a purchase has brought the last of them. */
import type { Need } from '../../../rules/items.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_ShortTipsWin } from '../../ui/Common/UI_ShortTipsWin.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** With the full amounts, not what is missing of them. */
    [WinType.ShortTipsWin]: { materials: Need[] }
  }
}

export class ShortTipsWin extends BaseWindow<WinType.ShortTipsWin, UI_ShortTipsWin> {
  /** Rows of `GetJump`. */
  private ways: number[] = []

  protected override doInitRes() {
    this.initRes(UI_ShortTipsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_ShortTipsWin.create()
    this.addBlackBg()
    const { m_itemList, m_getList, m_btnClose } = this.contentPane
    m_btnClose.onTap = () => this.hide()
    m_itemList.renderItem = (index, row) => {
      const { id, num } = this.params.materials[index]
      // The row gets the full amount and works out itself what is missing of it.
      row.init(id, num)
    }
    m_getList.renderItem = (index, row) => row.init(this.ways[index])
    m_getList.onItemTap = row => {
      // The window stays open when the jump reports no success, so the player can choose another
      // way.
      if (jumptoCtrl.jumpToByJumpID(row.jumpId)) this.hide(true)
    }
  }

  protected override doShown() {
    // A purchase may close the window, while any other change of items only draws the rows again,
    // even if nothing is missing any more.
    EventManager.regEvent(EventType.PackBuyItem, this.onBought, this)
    EventManager.regEvent(EventType.ItemChange, this.showMaterials, this)
    const { materials } = this.params
    const { m_title, m_getList, m_txtNoWay } = this.contentPane
    const { titleGold, titleMaterial } = CommonText.ShortTipsWin
    // One entry of gold is enough for the gold title, whatever else is in the list.
    m_title.text = materials.some(({ id }) => id === GOLD_ITEM_ID) ? titleGold : titleMaterial
    // Materials can share a way, and each is listed once, in the order first met: [1, 2] and [2,
    // 3] give [1, 2, 3]. It has to be set before `numItems`, since the row renderer reads `ways`.
    this.ways = [...new Set(materials.flatMap(({ id }) => mainData.getItemConf(id)?.get_way ?? []))]
    m_getList.numItems = this.ways.length
    m_txtNoWay.visible = this.ways.length === 0
    this.showMaterials()
  }

  protected override doRefresh() {
    this.showMaterials()
  }

  private showMaterials() {
    // The number of materials doesn't change here. Setting it again is what has the rows run
    // `init` anew with the amounts now held.
    this.contentPane.m_itemList.numItems = this.params.materials.length
  }

  private onBought() {
    // Compares what is held with the full amounts, so buying one of two missing materials leaves
    // the window open with fresh rows.
    if (this.params.materials.every(({ id, num }) => mainData.getMyItemCount(id) >= num)) this.hide()
    else this.showMaterials()
  }
}
