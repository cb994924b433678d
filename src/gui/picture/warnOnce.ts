/** Logs a fault once: a missing picture is asked for by every row of a list, again and again. */
const told = new Set<string>()

export function warnOnce(message: string) {
  if (!told.has(message)) console.warn(message)
  told.add(message)
}
