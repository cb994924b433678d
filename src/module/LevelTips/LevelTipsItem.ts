/** The cell of something that a level has opened. */
import { UI_LevelTipsItem } from '../../ui/LevelTips/UI_LevelTipsItem.ts'
import { LevelTipsItemType, type UnlockEntry, unlockPicture } from './LevelTipsDefine.ts'

/**
 * Fills a cell from one entry: the page by its type, then the picture's size and path, and the
 * name as title.
 */
const SMALLER_KINDS = [10120231, 10120021]

export class LevelTipsItem extends UI_LevelTipsItem {
  setData(entry: UnlockEntry) {
    this.m_ctrlFuc.selectedPage = entry.type === LevelTipsItemType.Function ? 'func' : 'other'
    this.m_loaderIcon.width = this.m_loaderIcon.height = pictureSize(entry)
    this.m_loaderIcon.url = unlockPicture(entry)
    this.title = entry.name
  }
}

/**
 * Functions and products get 120, buildings 200, or 150 if their kind, not their row's id, is
 * listed above. A building without a kind counts as 0 and gets 200.
 */
function pictureSize({ type, building = 0 }: UnlockEntry) {
  if (type !== LevelTipsItemType.Building) return 120
  return SMALLER_KINDS.includes(building) ? 150 : 200
}
