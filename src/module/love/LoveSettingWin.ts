/** Who the player is, man or woman, and the head that goes with it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import type { UI_LoveHeadToggle } from '../../ui/Love/UI_LoveHeadToggle.ts'
import { UI_LoveSettingWin } from '../../ui/Love/UI_LoveSettingWin.ts'
import { takeCallback } from '../common/takeCallback.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { LoveCtrl } from './LoveCtrl.ts'

/**
 * Lets the player choose a sex and a head to match, and sends them one after the other. The chosen
 * page decides which heads are listed, and the list's selection is an index into that same array,
 * so showHeads renews both together. Once the sex is accepted, the head is changed if it differs,
 * and the window closes with true. A refused sex leaves it open, and closing it otherwise reports
 * false.
 */
export class LoveSettingWin extends BaseWindow<WinType.LoveSettingWin, UI_LoveSettingWin> {
  /** The unlocked heads of the chosen sex. */
  private heads: number[] = []

  protected override doInitRes() {
    this.initRes(UI_LoveSettingWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveSettingWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_sex.onChange = () => this.showHeads()
    view.m_list.renderItem = (index, cell: UI_LoveHeadToggle) => {
      cell.m_head.url = mainData.getHeadIcon(this.heads[index]) ?? ''
    }
    view.m_sure.onTap = singleTap(this, () => this.settle())
  }

  protected override doShown() {
    this.showHeads()
  }

  protected override doHide() {
    takeCallback(this.params)?.(false)
  }

  /**
   * Pages count from 0 and the sexes from 1: the first page means 1, the second 2.
   */
  private get sex() {
    return this.contentPane.m_sex.selectedIndex + 1
  }

  private showHeads() {
    const { m_list } = this.contentPane
    const { level, icon } = mainData.playerInfo
    // A head counts from its very level on: one with Unlock_level 12 is listed at level 12, but
    // not at 11.
    this.heads = Object.values(mainData.getHeadConf() ?? {})
      .filter(row => row.sex === this.sex && row.Unlock_level <= level.value)
      .map(row => row.Id)
    m_list.numItems = this.heads.length
    // The present head may belong to the other sex; indexOf then gives -1, and the first head is
    // selected instead.
    m_list.selectedIndex = Math.max(0, this.heads.indexOf(icon.value))
    if (this.heads.length > 0) m_list.scrollToItem(m_list.selectedIndex)
  }

  private settle() {
    // Undefined when no head is listed; then the sex is set alone.
    const head = this.heads[this.contentPane.m_list.selectedIndex]
    const finish = () => {
      // Taken before hide, so that doHide finds nothing to answer with false.
      const callback = takeCallback(this.params)
      this.hide()
      callback?.(true)
    }
    // LoveCtrl stores the sex before it calls back, so the love window that follows no longer asks
    // for it.
    LoveCtrl.reqSex(this.sex, ok => {
      if (!ok) return
      // The love window comes next, and shows the head.
      if (head && head !== mainData.playerInfo.icon.value) mainCtrl.changeRoleData({ icon: head }, finish)
      else finish()
    })
  }
}
