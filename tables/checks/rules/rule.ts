/** What rules are made of: each looks at one thing and reports the table, row and field that break it. */
import type { RowOf, TableName, Tables } from '../../generated/Tables.ts'

export type Report = (place: [table: TableName, row: string | number, field: string], rule: string) => void
export type Rule = (tables: Tables, report: Report) => void

type Column<Name extends TableName> = [table: Name, field: keyof RowOf<Name> & string]

export const all = <Row>(table: Record<string, Row>) => Object.values(table)

/** Every row of a table must meet a condition. */
export function each<Name extends TableName>(
  [name, field]: Column<Name>,
  rule: string,
  isFine: (row: RowOf<Name>, tables: Tables) => boolean,
): Rule {
  return (tables, report) => {
    for (const [key, row] of Object.entries(tables[name])) if (!isFine(row, tables)) report([name, key, field], rule)
  }
}

/** Ids that must all be there. */
export function complete(name: TableName, ids: number[]): Rule {
  return (tables, report) => {
    for (const id of ids) if (!(id in tables[name])) report([name, id, 'id'], 'row is missing')
  }
}

const WHOLE = 10000

/** Weights or chances that make a whole. */
export const whole = <Name extends TableName>(column: Column<Name>, parts: (row: RowOf<Name>) => number[]) =>
  each(column, `must add up to ${WHOLE}`, row => parts(row).reduce((sum, part) => sum + part, 0) === WHOLE)

/** A field that never falls from row to row. */
export function rising<Name extends TableName>([name, field]: Column<Name>, strictly = false): Rule {
  return (tables, report) => {
    let before = -Infinity
    for (const [key, row] of Object.entries(tables[name])) {
      const value: number = row[field]
      if (value < before || (strictly && value === before)) report([name, key, field], 'must rise')
      before = value
    }
  }
}
