/** A logged value in a form that holds on to nothing: an object becomes a short text of its first fields. */
const MOST_FIELDS = 12

export function summarize(value: unknown): unknown {
  if (value instanceof Error) return describeError(value)
  if (typeof value !== 'object' || value === null) return brief(value)
  const record = value as Record<string, unknown>
  const fields: string[] = []
  for (const key in record) {
    if (fields.length === MOST_FIELDS) return `{ ${fields.join(', ')}, … }`
    if (Object.hasOwn(record, key)) fields.push(`${key}: ${String(brief(record[key]))}`)
  }
  return `{ ${fields.join(', ')} }`
}

function brief(value: unknown) {
  if (typeof value === 'function') return `[function ${value.name}]`
  return typeof value === 'object' && value !== null ? '{…}' : value
}

/** Only some browsers begin the stack with the message. */
function describeError(error: Error) {
  const { stack = '' } = error
  return stack.startsWith(String(error)) ? stack : `${error}\n${stack}`
}
