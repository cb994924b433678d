/** A head picture in the list of heads. */
import { Log } from '../../core/Log.ts'
import { UI_OptionHeadItem } from '../../ui/Options/UI_OptionHeadItem.ts'
import { mainData } from '../main/mainData.ts'

export class OptionHeadItem extends UI_OptionHeadItem {
  set headId(id: number) {
    const picture = mainData.getHeadIcon(id)
    if (!picture) Log.e('class headgrid , 没有该配置')
    this.m_loaderIcon.url = picture ?? ''
  }

  set select(isSelected: boolean) {
    this.m_ctrlSelect.selectedPage = isSelected ? 'select' : 'unSelect'
  }

  /** Whether the player wears it. */
  set use(isUsed: boolean) {
    this.m_ctrlUse.selectedPage = isUsed ? 'use' : 'unUse'
  }

  set newHead(isNew: boolean) {
    this.m_ctrlNew.selectedPage = isNew ? 'new' : 'old'
  }

  set lock(isLocked: boolean) {
    this.m_ctrlLock.selectedPage = isLocked ? 'lock' : 'unlock'
  }
}
