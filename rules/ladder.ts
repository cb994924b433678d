/** Ladders of packs for money: sold one after the other, the cheapest first. */
import type { RechargeRow } from '../tables/generated/Tables.ts'

export const ladderOf = (offers: Readonly<Record<number, RechargeRow>>, ladder: number) =>
  Object.values(offers)
    .filter(pack => pack.limit_type === ladder)
    .sort((a, b) => a.money - b.money)

/** Nothing once all are sold out. */
export const nextPack = (ladder: readonly RechargeRow[], timesBought: (pack: RechargeRow) => number) =>
  ladder.find(pack => timesBought(pack) < pack.limit)
