/** Prints measurements beside their budgets. */
import type { Measurement } from './Measurement.ts'

const DIGITS = { ms: 1, s: 2, KiB: 0, MB: 1, '×': 1 }

export function printTable(measurements: Measurement[]) {
  const rows = [['', 'measured', 'budget', '', ''], ...measurements.map(cellsOf)]
  // The headings count as a row too, and they set the number of columns: `cellsOf` must give five
  // cells.
  const widths = rows[0].map((_, column) => Math.max(...rows.map(row => row[column].length)))
  const pad = (cell: string, column: number) =>
    column === 1 || column === 2 ? cell.padStart(widths[column]) : cell.padEnd(widths[column])
  console.log(['', ...rows.map(row => row.map(pad).join('   ').trimEnd())].join('\n'))
}

function cellsOf({ what, value, unit, budget, remark = '' }: Measurement) {
  const measured = `${value.toFixed(DIGITS[unit])} ${unit}`
  if (budget === undefined) return [what, measured, '', '', remark]
  // Compares the unrounded value, so 8.04 ms against a budget of 8 reads "8.0 ms" and still
  // "OVER".
  return [what, measured, `${budget} ${unit}`, value <= budget ? 'ok' : 'OVER', remark]
}
