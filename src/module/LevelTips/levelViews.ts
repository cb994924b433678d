/** What the windows of a new level and of the coming ones show alike. */
import type { RowOf } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { Screen } from '../../engine/index.ts'
import { arrangeNow, type View } from '../../gui/index.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import type { UI_HouseGoal } from '../../ui/Main/UI_HouseGoal.ts'

const INDENT = 20

/** A window's bubble that names and describes a cell for as long as a finger rests on it. */
export class PressTip {
  readonly view = UI_LevelTipsDesc.create()

  constructor(private readonly win: View) {
    win.addChild(this.view)
    win.on('hidden', this.hide, this)
    this.hide()
  }

  attach(cell: View, texts: { name: string; desc: string }) {
    cell.onPress = () => this.view.visible || this.show(cell, texts)
    cell.onRelease = cell.onRollOut = () => this.hide()
  }

  private show(cell: View, { name, desc }: { name: string; desc: string }) {
    const { view } = this
    view.m_txtName.text = name
    view.m_txtDesc.text = desc
    view.visible = true
    arrangeNow()
    const { x, y } = cell.rectIn(this.win)
    view.x = Math.min(x + INDENT, Screen.width - view.width)
    view.y = y - view.height
  }

  private hide() {
    this.view.visible = false
  }
}

/** Fills the card that shows how far the main house may grow. */
export function showHouseGoal(card: UI_HouseGoal, house: RowOf<'Building'>, note: string) {
  card.icon = BUILD_ICON_PATH + house.icon
  card.title = CommonText.Main.houseMayGrow.format(house.level)
  card.m_note.text = note
}
