/** What is wrong with a new account, in the player's words; nothing if it can be sent. */
import { CommonText } from '../../core/CommonText.ts'

export function registrationMistake(account: string, password: string, repeated: string) {
  const texts = CommonText.Login
  if (!account) return texts.accountEmpty
  if (!password || !repeated) return texts.pwdEmpty
  if (password !== repeated) return texts.pwdNotSame
  if (/[^A-Za-z0-9]/.test(account)) return texts.accountIllegal
  if (/[^A-Za-z0-9+\-*.?,;_]/.test(password)) return texts.pwdIllegal
  if (password.length < 6 || password.length > 20) return texts.pwdLength
}
