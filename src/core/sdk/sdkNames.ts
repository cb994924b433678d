/** The names of the app's handlers and callbacks for advertisements and notifications. */
export const sdkNames = {
  SDK_AD_LOAD_AD: 'sdk.ad.load.ad',
  SDK_AD_PLAY_AD: 'sdk.ad.play.ad',
  SDK_AD_IS_LOADING: 'sdk.ad.is.loading',
  SDK_AD_DEL_DATA: 'sdk.ad.del.data',
  SDK_AD_SEND_DATA: 'sdk.ad.send.data',
  NOTIFICATION_IS_ENABLE: 'NOTIFICATION_IS_ENABLE',
  NOTIFICATION_JUMP_SETTING: 'NOTIFICATION_JUMP_SETTING',
  JPUSH_REGIS_ID: 'JPUSH_REGIS_ID',
  JPUSH_SET_TAGS: 'JPUSH_SET_TAGS',
  JPUSH_IS_STOPPED: 'JPUSH_IS_STOPPED',
  JPUSH_STOP_PUSH: 'JPUSH_STOP_PUSH',
  JPUSH_RESUME_PUSH: 'JPUSH_RESUME_PUSH',
  JPUSH_TAGS_CB: 'JPUSH_TAGS_CB',
} as const
