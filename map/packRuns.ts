/** A layer as the map file holds it: value, count, value, count … */
export function packRuns(values: number[]): number[] {
  const runs: number[] = []
  for (const value of values) {
    if (value === runs.at(-2)) runs[runs.length - 1]++
    else runs.push(value, 1)
  }
  return runs
}
