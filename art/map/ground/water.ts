/** Water: it deepens softly towards the middle, and the sky glints on it in a few places. */
import { ellipse, lit, mix, path, type Random, repeat, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { lily } from '../../props/index.ts'
import { flags, put, whole } from './brush.ts'
import { onTile, reach, region } from './shape.ts'

const SHALLOW = lit(C.water, 0.14)
const DEEP = mix(C.water, C.waterDim, 0.62)
/** How far each veil of deep water reaches. Together they make a soft slope. */
const VEILS = [0.86, 0.76, 0.67, 0.58, 0.5, 0.42, 0.33, 0.24, 0.14]

/** Flat strips of light, one below the other. */
function glints(random: Random) {
  const [x, y] = onTile(random.range(0.3, 0.7), random.range(0.3, 0.7))
  return repeat(3, i => {
    const opacity = random.range(0.26, 0.5)
    return ellipse(x + random.range(-12, 12), y + i * 6 - 6, random.range(9, 22), 1.6, C.waterLit, { opacity })
  })
}

/** Most variants are calm; the last ones have lotus, where it is shallow, and glints. */
export function water(deep: string, variant: number) {
  const isShallow = deep === '0000'
  const veil = (far: number) => path(region(flags(deep, '1'), reach(far), variant, 0.16), DEEP, { opacity: 0.13 })
  const leaves = variant === 4 && isShallow ? put(0.5, 0.5, lily(0.9)) + put(0.72, 0.42, lily(0.6, false)) : ''
  return (
    path(whole, SHALLOW) +
    (isShallow ? '' : VEILS.map(veil).join('')) +
    (variant === 5 ? glints(rng(`${deep}${variant}`)) : leaves)
  )
}
