/**
 * Checks a record against its message class. Stricter than the library's `verify`, which lets misspelt fields
 * vanish and numbers wrap around.
 */
import protobuf, { type Field, type Type } from 'protobufjs/light.js'

const FITS: Record<string, (value: unknown) => boolean> = {
  int32: value => typeof value === 'number' && (value | 0) === value,
  uint32: value => typeof value === 'number' && value >>> 0 === value,
  int64: value => Number.isSafeInteger(value),
  uint64: value => Number.isSafeInteger(value) && Number(value) >= 0,
  float: value => Number.isFinite(value),
  double: value => Number.isFinite(value),
  bool: value => typeof value === 'boolean',
  string: value => typeof value === 'string',
  bytes: value => value instanceof Uint8Array,
}

/** Names the first field that doesn't fit, but never its value: that may be a password. */
export function findMistake(type: Type, record: unknown): string | undefined {
  if (typeof record !== 'object' || record === null || Array.isArray(record)) return `${type.name}: record expected`
  for (const [name, value] of Object.entries(record)) {
    if (!Object.hasOwn(type.fields, name)) return `${type.name}.${name}: no such field`
    const mistake = value === undefined || value === null ? undefined : inField(type.fields[name], value)
    if (mistake) return mistake
  }
}

function inField(field: Field, value: unknown): string | undefined {
  if (!field.repeated) return inValue(field, value)
  if (!Array.isArray(value)) return expected(field, 'list')
  for (const element of value) {
    const mistake = inValue(field, element)
    if (mistake) return mistake
  }
}

function inValue(field: Field, value: unknown): string | undefined {
  if (field.resolvedType instanceof protobuf.Type) return findMistake(field.resolvedType, value)
  return FITS[field.type](value) ? undefined : expected(field, field.type)
}

const expected = (field: Field, what: string) => `${field.parent?.name}.${field.name}: ${what} expected`
