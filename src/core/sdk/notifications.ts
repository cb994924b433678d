/** The phone's notifications: whether they are allowed, and the switch of the push service. */
import { BridgeMgr } from '../BridgeMgr.ts'

export const notifications = {
  /** Where nothing can forbid them they count as allowed, so that nobody is sent to settings that don't exist. */
  getNotificationIsOpen() {
    return !BridgeMgr.hasHandler('NOTIFICATION_IS_ENABLE') || BridgeMgr.callHandler('NOTIFICATION_IS_ENABLE') === '1'
  },

  goToSetting() {
    if (BridgeMgr.hasHandler('NOTIFICATION_JUMP_SETTING')) BridgeMgr.callHandler('NOTIFICATION_JUMP_SETTING')
  },

  getRegistrationID() {
    return (BridgeMgr.hasHandler('JPUSH_REGIS_ID') && BridgeMgr.callHandler('JPUSH_REGIS_ID')) || ''
  },

  isJPushStopped() {
    return BridgeMgr.callHandler('JPUSH_IS_STOPPED') === '1'
  },

  stopJPush() {
    BridgeMgr.callHandler('JPUSH_STOP_PUSH')
  },

  resumeJPush() {
    BridgeMgr.callHandler('JPUSH_RESUME_PUSH')
  },
}
