/** The door of the main house. */
import { CommonText } from '../../core/CommonText.ts'
import { toast } from '../common/toast.ts'

export const HouseDressCtrl = {
  /** There are no rooms behind it yet. */
  enterHouse() {
    toast(CommonText.Tips.notOpenYet)
  },
}
