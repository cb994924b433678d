/** A saved layout with its name and a small view of the room, or an empty place for one. */
import { isPlainText } from '../../../rules/profile.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { SensitveWord } from '../../core/SensitveWord.ts'
import { UINode } from '../../core/UINode.ts'
import { UI_HouseDressPlanItem } from '../../ui/HouseDress/UI_HouseDressPlanItem.ts'
import { toast } from '../common/toast.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'
import { HOUSE_DRESS_PREFAB } from './HouseDressDefine.ts'
import { furnish, placesOf } from './HouseDressFurnitureComp.ts'

export class HouseDressPlanItem extends BaseComp(UI_HouseDressPlanItem) {
  private index = 0
  private shownName = ''
  private preview?: UINode

  protected override doInit() {
    this.m_inputName.onEndEditing = () => this.rename()
  }

  protected override doHide() {
    this.dropPreview()
  }

  setData(index: number) {
    this.index = index
    this.dropPreview()
    const plan = HouseDressData.getPlan(index)
    this.m_ctrlHave.selectedPage = plan ? 'have' : 'not'
    this.shownName = plan ? plan.planName || CommonText.Tips.plan.format(index) : ''
    // What is being typed stays.
    if (!this.m_inputName.isEditing) this.m_inputName.text = this.shownName
    if (plan) this.showPreview(plan.useList)
  }

  private showPreview(ids: readonly number[]) {
    const { m_loaderPlan } = this
    const preview = new UINode(HOUSE_DRESS_PREFAB, ok => {
      if (!ok || !preview.ui) return
      const surround = preview.ui.getChildByName('surround')
      if (surround) surround.active = false
      preview.setScale(m_loaderPlan.width / preview.ui.width, m_loaderPlan.height / preview.ui.height)
      furnish(placesOf(preview.ui), ids)
    })
    preview.name = 'plan'
    this.preview = m_loaderPlan.node.addChild(preview)
  }

  private dropPreview() {
    this.preview?.destroy()
    this.preview = undefined
  }

  private rename() {
    const name = this.m_inputName.text
    if (name === this.shownName || !HouseDressData.getPlan(this.index)) return
    const refusal = SensitveWord.checkWord(name)
      ? CommonText.Tips.sensitiveWord
      : name === '' || !isPlainText(name)
        ? CommonText.Tips.editFail
        : undefined
    if (!refusal) return HouseDressCtrl.requestDectPlanName(this.index, name)
    toast(refusal)
    this.m_inputName.text = this.shownName
  }
}
