/** What lies across the road from a place: a wood, a lake, fields. */
import { ANIMALS, animal } from '../animals/index.ts'
import { things } from '../buildings/destinations.ts'
import { type Plot, quilt, slopeOfFields } from '../farm/quilt.ts'
import { sprite } from '../house/sprite.ts'
import { at, type Pt, points, repeat } from '../kit/index.ts'
import {
  lake,
  peaks,
  reeds,
  SANDY_RIM,
  type Standing,
  stand,
  tree,
  type Woodland,
  waterfall,
  woodland,
} from '../nature/index.ts'
import { lily, rowingBoat } from '../props/index.ts'

/**
 * Turns the name of a landscape into drawings for the free land opposite a place. Each entry of
 * ACROSS takes a spot and returns what lies flat, painted below the road, and what stands, sorted
 * by depth together with everything else there. Distances are counted from the spot's middle, and
 * multiplying them by out mirrors a scene for the other side of the road. The land asks for both
 * parts in separate calls and again for neighbouring pieces, so a scene must depend on its spot
 * alone, or the pieces would no longer match.
 */
export interface Spot {
  /** The middle of the free land. */
  x: number
  /**
   * Upwards is smaller, and all spots along the road have negative values.
   */
  y: number
  /** Away from the road: -1 is left. */
  out: 1 | -1
  trees: string
  /** Of the bank behind it. */
  rimBehind: (x: number) => number
}
/**
 * Either part may be absent; the land then uses an empty string or an empty list.
 */
interface Scene {
  /** Lies on the ground, under the road. */
  flat?: string
  standing?: Standing[]
}

/**
 * The values in own come last and replace whole entries. A caller that gives its own at must
 * therefore apply out itself.
 */
const wood = ({ trees, x, y, out }: Spot, own: Partial<Woodland> = {}) =>
  woodland({ kinds: trees, at: [x + out * 30, y + 12], reach: [150, 24], count: 13, scale: 0.7, ...own })

/** A shore by its distance from the middle, outwards and down. */
const SHORE: Pt[] = points('-110 -4, -70 -38, 20 -50, 150 -54, 330 -44, 420 -6, 330 30, 170 40, 20 38, -76 26')
/**
 * Far enough to pass the edge of the drawn land: from a spot at x 555 the sea reaches 2055, while
 * the land ends at 1910.
 */
const OPEN_SEA = 1500
/**
 * For a sea only the three points more than 200 away move out; the near shore keeps its shape.
 */
const shore = ({ x, y, out }: Spot, isSea = false) =>
  SHORE.map(([away, down]): Pt => [x + out * (isSea && away > 200 ? OPEN_SEA : away), y + down])
const boat = (x: number, y: number, scale: number, colour?: string) => stand(x, y, sprite(rowingBoat(1, colour)), scale)
/**
 * The number given to reeds comes from the index and the spot's height, so a clump gets the same
 * one at each drawing.
 */
const reedsAt = ({ x, y, out }: Spot, places: Pt[]) =>
  places.map(([away, down], i) => stand(x + out * away, y + down, reeds(i + Math.round(Math.abs(y)))))

const water = (spot: Spot, colour?: string) => ({
  flat:
    lake(shore(spot), `lake${spot.y}`, { water: colour }) +
    repeat(4, i => at(spot.x + spot.out * (60 + i * 34), spot.y + 22 - (i % 2) * 12, lily(0.9, i % 2 === 0))),
  standing: [boat(spot.x + spot.out * 36, spot.y - 8, 0.72), ...reedsAt(spot, points('-82 22, -60 -24, 130 36'))],
})

const fields = ({ x, y, out }: Spot, plots: string): Scene => ({ flat: at(x + out * 26, y + 38, quilt(plots, 44)) })
const slope = ({ x, y, out }: Spot, plots: Plot[]): Scene => ({
  flat: at(x + out * 60, y + 30, slopeOfFields(330, plots)),
})
/**
 * Entries are parted by a comma and one space, and hold slug, distance outwards, distance down and
 * scale. The slug must exist in ANIMALS, as the result of find is not checked.
 */
const beasts = (spot: Spot, text: string) =>
  text.split(', ').map(beast => {
    const [slug, away, down, scale] = beast.split(' ')
    const drawing = animal(ANIMALS.find(each => each.slug === slug)!, 'front', 'idle', 0)
    return stand(spot.x + spot.out * Number(away), spot.y + Number(down), drawing, Number(scale) * 0.42)
  })
/**
 * Each drawing already contains its own offset. Moving it back by that offset first lets stand
 * place it at the mirrored position, without mirroring the drawing itself.
 */
const built = ({ x, y, out }: Spot, text: string) =>
  things(text).map(thing => stand(x + out * thing.x, y + thing.y, at(-thing.x, -thing.y, thing.svg)))

/**
 * With satisfies the keys stay literal, so Across lists exactly these names and a misspelt one in
 * REGIONS fails to compile.
 */
export const ACROSS = {
  woods: spot => ({ standing: wood(spot) }),
  orchard: ({ x, y }) => ({
    standing: [0, 1, 2].flatMap(line =>
      Array.from({ length: 6 }, (_, i) =>
        stand(x - 130 + i * 54 - line * 14, y - 18 + line * 24, tree('fruit', i + line * 7), 0.66),
      ),
    ),
  }),
  peaks: spot => ({
    standing: [
      stand(spot.x + spot.out * 122, spot.y + 4, peaks(106, 190, '#a4c2b4', 1)),
      stand(spot.x + spot.out * 44, spot.y, peaks(112, 100, '#adc9b8', 3)),
      ...wood(spot, { at: [spot.x, spot.y + 18], reach: [150, 10], count: 8 }),
    ],
  }),
  lake: spot => water(spot, '#7fd0d8'),
  /** On the river at the front of the next region, which widens here. */
  harbour: spot => ({
    standing: [
      boat(spot.x + spot.out * 30, spot.y + 4, 0.74),
      boat(spot.x + spot.out * 136, spot.y - 14, 0.6, '#6f9fb8'),
      ...reedsAt(spot, points('-84 44, -62 -34, 84 52')),
      ...beasts(spot, 'goose -20 34 0.5, goose 10 42 0.46'),
    ],
  }),
  falls: spot => {
    const { flat, standing } = water(spot, '#86d6d6')
    const x = spot.x + spot.out * 70
    // The fall starts at the rim of the region behind and ends 42 above the middle, just inside
    // the lake's far shore. With y -1022 and a top of -1200 it is 136 high and ends at -1064.
    const top = spot.rimBehind(x)
    return { flat: flat + waterfall(x, top, 84, spot.y - 42 - top), standing }
  },
  // Takes only the flat part of the water, without its boat. Odd clumps stand at least 26 above
  // the middle and even ones at least 14 below it, which leaves open water between the two bands.
  marsh: spot => ({
    flat: water(spot, '#8fd3c8').flat,
    standing: reedsAt(
      spot,
      Array.from({ length: 22 }, (_, i): Pt => [-70 + i * 13, i % 2 ? -26 - (i % 5) * 4 : 14 + (i % 4) * 7]),
    ),
  }),
  beach: spot => ({
    flat: lake(shore(spot, true), `sea${spot.y}`, { water: '#79cfdc', rim: SANDY_RIM }),
    standing: [
      boat(spot.x + spot.out * 30, spot.y + 4, 0.8, '#e58a5a'),
      boat(spot.x + spot.out * 130, spot.y - 22, 0.6),
    ],
  }),
  fields: spot => ({
    ...fields(spot, 'wheat greens wheat, rape wheat greens'),
    standing: built(spot, '稻草垛 -112 4 50'),
  }),
  salt: spot => fields(spot, 'salt salt salt, salt salt salt'),
  flowers: spot => fields(spot, 'peonies lavender peonies, lavender peonies rape'),
  rice: spot => slope(spot, ['rice', 'rice', 'greens', 'rice']),
  tea: spot => slope(spot, ['tea', 'tea', 'tea', 'tea']),
  mills: spot => ({
    ...fields(spot, 'wheat rape wheat, rape wheat rape'),
    standing: built(spot, '风车 -100 -2 74, 风车 128 -30 64'),
  }),
  herd: spot => ({
    standing: [
      ...wood(spot, { at: [spot.x + spot.out * 90, spot.y - 20], reach: [90, 10], count: 5 }),
      ...beasts(spot, 'niu -60 10 0.6, niu 4 24 0.56, niu 70 8 0.5'),
      ...built(spot, '稻草垛 118 20 54'),
    ],
  }),
} satisfies Record<string, (spot: Spot) => Scene>
