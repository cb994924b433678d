/**
 * Debug commands, in development mode only: `add ITEM COUNT`, `card CARD [COUNT]`, `exp COUNT`, `level LEVEL`.
 * `recharge ROW` buys a paid offer, wherever purchases are free.
 */
import { EXP_ITEM_ID } from '../../rules/items.ts'
import { Purchases } from '../../rules/Purchases.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { Refusal } from '../Refusal.ts'
import { MOST_CARDS } from './card/cards.ts'
import { giveCards } from './card/giveCards.ts'
import { creditPurchase, offerOf } from './recharge/offers.ts'

/**
 * Kept out of `COMMANDS` because it depends on whether purchases are free, not on development
 * mode.
 */
const FREE_PURCHASE = 'recharge'
const MOST_ITEMS = 1_000_000_000

/**
 * Arguments arrive as plain numbers in the order typed, and each command checks its own.
 */
const COMMANDS = new Map<string, (player: Player, ...numbers: number[]) => void>([
  ['add', add],
  ['exp', (player, count) => add(player, EXP_ITEM_ID, count)],
  ['card', addCards],
  ['level', (player, level) => add(player, EXP_ITEM_ID, expUpTo(player, level))],
])

export const debug: Feature = {
  handlers: {
    GmCommand(turn, { text }) {
      const [name, ...words] = text.trim().split(/\s+/)
      // Must come before the development check, or free purchases would work in development mode
      // only.
      if (name === FREE_PURCHASE) {
        buyFree(turn, Number(words[0]))
        return {}
      }
      if (!turn.development) throw new Refusal('notDevelopment')
      const command = COMMANDS.get(name)
      if (!command) throw new Refusal('unknownCommand')
      // A word that is no number becomes NaN, and a missing one stays undefined. `isCount` refuses
      // both as a count, except that `card` without a count brings one card.
      command(turn, ...words.map(Number))
      return {}
    },
  },
}

function buyFree(player: Player, rechargeId: number) {
  if (player.purchases !== Purchases.free) throw new Refusal('noPurchases')
  const row = offerOf(rechargeId)
  if (!row) throw new Refusal('wrongNumber')
  creditPurchase(player, row)
}

function add({ give }: Player, itemNo: number, itemNum: number) {
  if (!tables.Item[itemNo] || !isCount(itemNum, MOST_ITEMS)) throw new Refusal('wrongNumber')
  give([{ itemNo, itemNum }])
}

/**
 * The bound matters because `giveCards` itself doesn't ask the limit of cards. It holds for one
 * command, not for the whole hand.
 */
function addCards(player: Player, cardId: number, count = 1) {
  if (!tables.Card[cardId] || !isCount(count, MOST_CARDS)) throw new Refusal('wrongNumber')
  giveCards(player, Array(count).fill(cardId))
}

const isCount = (count: number, most: number) => Number.isInteger(count) && count > 0 && count <= most

/**
 * Sums the steps from the present level up to the one before the target, less what is already
 * gathered. At level 3 with 40 experience, steps of 100 and 150 to level 5 leave 100 + 150 - 40 =
 * 210. For an unknown level the result is 0, and for the present or a lower one it is 0 or less;
 * `add` then refuses with `wrongNumber`.
 */
function expUpTo({ role: { record } }: Player, level: number) {
  if (!tables.Level[level]) return 0
  const steps = Object.values(tables.Level).filter(row => record.level <= row.id && row.id < level)
  return steps.reduce((sum, row) => sum + row.exp, -record.exp)
}
