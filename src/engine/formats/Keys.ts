/**
 * A value over time. `ease` shapes the way from its key to the next, which is straight without it; `step` holds the
 * value until then. Before the first key and after the last one the value stays.
 */
export type Keys = [seconds: number, value: number, ease?: Ease][]

export type Ease = 'smooth' | 'in' | 'out' | 'back' | 'step'
