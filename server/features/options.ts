/** The player's settings on the server: the device's address for notifications, and their switches. */
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'

const LONGEST_PUSH_ID = 256

/** `switches` holds, by row of the table `Push`, what the player has changed. */
const optionsOf = rolePart<{ pushId: string; switches?: Record<number, number> }>('options', () => ({ pushId: '' }))

export const options: Feature = {
  handlers: {
    GameModifyRid(player, { rid }) {
      if (rid.length > LONGEST_PUSH_ID) throw new Refusal()
      optionsOf(player).pushId = rid
      return {}
    },

    GamePushList: player => ({
      pushList: Object.values(tables.Push).map(({ id }) => ({ id, state: stateOf(player, id) })),
    }),

    GamePushModify(player, { id, state }) {
      if (!tables.Push[id] || (state !== 0 && state !== 1)) throw new Refusal()
      const options = optionsOf(player)
      options.switches = { ...options.switches, [id]: state }
      return { id, state }
    },
  },
}

const stateOf = (player: Player, id: number) => optionsOf(player).switches?.[id] ?? tables.Push[id].state
