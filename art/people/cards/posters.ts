/** The large pictures of drawing: who waits in each pool, what lies behind a result, and a large card's frame. */
import type { Picture } from '../../baking/Picture.ts'
import { at, blur, circle, clip, dim, down, el, g, lit, mix, path, rect, repeat, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { bodyOf } from '../body.ts'
import { personBySlug, portrait } from '../portraits.ts'
import { cloudlet, petals, WINDOW } from './backdrop.ts'
import { board, CARD, ornaments, plate, RARITY, type Rarity } from './frame.ts'
import { place } from './places.ts'
import { SCENES } from './scenes.ts'

type Drawn = Pick<Picture, 'svg' | 'field'>

const POSTER = { width: 670, height: 660 }

/** From the back to the front; the last one stands in the middle. */
const POOLS: Record<number, { behind: () => string; people: string[] }> = {
  2: { behind: () => SCENES.grandpa.behind(), people: ['mi', 'ma', 'tian', 'miao', 'grandpa'] },
  3: { behind: () => SCENES.luo.behind(), people: ['suan', 'jiang', 'fang', 'qian', 'luo'] },
  4: { behind: () => SCENES.bai.behind(), people: ['meng', 'grandpa', 'tian', 'miao', 'bai'] },
  5: { behind: () => place('lu'), people: ['du', 'shi', 'song', 'he', 'grandma'] },
}
const SPOTS = [
  { x: 96, feet: 80, scale: 2 },
  { x: 574, feet: 80, scale: 2 },
  { x: 214, feet: 130, scale: 2.15 },
  { x: 464, feet: 130, scale: 2.15 },
  { x: 338, feet: 190, scale: 2.55 },
]

export function poolPicture(pool: number): Drawn {
  const { width, height } = POSTER
  const { behind, people } = POOLS[pool]
  const group = people.map((slug, i) => {
    const { x, feet, scale } = SPOTS[i]
    const { size } = bodyOf(personBySlug(slug).look)
    return at(x, height + feet, portrait(slug), scale / size ** 0.8)
  })
  const wide = width / WINDOW.width
  const picture = g([
    g(at(0, -60, behind(), wide), { filter: blur(2) }),
    at(0, 0, petals([C.pink, C.paper, lit(C.gold, 0.4)], 16, pool), wide),
    ...group,
  ])
  return {
    svg: g(picture, { clipPath: clip(`M0 0H${width}V${height}H0Z`) }),
    field: [0, 0, width, height],
  }
}

// ---- behind a result ---------------------------------------------------------------------------

const DUSK: Record<Rarity, [top: string, low: string]> = {
  good: ['#2f6ea6', '#bfe6f2'],
  rare: ['#5a4596', '#e6c8f0'],
  legendary: ['#b0452f', '#ffe39a'],
}

/** Soft, so that few pixels will do: an evening sky in the colour of the quality, with lights and clouds. */
export function resultSky(rarity: Rarity): Drawn {
  const [top, low] = DUSK[rarity]
  const random = rng(rarity)
  const beam = path('M0 0L-70 -1300H70Z', mix(low, C.white, 0.6), { opacity: 0.16 })
  const lights = repeat(26, () =>
    circle(random.range(-40, 840), random.range(60, 1300), random.range(5, 30), mix(low, C.white, 0.5), {
      opacity: random.range(0.1, 0.4),
    }),
  )
  const bank = (y: number, shade: string, step: number) =>
    repeat(7, i => at(-60 + i * 155 + step, y + (i % 2) * 34, cloudlet(0, 0, 4.6, shade)))
  return {
    svg: g([
      rect(0, 0, 800, 1600, down(top, mix(top, low, 0.55), low)),
      repeat(12, i => g(beam, { transform: `translate(400 640) rotate(${i * 30 + 10})` })),
      g(lights, { filter: blur(3) }),
      bank(1400, mix(low, C.white, 0.35), 0) +
        bank(1500, mix(low, C.white, 0.7), 70) +
        rect(0, 1540, 800, 60, mix(low, C.white, 0.7)),
    ]),
    field: [0, 0, 800, 1600],
  }
}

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
      hole + g(board(rarity), { mask: 'url(#large-window)' }) + edge + ornaments(rarity) + plate(rarity, ''),
      LARGE,
    ),
    field: [-side * LARGE, -above * LARGE, (CARD.width + 2 * side) * LARGE, (CARD.height + above + below) * LARGE],
  }
}
