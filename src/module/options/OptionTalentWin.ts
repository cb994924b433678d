/** Chooses the five villagers that others see on the player's page. */
import { SHOWN_VILLAGERS } from '../../../rules/profile.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_OptionTalentWin } from '../../ui/Options/UI_OptionTalentWin.ts'
import { toast } from '../common/toast.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { OptionsData } from './OptionsData.ts'
import { showTalent } from './showTalent.ts'

export class OptionTalentWin extends BaseWindow<WinType.OptionTalentWin, UI_OptionTalentWin> {
  private people: number[] = []
  private chosen: number[] = []

  protected override doInitRes() {
    this.initRes(UI_OptionTalentWin.URL)
  }

  protected override doInit() {
    const view = UI_OptionTalentWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = view.m_btnCancel.onTap = () => this.hide()
    view.m_btnSave.onTap = singleTap(this, () => this.save())
    view.m_listDisplay.renderItem = (index, slot) => showTalent(slot, this.chosen[index])
    view.m_listTalent.renderItem = (index, slot) =>
      showTalent(slot, this.people[index], this.chosen.includes(this.people[index]))
    view.m_listTalent.onItemTap = slot => this.toggle(this.people[view.m_listTalent.indexOf(slot)])
  }

  /** Whoever has left with his last card would hold a place that nobody could free. */
  protected override doShown() {
    this.people = OptionsData.getAllTalentPepleNo()
    this.chosen = mainData.playerInfo.photos.map(({ value }) => value).filter(id => this.people.includes(id))
    this.contentPane.m_ctrlTips.selectedPage = this.people.length > 0 ? 'hide' : 'show'
    this.refresh()
  }

  private toggle(peopleId: number) {
    if (this.chosen.includes(peopleId)) this.chosen = this.chosen.filter(id => id !== peopleId)
    else if (this.chosen.length === SHOWN_VILLAGERS) return toast(CommonText.Option.full)
    else this.chosen.push(peopleId)
    this.refresh()
  }

  private refresh() {
    this.contentPane.m_listDisplay.numItems = SHOWN_VILLAGERS
    this.contentPane.m_listTalent.numItems = this.people.length
  }

  private save() {
    mainCtrl.changeRoleData({ photos: Array.from({ length: SHOWN_VILLAGERS }, (_, place) => this.chosen[place] ?? 0) })
    this.hide(true)
  }
}
