/** The player's settings on the server: the device's address for notifications, and their switches. */
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'

const LONGEST_PUSH_ID = 256

const optionsOf = rolePart('options', () => ({ pushId: '' }))

export const options: Feature = {
  handlers: {
    GameModifyRid(player, { rid }) {
      if (rid.length > LONGEST_PUSH_ID) throw new Refusal()
      optionsOf(player).pushId = rid
      return {}
    },

    GamePushList: () => ({ pushList: Object.values(tables.Push).map(({ id, state }) => ({ id, state })) }),
  },
}
