/** The toast that answers a speed-up of a building or an area. */
import { CommonText } from '../core/CommonText.ts'
import { toast } from '../module/common/toast.ts'

export function tellSpeedUp(hasWorked: boolean) {
  const { accelerationSucces, accelerationFail } = CommonText.Tips
  toast(hasWorked ? accelerationSucces : accelerationFail)
}
