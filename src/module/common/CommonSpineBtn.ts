/** The button whose face shines: red or green, as its page says. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_CommonSpineBtn } from '../../ui/Common/UI_CommonSpineBtn.ts'

export class CommonSpineBtn extends BaseComp(UI_CommonSpineBtn) {
  protected override doShown() {
    this.m_loader.play(this.m_ctrlState.selectedPage === 'red' ? 'iconA' : 'iconF')
  }
}
