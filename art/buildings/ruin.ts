/** Any plan after twenty years without people. */
import type { Plan, Prop, Volume } from '../house/index.ts'
import { rng } from '../kit/index.ts'
import { rubble, weeds } from '../props/index.ts'

/**
 * Turns a plan into its abandoned state without altering the original. ruined copies the plan,
 * strips each volume through decayed, swaps the props for leftovers and rubble, and lets overgrown
 * scatter weeds from the plan's seed, so the same plan decays the same way each time.
 */
const WEEDS_PER_TILE = 1.3

/** Weeds where nothing stands. */
function overgrown({ w, l, volumes }: Plan, seed: number): Prop[] {
  const random = rng(seed)
  const free = (x: number, y: number) =>
    volumes.every(({ box: [x0, y0, x1, y1] }) => x < x0 || y < y0 || x > x1 + 0.05 || y > y1 + 0.05)
  const found: Prop[] = []
  // Counts tries, not weeds: a 4 by 3 plot makes 32, and those that land on a house are dropped.
  for (let i = 0; i < w * l * WEEDS_PER_TILE * 2; i++) {
    const [x, y] = [random.range(0.15, w - 0.1), random.range(0.15, l - 0.1)]
    // Also leaves the back corner bare: on 4 by 3, x + y must exceed 2.8.
    if (free(x, y) && x + y > (w + l) * 0.4) found.push([x, y, weeds(random.range(0.6, 1.2), i)])
  }
  return found
}

const decayed = (v: Volume): Volume => ({ ...v, ruin: 1, hang: [], crest: false, trim: undefined })

/** "left" are the things that nobody took away. */
export function ruined(plan: Plan, left: Prop[] = []): Plan {
  const seed = plan.seed ?? 1
  const heaps: Prop[] = [
    [plan.w * 0.5, plan.l * 0.94, rubble(1.1)],
    [plan.w * 0.94, plan.l * 0.5, rubble(0.8)],
  ]
  return {
    ...plan,
    yard: 'earth',
    volumes: plan.volumes.map(decayed),
    props: [...left, ...heaps],
    green: overgrown(plan, seed),
  }
}
