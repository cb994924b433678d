/** Something that grows by the hour while nobody looks. Nothing of it is written before its rate changes or it is taken. */
export interface HourlyIncome {
  /** What was there at `since`, in 3600ths, so that no fraction is lost. */
  parts: number
  since: number
  /** An hour. */
  rate: number
  /** It stops growing there; what is there already stays. */
  most?: number
}

const PARTS = 3600

export const startIncome = (now: number): HourlyIncome => ({ parts: 0, since: now, rate: 0 })

function partsAt({ parts, since, rate, most = Infinity }: HourlyIncome, now: number) {
  const grown = parts + rate * Math.max(0, now - since)
  return Math.max(parts, Math.min(grown, most * PARTS))
}

/** In whole pieces. */
export const incomeAt = (income: HourlyIncome, now: number) => Math.floor(partsAt(income, now) / PARTS)

/** Takes so many pieces out, which the caller knows to be there. */
export function takeIncome(income: HourlyIncome, now: number, pieces: number) {
  Object.assign(income, { parts: partsAt(income, now) - pieces * PARTS, since: now })
}

/** Counts what has grown until now by the old terms, and goes on by the new ones. */
export function setIncomeTerms(income: HourlyIncome, now: number, rate: number, most?: number) {
  if (income.rate === rate && income.most === most) return
  Object.assign(income, { parts: partsAt(income, now), since: now, rate, most })
}
