/** The shapes of a movement: from the share of the time that has passed to the share of the way. */
export const EASES = {
  linear: (time: number) => time,
  cubicOut: (time: number) => 1 - (1 - time) ** 3,
  quartInOut: (time: number) => (time < 0.5 ? 8 * time ** 4 : 1 - 8 * (1 - time) ** 4),
  circIn: (time: number) => 1 - Math.sqrt(1 - time ** 2),
  circOut: (time: number) => Math.sqrt(1 - (1 - time) ** 2),
}

/** One of these by name, or a function of the same kind. */
export type Easing = keyof typeof EASES | ((time: number) => number)
