/** The round button whose tick is drawn again and again. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_CommonSpineBtn2 } from '../../ui/Common/UI_CommonSpineBtn2.ts'

export class CommonSpineBtn2 extends BaseComp(UI_CommonSpineBtn2) {
  protected override doInit() {
    this.m_gouBtn.fit = 'stretch'
  }

  protected override doShown() {
    this.m_gouBtn.play('dagou')
  }
}
