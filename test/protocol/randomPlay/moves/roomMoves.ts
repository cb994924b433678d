/** Moves in the room inside the main house. */
import { isUnlocked } from '../../../../rules/houseDress.ts'
import { houseOf } from '../../../../server/features/houseDress.ts'
import { tables } from '../../../../tables/tables.ts'
import type { Moves } from '../Move.ts'

/**
 * Builds the bodies of requests for furnishing the room, from the decoration table and the
 * player's own house.
 */
const PIECES = Object.values(tables.MainHouseDecoration)

type Piece = (typeof PIECES)[0]

export const roomMoves: Moves = {
  DectBuy({ player, one }) {
    const { owned } = houseOf(player)
    // A piece comes next if it isn't owned yet and the pieces already owned unlock it.
    const isNext = (piece: Piece) => !owned.includes(piece.id) && isUnlocked(piece, owned)
    return { id: one(PIECES, isNext).id }
  },
  // Either repeats the present layout, which should change nothing, or asks for a fixed pair that
  // the player may not own.
  DectUse: ({ player, dice }) => ({ ids: dice.pick([houseOf(player).use, [102, 202], [101, 201]]) }),
  // The index runs from 0 to 4 here, wider than the 1 to 3 used for naming and using a plan.
  DectSavePlan: ({ dice }) => ({ index: dice.int(0, 4), planName: dice.pick(['', '小屋', '!']) }),
  DectPlanName: ({ dice }) => ({ index: dice.int(1, 3), planName: dice.pick(['冬天', '一个太长的名字']) }),
  DectUsePlan: ({ dice }) => ({ index: dice.int(1, 3) }),
  DectRefresh: () => ({}),
  DectShopBuy: ({ player, one }) => ({ id: one(houseOf(player).shop.offers).id }),
  DectOtherData: ({ one, others }) => ({ roleId: one(others) }),
}
