/** Fills a place for a villager; without one it stays empty. */
import type { UI_OptionTalentItem } from '../../ui/Options/UI_OptionTalentItem.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'

/**
 * Sets the page of the place by the id alone and the picture by the table, so a positive id for
 * which no person is found still shows the head page, but without a picture.
 */
export function showTalent(slot: UI_OptionTalentItem, peopleId = 0, isSelected = false) {
  const person = peopleId > 0 ? getPeopleConf(peopleId) : undefined
  slot.m_ctrlState.selectedPage = peopleId > 0 ? 'head' : 'null'
  slot.m_ctrlSelect.selectedPage = isSelected ? 'select' : 'unSelect'
  slot.m_loaderIcon.url = person ? PEDLAR_IMAGE_PATH + person.photo : ''
}
