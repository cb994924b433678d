/** Writes the types of all tables, and the names of settings and refusals, so that a misspelt one does not compile. */
import { reasons } from '../../tables/data/messages.ts'
import { settingIds } from '../../tables/data/settings.ts'
import type { Field } from '../../tables/fields.ts'
import { schema } from '../../tables/schema.ts'
import type { Generator } from '../generate/Generator.ts'

/**
 * Builds three modules as lines of text from the imported schema, settings and reasons. It names
 * no folders to read, since all its sources are modules that it imports. For the tables, `typeOf`
 * walks down a field's description to write its type, and `hintOf` adds as a comment what that
 * type leaves out.
 */
export const generator: Generator = {
  generate: () => ({
    'tables/generated/Tables.ts': declarations(),
    'tables/generated/Settings.ts': settings(),
    'tables/generated/Refusals.ts': refusals(),
  }),
}

/**
 * `holds` is written in quotes but `id` bare, so an id has to read as a literal by itself.
 */
const settings = () =>
  [
    '/** The row of `Global` behind each setting. Generated from tables/data/settings.ts: change them there. */',
    'export const SETTINGS = {',
    ...Object.entries(settingIds).map(([name, { id, holds }]) => `  ${name}: { id: ${id}, holds: '${holds}' },`),
    '} as const',
    '',
  ].join('\n')

function refusals() {
  // Several reasons may share a message. The set keeps each message once, where it first comes,
  // and `codesOf` gathers its reasons: `full` with 1 and `poor` with 2 become `{ full: 1, poor: 2
  // }`.
  const messages = [...new Set(reasons.map(({ message }) => message))]
  const codesOf = (message: number) =>
    reasons.filter(reason => reason.message === message).map(({ name, code }) => `${name}: ${code}`)
  return [
    '/** Why a request is refused, by the answering message, and the code. Generated from tables/data/messages.ts. */',
    'export const REFUSALS = {',
    ...messages.map(message => `  ${message}: { ${codesOf(message).join(', ')} },`),
    '} as const',
    '',
    'type Codes = typeof REFUSALS',
    'export type RefusalName = { [Message in keyof Codes]: keyof Codes[Message] }[keyof Codes]',
    '',
  ].join('\n')
}

function declarations() {
  // Sorted, so that moving a table within the schema leaves the generated text as it is.
  const names = Object.keys(schema).sort()
  return [
    '/** The tables and their rows. Generated from tables/schema/: change them there. */',
    'export interface Tables {',
    ...names.map(name => `  ${name}: Record<string, ${name}Row>`),
    '}',
    '',
    'export type TableName = keyof Tables',
    'export type RowOf<Name extends TableName> = Tables[Name][string]',
    ...names.flatMap(rowType),
    '',
  ].join('\n')
}

/**
 * The empty first line parts one interface from the next.
 */
function rowType(name: string) {
  const lines = Object.entries(schema[name].fields).flatMap(([field, type]) => {
    const hint = hintOf(type)
    return [...(hint ? [`  /** ${hint} */`] : []), `  ${field}: ${typeOf(type)}`]
  })
  return ['', `export interface ${name}Row {`, ...lines, '}']
}

function typeOf(field: Field): string {
  switch (field.is) {
    case 'int':
    case 'number':
      return 'number'
    case 'text':
    case 'asset':
      return 'string'
    case 'among':
      // Numbers stay wide: they are compared with enumerations, which know more values than the rows use.
      return union(field.values.map(value => (typeof value === 'number' ? 'number' : `'${value}'`)))
    // A link has the type of the key it points at: where that key is an `int`, the link is a
    // `number`. A key that is itself a link is followed further.
    case 'link':
      return typeOf(schema[field.to].fields[schema[field.to].key])
    case 'list':
      return listOf(typeOf(field.of))
    // Places and length are lost: a tuple of an int and a text becomes `(number | string)[]`.
    case 'tuple':
      return listOf(union(field.of.map(typeOf)))
    case 'either':
      return union(field.options.map(typeOf))
    case 'record': {
      const parts = Object.entries(field.fields).map(([name, part]) => `${name}: ${typeOf(part)}`)
      return `{ ${parts.join('; ')} }`
    }
  }
}
/**
 * Equal types melt into one: an int or a number gives `number`, not `number | number`.
 */
const union = (types: string[]) => [...new Set(types)].join(' | ')
/**
 * Without the brackets `number | string[]` would mean one number or a list of strings.
 */
const listOf = (type: string) => (type.includes('|') ? `(${type})[]` : `${type}[]`)

/** What a type cannot say, for the editor to show. */
function hintOf(field: Field): string | undefined {
  // A list shows the hint of its elements. Tuples, records and `either` show none, even with links
  // inside.
  if (field.is === 'list') return hintOf(field.of)
  if (field.is === 'asset') return `\`${field.before}…${field.after}\``
  if (field.is !== 'link') return
  // A link to `Item` whose `none` is 0 reads: Key of `Item`; 0 = none.
  return `Key of \`${field.to}\`${field.none === undefined ? '' : `; ${JSON.stringify(field.none)} = none`}.`
}
