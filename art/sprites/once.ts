/** Draws when first asked, and then remembers: many assets are made of the same drawing. */
export function once<T>(draw: () => T): () => T {
  let drawn: T | undefined
  return () => (drawn ??= draw())
}
