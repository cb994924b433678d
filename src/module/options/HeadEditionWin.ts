/** Changes the player's head picture. Each unlocked one is new until it has been looked at. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { Log } from '../../core/Log.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_HeadEditionWin } from '../../ui/Options/UI_HeadEditionWin.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import type { OptionHeadItem } from './OptionHeadItem.ts'
import { OptionsData } from './OptionsData.ts'

export class HeadEditionWin extends BaseWindow<WinType.HeadEdition, UI_HeadEditionWin> {
  private heads: ReturnType<typeof OptionsData.getAllHeadCfgList> = []
  private chosen = 0

  protected override doInitRes() {
    this.initRes(UI_HeadEditionWin.URL)
  }

  protected override doInit() {
    const view = UI_HeadEditionWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnCancel.onTap = () => this.hide()
    view.m_btnUse.onTap = singleTap(this, () => this.use())
    view.m_listHead.renderItem = (index, cell) => this.fill(cell, this.heads[index].Id)
    view.m_listHead.onItemTap = cell => this.choose(this.heads[view.m_listHead.indexOf(cell)].Id)
    Object.assign(view.m_headItem, { select: false, newHead: false, use: false })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateLevel, this.refresh, this)
    this.heads = OptionsData.getAllHeadCfgList()
    this.chosen = mainData.playerInfo.icon.value
    LocalData.user.newHead[this.chosen] = true
    this.refresh()
  }

  private choose(headId: number) {
    this.chosen = headId
    if (isUnlocked(headId)) LocalData.user.newHead[headId] = true
    LocalData.saveUser()
    this.refresh()
  }

  private refresh() {
    const { m_ctrlState, m_ctrlUse, m_txtDesc, m_headItem, m_listHead } = this.contentPane
    const isOpen = isUnlocked(this.chosen)
    m_ctrlState.selectedPage = isOpen ? 'unlock' : 'lock'
    m_ctrlUse.selectedPage = isOpen && this.chosen !== mainData.playerInfo.icon.value ? 'use' : 'noUse'
    m_txtDesc.text = isOpen ? '' : (mainData.getHeadConf(this.chosen)?.descr ?? '')
    Object.assign(m_headItem, { headId: this.chosen, lock: !isOpen })
    m_listHead.numItems = this.heads.length
  }

  private fill(cell: OptionHeadItem, headId: number) {
    const isOpen = isUnlocked(headId)
    cell.headId = headId
    cell.select = headId === this.chosen
    cell.use = headId === mainData.playerInfo.icon.value
    cell.lock = !isOpen
    cell.newHead = isOpen && !LocalData.user.newHead[headId]
  }

  private use() {
    if (!isUnlocked(this.chosen)) return Log.e('当前头像未解锁')
    mainCtrl.changeRoleData({ icon: this.chosen })
    this.hide(true)
  }
}

/** One that the table doesn't know can't be worn. */
const isUnlocked = (headId: number) =>
  (mainData.getHeadConf(headId)?.Unlock_level ?? Number.POSITIVE_INFINITY) <= mainData.playerInfo.level.value
