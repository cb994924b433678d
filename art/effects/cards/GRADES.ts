/** The three qualities of cards; the rarer, the more `fuss` is made of one. */
import { RARITY } from '../../people/cards/frame.ts'

export interface Grade {
  colour: string
  mark: string
  fuss: number
}

export const GRADES = {
  Blue: { colour: RARITY.good.color, mark: '普', fuss: 1 },
  Purple: { colour: RARITY.rare.color, mark: '优', fuss: 2 },
  Orange: { colour: RARITY.legendary.color, mark: '精', fuss: 3 },
} satisfies Record<string, Grade>
