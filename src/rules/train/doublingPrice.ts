/** The diamonds that double a prize, after so many doublings today: the highest step reached, else the first. */
import type { DoubleCostRow } from '../../../tables/generated/Tables.ts'

export function doublingPrice({ cost }: DoubleCostRow, doubleTimes: number) {
  const steps = [...cost].sort((a, b) => a.num - b.num)
  return (steps.filter(({ num }) => num <= doubleTimes).at(-1) ?? steps[0]).diamond
}
