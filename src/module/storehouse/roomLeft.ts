/** How much room a storehouse has left, for all that warn of a full one. */
const NEARLY_FULL = 0.9

export function roomLeft(used: number, capacity: number) {
  if (used >= capacity) return 'none'
  return used / capacity > NEARLY_FULL ? 'little' : 'plenty'
}
