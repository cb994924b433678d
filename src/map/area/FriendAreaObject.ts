/** An area of a visited village, which follows that village's records. */
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { AreaObject } from './AreaObject.ts'

export class FriendAreaObject extends AreaObject {
  override getAreaDataByID(areaId: number) {
    return friendManorData.getAreaDataByID(areaId)
  }
}
