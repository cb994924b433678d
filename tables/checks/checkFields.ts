/** Compares every value of the tables with the schema: types, limits and links. */
import type { Field } from '../fields.ts'
import { schema } from '../schema.ts'
import type { Breach } from './Breach.ts'

/** Nothing about the rows is taken for granted yet. */
type Unchecked = Record<string, Record<string, object>>
type Problem = Pick<Breach, 'field' | 'rule'>
interface Place {
  field: string
  tables: Unchecked
}

export function checkFields(unchecked: object): Breach[] {
  const tables = unchecked as Unchecked
  return Object.entries(schema).flatMap(([table, { key, fields }]) => {
    if (!tables[table]) return [{ table, row: '*', field: '*', rule: 'the table is missing' }]
    return Object.entries(tables[table]).flatMap(([row, values]) => {
      const problems = checkRecord(fields, values, { field: '', tables })
      if (String(Reflect.get(values, key)) !== row) problems.push({ field: key, rule: "must repeat the row's key" })
      return problems.map(problem => ({ table, row, ...problem }))
    })
  })
}

function checkValue(type: Field, value: unknown, place: Place): Problem[] {
  const rule = value === undefined ? 'is missing' : brokenRule(type, value, place.tables)
  if (rule) return [{ field: place.field, rule }]
  switch (type.is) {
    case 'list':
    case 'tuple':
      return (value as unknown[]).flatMap((entry, i) =>
        checkValue(type.is === 'list' ? type.of : type.of[i], entry, { ...place, field: `${place.field}[${i}]` }),
      )
    case 'record':
      return checkRecord(type.fields, value as object, { ...place, field: `${place.field}.` })
    case 'either': {
      const tries = type.options.map(option => checkValue(option, value, place))
      return tries.find(problems => problems.length === 0) ?? tries.at(-1)!
    }
    default:
      return []
  }
}

function checkRecord(fields: Record<string, Field>, record: object, { field, tables }: Place): Problem[] {
  const strangers = Object.keys(record).filter(name => !(name in fields))
  return [
    ...strangers.map(name => ({ field: field + name, rule: 'is not in the schema' })),
    ...Object.entries(fields).flatMap(([name, type]) =>
      checkValue(type, Reflect.get(record, name), { field: field + name, tables }),
    ),
  ]
}

/** What is wrong with the value itself, without looking into it. */
function brokenRule(type: Field, value: unknown, tables: Unchecked): string | undefined {
  const unless = (isFine: boolean, what: string) => (isFine ? undefined : `${JSON.stringify(value)} is ${what}`)
  switch (type.is) {
    case 'int':
      return unless(isWithin(value, type.min, type.max), `no whole number from ${type.min} to ${type.max}`)
    case 'number':
      return unless(Number.isFinite(value), 'no number')
    case 'among':
      return unless(type.values.includes(value as string), `none of ${type.values.join(', ')}`)
    case 'text': {
      const isShort = typeof value === 'string' && [...value].length <= type.longest
      return unless(isShort, `no text of at most ${type.longest} characters`)
    }
    case 'link':
      return unless(value === type.none || isKeyOf(type.to, value, tables), `no row of ${type.to}`)
    case 'asset':
      return unless(typeof value === 'string' && (type.optional || value !== ''), 'no name of a file')
    case 'list': {
      const isLongEnough = Array.isArray(value) && isWithin(value.length, type.from, type.to)
      return unless(isLongEnough, `no list of ${type.from} to ${type.to} entries`)
    }
    case 'tuple':
      return unless(Array.isArray(value) && value.length === type.of.length, `no list of ${type.of.length} entries`)
    case 'record':
      return unless(typeof value === 'object' && value !== null, 'no record')
  }
}

const isWithin = (value: unknown, least: number, most: number) =>
  Number.isInteger(value) && (value as number) >= least && (value as number) <= most

/** Readers compare ids without converting them, so "7" does not name row 7. */
function isKeyOf(table: string, value: unknown, tables: Unchecked) {
  const row = tables[table]?.[String(value)]
  return row !== undefined && typeof Reflect.get(row, schema[table].key) === typeof value
}
