/** The red point over the buildings that lead to friends, the album, mail and stories. */
import { EventType, RedPointType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import { BUILD_NO_Frined, BUILD_NO_MAIL, BUILD_NO_StampAlbum, BUILD_NO_Story } from '../../build/buildDefine.ts'
import { BaseUI } from '../BaseUI.ts'
import { rowOfBuilding } from '../rowOfBuilding.ts'

/**
 * Maps a building's type to the red point channel it stands for. The widget looks its channel up
 * once on loading, then shows or hides the point whenever that channel is reported.
 */
const CHANNELS: Record<number, RedPointType | undefined> = {
  [BUILD_NO_Frined]: RedPointType.Friend,
  [BUILD_NO_StampAlbum]: RedPointType.StampAlbum,
  [BUILD_NO_MAIL]: RedPointType.Mail,
  [BUILD_NO_Story]: RedPointType.Cabinet,
}

export class BuildRedPointUI extends BaseUI<number> {
  private channel?: RedPointType

  protected override _onLoad() {
    // A building without a row is looked up as 0. A type that is not in the table leaves the
    // channel undefined, and the point stays hidden.
    this.channel = CHANNELS[rowOfBuilding(this.params)?.building ?? 0]
    EventManager.regEvent(EventType.RedPoint, channel => channel === this.channel && this.refresh(), this)
    this.refresh()
  }

  private refresh() {
    // Compared with undefined and not by truth, so a channel numbered 0 would still count.
    this.child('redbg').active = this.channel !== undefined && RedPointManager.getRedPoint(this.channel) > 0
  }
}
