/** Sends a complaint by HTTP, so that it also works for a player who cannot log in. */
import { HttpUtil } from '../../core/HttpUtil.ts'
import { ComplaintUrl } from '../main/mainDefine.ts'

export const complaintCtrl = {
  init() {},

  /** The service takes the bare text, not a form. */
  complaint(text: string, onReceived?: () => void, onFailed?: () => void) {
    HttpUtil.httpPost(ComplaintUrl, ok => (ok ? onReceived?.() : onFailed?.()), text)
  },
}
