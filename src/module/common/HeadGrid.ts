/** A player's head with frame and level. */
import { BaseComp } from '../../core/BaseComp.ts'
import { Log } from '../../core/Log.ts'
import { UI_HeadGrid } from '../../ui/Common/UI_HeadGrid.ts'
import { mainData } from '../main/mainData.ts'
import type { HeadFrameQuailty } from '../main/mainDefine.ts'

/**
 * Offers setters through which the owner fills the cell piece by piece; each writes straight to
 * its own part of the view.
 */
export class HeadGrid extends BaseComp(UI_HeadGrid) {
  canTouch = true
  touchCallback?: (() => void) | null

  protected override doInit() {
    this.onTap = () => {
      // Both fields are read at the tap, so the owner may change them at any time after the cell
      // is made.
      if (this.canTouch) this.touchCallback?.()
    }
  }

  set level(level: number) {
    this.m_txtLevel.text = level
  }

  set frameId(frame: HeadFrameQuailty) {
    this.m_ctrlFrame.selectedIndex = frame
  }

  set headId(id: number) {
    const picture = mainData.getHeadIcon(id)
    // An id without a picture is logged, and the head that was set before stays.
    if (picture) this.m_loaderHead.url = picture
    else Log.e('class headgrid , 没有该配置')
  }

  setGray(gray: boolean) {
    this.m_loaderHead.grayed = gray
  }

  setLevelVisible(visible: boolean) {
    this.m_groupLvl.visible = visible
  }

  setBottomRightTxtVisible(visible: boolean) {
    this.m_txtBottomRight.visible = visible
  }

  setBottomRightTxt(text: string) {
    this.m_txtBottomRight.text = text
  }
}
