/** Ready-made scripts for `ScriptedNative`, one for each service of a phone. Without arguments all goes well. */
import { hotUpdate } from './hotUpdate.ts'
import { platformLogin } from './platformLogin.ts'
import type { Script } from './ScriptedNative.ts'

export const Scripts = {
  platformLogin,
  hotUpdate,

  app: ({ version = '1.0.0', channel = 1, flavor = 'standard', debug = false, serverIndex = 0 } = {}): Script => ({
    'app.version': version,
    'app.build.channel': String(channel),
    'app.flavor': flavor,
    'app.debug': { debug },
    'login.server.idx': { idx: serverIndex },
  }),

  /** Log, crash reports and role reports answer nothing: look at the calls. */
  reports: (): Script => ({
    'log.v': '',
    'log.i': '',
    'log.d': '',
    'log.w': '',
    'log.e': '',
    'bugly.exception': '',
    'bugly.appversion': '',
    'bugly.userID': '',
    'sdk.report.enter': '',
    'sdk.report.exit': '',
    'sdk.report.update.level': '',
    'sdk.report.update.name': '',
  }),

  payment: (refusal?: { msg: string; code: number }): Script => ({
    'sdk.pay.pay': (_, callBack) => callBack('sdk.pay.pay.result', { result: !refusal, msg: '', code: 0, ...refusal }),
  }),

  advertisements: ({ isReady = true, isWatched = true } = {}): Script => ({
    'sdk.ad.load.ad': '',
    'sdk.ad.is.loading': isReady ? '1' : '0',
    'sdk.ad.play.ad': (payload, callBack) =>
      callBack(isWatched ? 'sdk.ad.send.data' : 'sdk.ad.del.data', String(JSON.parse(payload).cmdId)),
    'gromore.test': '',
  }),

  notifications: ({ areAllowed = true } = {}): Script => ({
    NOTIFICATION_IS_ENABLE: areAllowed ? '1' : '0',
    NOTIFICATION_JUMP_SETTING: '',
  }),

  push({ registrationId = 'device1' } = {}): Script {
    let isStopped = false
    return {
      JPUSH_REGIS_ID: registrationId,
      JPUSH_IS_STOPPED: () => (isStopped ? '1' : '0'),
      JPUSH_STOP_PUSH: () => {
        isStopped = true
      },
      JPUSH_RESUME_PUSH: () => {
        isStopped = false
      },
      JPUSH_SET_TAGS: (typeAndTags, callBack) => callBack('JPUSH_TAGS_CB', typeAndTags),
    }
  },

  sharing: ({ failure = '', capturePath = '' } = {}): Script => ({
    'sdk.share.share': (_, callBack) => callBack('sdk.share.share.result', { ret: failure === '', msg: failure }),
    'sdk.share.capture.path': capturePath,
  }),

  gallery: ({ saves = true, denied = false } = {}): Script => ({
    'utils.save.img.file': { ret: true },
    'utils.save.img.gallery': { ret: saves, denied },
    'utils.save.img.permission': '',
  }),

  communityGroup: (): Script => ({ 'qq.group.add': (_, callBack) => callBack('qq.group.add') }),
}
