/** Fills the placeholders of a template; loading this file also gives every string its `format`. */
type Value = string | number
type Values = Value[] | [fields: Readonly<Record<string, Value>>]

declare global {
  interface String {
    /** `'{0}/{1}'.format(3, 5)`, or `'人物{lv}级解锁'.format({ lv: 12 })`. */
    format(...values: Values): string
  }
}

/** A placeholder without a value stays. There is one pass, so braces in a player's name are never filled. */
export function format(template: string, ...values: Values) {
  const [first] = values
  if (values.length === 1 && typeof first === 'object' && first !== null) {
    return template.replace(/\{([^{}]+)\}/g, (place, name) => (Object.hasOwn(first, name) ? `${first[name]}` : place))
  }
  return template.replace(/\{(\d)\}/g, (place, index) => (index < values.length ? `${values[index]}` : place))
}

// Defined, not assigned: an enumerable member would turn up in every `for … in` over a string.
Object.defineProperty(String.prototype, 'format', {
  configurable: true,
  writable: true,
  value(this: string, ...values: Values) {
    return format(this, ...values)
  },
})
