/** Writes an amount: 1,234,567, or abbreviated 123万. */
const UNITS = [
  { name: '亿', size: 1e8 },
  { name: '万', size: 1e4 },
]

export function formatNumber(amount: number, abbreviate = false, separators = true) {
  const unit = abbreviate ? UNITS.find(({ size }) => amount >= size) : undefined
  const digits = withoutExponent(unit ? inUnits(amount, unit.size) : amount)
  return (separators ? withSeparators(digits) : digits) + (unit?.name ?? '')
}

/** Cut, never rounded: a player must not read more than they own. */
function inUnits(amount: number, size: number) {
  const steps = amount < size * 10 ? 100 : amount < size * 100 ? 10 : 1
  return Math.floor((amount / size) * steps) / steps
}

function withoutExponent(value: number) {
  const text = String(value)
  // The locale's formatter is slow, so only the rare number with an exponent gets it.
  return text.includes('e') ? value.toLocaleString('en-US', { useGrouping: false, maximumFractionDigits: 20 }) : text
}

const withSeparators = (digits: string) => digits.replace(/\d+/, whole => whole.replace(/\B(?=(\d{3})+$)/g, ','))
