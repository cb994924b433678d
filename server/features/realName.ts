/** Real names. `RealName` comes to both services: before the game is entered, the login service takes it. */
import type { Feature } from '../game/Feature.ts'
import { Refusal } from '../Refusal.ts'
import type { Records } from '../store/Records.ts'

export const realName: Feature = {
  handlers: {
    RealName({ records, role }, { birthday }) {
      noteBirthday(records, role.id, birthday)
      return {}
    },
  },
}

/** The birthday is the platform's word: nobody checks it here. */
export function noteBirthday(records: Records, roleId: number, birthday: string) {
  if (!isDate(birthday)) throw new Refusal('birthday')
  records.set('identity', roleId, { birthday })
}

function isDate(text: string): boolean {
  const [, year, month, day] = /^((?:19|20)\d\d)(\d\d)(\d\d)$/.exec(text)?.map(Number) ?? []
  // A day or a month that doesn't exist runs over into another month.
  return new Date(Date.UTC(year, month - 1, day)).getUTCMonth() === month - 1
}
