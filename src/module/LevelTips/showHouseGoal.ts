/** Fills the card that shows how far the main house may grow. */
import type { RowOf } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import type { UI_HouseGoal } from '../../ui/Main/UI_HouseGoal.ts'

export function showHouseGoal(card: UI_HouseGoal, house: RowOf<'Building'>, note: string) {
  card.icon = BUILD_ICON_PATH + house.icon
  card.title = CommonText.Main.houseMayGrow.format(house.level)
  card.m_note.text = note
}
