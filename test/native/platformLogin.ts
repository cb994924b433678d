/** The script of a platform that identifies the player. */
import type { Script } from './ScriptedNative.ts'

interface PlatformUser {
  openId: string
  token: string
  /** yyyymmdd; absent until the platform has verified the player. */
  birthday?: string
  isVisitor?: boolean
}

export interface PlatformStory {
  /** Who logs in; without one the login fails. */
  user?: PlatformUser
  /** Who is chosen when the account is switched; without one that fails. */
  otherUser?: PlatformUser
  /** What the identity check finds; without it the check fails. */
  checkedBirthday?: string
  /** For a platform that starts slowly: say false, and call back "sdk.login.init.result" in the test. */
  isReady?: boolean
  /** Whether the player goes through with logging out, leaving and binding a guest account. */
  confirms?: boolean
}

export function platformLogin(story: PlatformStory): Script {
  const { otherUser, checkedBirthday, isReady = true, confirms = true } = story
  let { user } = story
  return {
    'sdk.login.isInit': { init: isReady },
    'sdk.login.float.location': '',
    'sdk.login.isVisitor': () => ({ visitor: user?.isVisitor ?? false }),
    'sdk.login.birthday': () => user?.birthday,
    'sdk.login.login': (_, callBack) => callBack('sdk.login.login.result', outcome(user)),
    'sdk.login.logout': (_, callBack) => callBack('sdk.login.logout.result', { ret: confirms }),
    'sdk.login.exit': (_, callBack) => callBack('sdk.login.exit.result', { ret: confirms }),
    'sdk.login.switch': (_, callBack) => {
      user = otherUser ?? user
      callBack('sdk.login.switch.result', outcome(otherUser))
    },
    'sdk.login.visitorBind': (_, callBack) => {
      if (user && confirms) user = { ...user, isVisitor: false }
      callBack('sdk.login.visitorBind.result', { result: confirms })
    },
    'sdk.login.real.name': (_, callBack) => {
      if (user && checkedBirthday) user = { ...user, birthday: checkedBirthday }
      callBack('sdk.login.real.name.result', { ret: checkedBirthday !== undefined, birthday: checkedBirthday ?? '' })
    },
  }
}

function outcome(user: PlatformUser | undefined): object {
  if (!user) return { result: false }
  const raw = { isAuth: user.birthday !== undefined }
  return { result: true, user: { open_id: user.openId, auto_login_token: user.token, raw } }
}
