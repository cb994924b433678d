/** People as windows show them, and the stamps of the album. */
import { tables } from '../../tables/tables.ts'
import type { Job } from '../baking/Job.ts'
import type { Field } from '../baking/Picture.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { at } from '../kit/index.ts'
import { WINDOW } from '../people/cards/backdrop.ts'
import { cardPicture } from '../people/cards/card.ts'
import { poolPicture } from '../people/cards/pools.ts'
import { clothPlate, largeFrame, resultSky } from '../people/cards/posters.ts'
import { PICTURE_KINDS, pictureOf } from '../people/pictures.ts'
import { STAMPS, stamp } from '../people/stamps/stamp.ts'
import { displaySkeleton } from '../skeletons/displaySkeleton.ts'
import { sheetJobs } from '../sprites/sheetJobs.ts'

const SCALE = 1.5
const STAMP: Field = [0, 0, 450, 350]
const SMALL_STAMP = 0.4

/** Pedlars share the pictures of the villagers that they are. */
const villagers = Object.values(tables.People).filter(({ spine }) => !spine.startsWith('pedlar-'))

const portraits = villagers.flatMap(row =>
  PICTURE_KINDS.filter(kind => row[kind]).map(kind =>
    pictureJob(`texture/pedlar/${row[kind]}`, SCALE, () => {
      const { width, height, drawing } = pictureOf(row.spine, kind, row[kind].endsWith('_quiet'))
      return { svg: drawing, field: [0, 0, width, height] }
    }),
  ),
)

const moving = villagers.flatMap(({ spine, display }) =>
  display
    ? {
        atlas: `atlas/display/${display.res}`,
        path: `spine/display/${display.res}/spine`,
        skeleton: () => displaySkeleton(spine),
      }
    : [],
)

const stamps = Array.from({ length: STAMPS }, (_, i) => i + 1).flatMap(set => [
  pictureJob(`texture/stamp/big_${set}`, SCALE, () => ({ svg: stamp(set), field: STAMP })),
  pictureJob(`texture/stamp/small_${set}`, SCALE, () => ({
    svg: at(0, 0, stamp(set), SMALL_STAMP),
    field: [0, 0, STAMP[2] * SMALL_STAMP, STAMP[3] * SMALL_STAMP],
  })),
])

/** The painted scene of each card, for a large card and for one in a list. */
const scenes = Object.values(tables.Card).flatMap(({ id, people }) =>
  [
    { file: `big_${id}`, size: 2, scale: 1.2 },
    { file: `small_${id}`, size: 0.5, scale: SCALE },
  ].map(({ file, size, scale }) =>
    pictureJob(`texture/card/${file}`, scale, () => ({
      svg: at(0, 0, cardPicture(tables.People[people].spine), size),
      field: [0, 0, WINDOW.width * size, WINDOW.height * size],
    })),
  ),
)

const QUALITIES = { 3: 'good', 4: 'rare', 5: 'legendary' } as const
const drawing = [
  ...[2, 3, 4, 5].map(pool => pictureJob(`texture/card/pool_${pool}`, 1.1, () => poolPicture(pool))),
  ...Object.entries(QUALITIES).flatMap(([quality, rarity]) => [
    pictureJob(`texture/card/frame_${quality}`, 1.2, () => largeFrame(rarity)),
    pictureJob(`texture/card/cloth_${quality}`, 1, () => clothPlate(rarity)),
    pictureJob(`texture/card/sky_${quality}`, 0.5, () => resultSky(rarity)),
  ]),
]

export const jobs: Job[] = [...portraits, ...sheetJobs(moving), ...stamps, ...scenes, ...drawing]
