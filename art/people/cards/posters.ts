/** The large pictures of drawing: what lies behind a result, and a large card's frame. */
import type { Picture } from '../../baking/Picture.ts'
import { at, blot, dim, down, each, el, fade, g, line, mix, path, points, rect } from '../../kit/index.ts'
import { chain, cloud, mountains } from '../../nature/distance.ts'
import { mistBank } from '../../nature/meadow.ts'
import { C } from '../../palette.ts'
import { board, CARD, ornaments, plate, RARITY, type Rarity } from './frame.ts'

type Drawn = Pick<Picture, 'svg' | 'field'>

// ---- behind a result ---------------------------------------------------------------------------

interface Evening {
  sky: [high: string, middle: string, low: string]
  mountains: [far: string, near: string]
}
/** The land around the village at three hours, one for each quality. */
const EVENINGS: Record<Rarity, Evening> = {
  good: { sky: ['#3a6ea8', '#86bcd8', '#f3f3dc'], mountains: ['#8fbad2', '#7aa8c0'] },
  rare: { sky: ['#4a4590', '#9a78b8', '#f8cfc4'], mountains: ['#a58cc0', '#8a74aa'] },
  legendary: { sky: ['#a8505a', '#ee9a6c', '#ffe8a8'], mountains: ['#dc9a84', '#c47f78'] },
}
const [SKY_WIDTH, SKY_HEIGHT] = [800, 1600]
const HORIZON = 1180

/** Soft, so that few pixels will do. Lanterns rise for the one who has come; below, all is mist. */
export function resultSky(rarity: Rarity): Drawn {
  const {
    sky: [high, middle, low],
    mountains: [far, near],
  } = EVENINGS[rarity]
  const range = (colour: string, pace: number, rise: number, base: number) =>
    mountains({
      peaks: chain(0, SKY_WIDTH, pace, rise, `${rise}`),
      base,
      foot: base + 130,
      colour,
      mist: low,
      seed: `${rise}`,
    })
  const clouds = points('120 210, 660 330, 70 620, 730 760, 240 960').map(([x, y], i) =>
    cloud(x, y, i % 2 ? 1.3 : 1, { top: mix(low, C.white, 0.4), low: middle, shade: middle, opacity: 0.5 }),
  )
  const mist = [0, 1, 2, 3, 4].map(i => at(i * 200, 1420 + (i % 2) * 50, mistBank(i + 1, mix(low, C.white, 0.5)), 1.7))
  return {
    svg: g([
      rect(0, 0, SKY_WIDTH, SKY_HEIGHT, down(high, middle, low, 0.42)),
      blot(SKY_WIDTH / 2, 640, 520, 620, mix(low, C.white, 0.3), 0.5),
      ...clouds,
      range(far, 190, 190, HORIZON),
      range(near, 150, 100, HORIZON + 70),
      rect(0, HORIZON + 190, SKY_WIDTH, SKY_HEIGHT, mix(low, C.white, 0.4)),
      ...mist,
      risingLanterns(),
    ]),
    field: [0, 0, SKY_WIDTH, SKY_HEIGHT],
  }
}

/** The higher, the smaller. */
const risingLanterns = () =>
  each('70 150, 250 90, 590 130, 735 210, 40 400, 768 520, 56 880, 744 960, 130 1080, 660 1110', (x, y) =>
    at(x, y, skyLantern(), 0.35 + y / 1500),
  )
const skyLantern = () =>
  blot(0, 0, 70, 70, '#ffcf7a', 0.7) +
  path('M-17 20C-26 -4 -22 -28 0 -28C22 -28 26 -4 17 20Z', fade('#ff9d62', '#ffe9a0')) +
  line('M-16 21H16', '#c9643f', 4)

// ---- a large card ------------------------------------------------------------------------------

const LARGE = 1.8
/** Around the card: crown, tassels and shadow. */
const MARGIN = { side: 20, above: 30, below: 15 }

/** The frame around a scene, with an empty plate for the name. */
export function largeFrame(rarity: Rarity): Drawn {
  const hole = el(
    'mask',
    { id: 'large-window' },
    rect(-40, -60, CARD.width + 80, CARD.height + 120, '#fff') +
      path('M14 36Q14 14 36 14H264Q286 14 286 36V323H14Z', '#000'),
  )
  const edge = path('M14 323V36Q14 14 36 14H264Q286 14 286 36V323', 'none', {
    stroke: dim(RARITY[rarity].color, 0.45),
    strokeWidth: 2,
    opacity: 0.7,
  })
  const { side, above, below } = MARGIN
  return {
    svg: at(
      0,
      0,
      hole + g(board(rarity), { mask: 'url(#large-window)' }) + edge + ornaments(rarity) + plate(rarity),
      LARGE,
    ),
    field: [-side * LARGE, -above * LARGE, (CARD.width + 2 * side) * LARGE, (CARD.height + above + below) * LARGE],
  }
}

/** The lowest part of a large card with cloth on its plate: paper would look out behind a ribbon. */
export function clothPlate(rarity: Rarity): Drawn {
  const { color } = RARITY[rarity]
  const height = 110
  return {
    svg: at(0, 0, plate(rarity, dim(color, 0.2)), LARGE),
    field: [0, (CARD.height - height) * LARGE, CARD.width * LARGE, height * LARGE],
  }
}
