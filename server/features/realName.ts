/** A real name given during play; before it, the login service takes the same request. */
import type { Feature } from '../game/Feature.ts'
import { noteBirthday } from '../login/noteBirthday.ts'

export const realName: Feature = {
  handlers: {
    RealName({ records, role }, { birthday }) {
      noteBirthday(records, role.id, birthday)
      return {}
    },
  },
}
