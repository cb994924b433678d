/** Which rows of `TrainItem` or `PedlarItem` a village can be asked for. */

/** Those of the highest level reached that it can make; a village that lags behind gets those of an earlier level. */
export function askableRows<Row extends { level: number }>(
  rows: readonly Row[],
  houseLevel: number,
  canMake: (row: Row) => boolean,
): Row[] {
  const possible = rows.filter(row => row.level <= houseLevel && canMake(row))
  const highest = Math.max(...possible.map(row => row.level))
  return possible.filter(row => row.level === highest)
}
