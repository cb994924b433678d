/** The names under which the script and the app's native side call each other; `docs/native.md` has the payloads. */

/** What the script can call. */
export type HandlerName =
  | `app.${'version' | 'build.channel' | 'flavor' | 'debug'}`
  | 'login.server.idx'
  | `log.${'v' | 'i' | 'd' | 'w' | 'e'}`
  | `bugly.${'exception' | 'appversion' | 'userID'}`
  | `sdk.login.${'isInit' | 'float.location' | 'isVisitor' | 'birthday' | LoginAction}`
  | 'sdk.pay.pay'
  | `sdk.ad.${'load.ad' | 'is.loading' | 'play.ad'}`
  | 'gromore.test'
  | `NOTIFICATION_${'IS_ENABLE' | 'JUMP_SETTING'}`
  | `JPUSH_${'REGIS_ID' | 'SET_TAGS' | 'IS_STOPPED' | 'STOP_PUSH' | 'RESUME_PUSH'}`
  | `sdk.share.${'share' | 'capture.path'}`
  | `utils.save.img.${'file' | 'gallery' | 'permission'}`
  | 'qq.group.add'
  | `sdk.report.${'enter' | 'exit' | 'update.level' | 'update.name'}`
  | `update.${'create' | 'check' | 'prepare' | 'status' | 'start' | 'retry'}`

/** What the native side calls back, later or unasked. */
export type CallbackName =
  | `sdk.login.${'init' | LoginAction}.result`
  | 'sdk.pay.pay.result'
  | 'sdk.share.share.result'
  | `sdk.ad.${'send' | 'del'}.data`
  | 'JPUSH_TAGS_CB'
  | 'qq.group.add'
  | 'update.event'

type LoginAction = 'login' | 'logout' | 'exit' | 'switch' | 'visitorBind' | 'real.name'
