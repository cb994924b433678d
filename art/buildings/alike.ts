/**
 * Which buildings could be mistaken for each other, and which levels look too much like the one before?
 * Prints the closest pairs at a sixth of their size: `tsx src/buildings/alike.ts`.
 */
import sharp from 'sharp'
import { doc, png } from '../kit/index.ts'
import { C } from '../palette.ts'
import { whole } from './art.ts'
import { FIELDS, HOUSES, PUBLIC, WORKSHOPS } from './index.ts'

const SIZE = 0.15
/** Below this, two pictures need something that tells them apart. */
const CLOSE = { kinds: 45, levels: 16 }

interface Look {
  slug: string
  level: number
  pixels: Buffer
}
const channels = [1, 3, 5].map(i => Number.parseInt(C.grass.slice(i, i + 2), 16))
const distance = (a: ArrayLike<number>, b: ArrayLike<number>, i = 0, j = i) =>
  Math.abs(a[i] - b[j]) + Math.abs(a[i + 1] - b[j + 1]) + Math.abs(a[i + 2] - b[j + 2])

/** Mean difference where at least one of the two covers the grass. */
function difference({ pixels: a }: Look, { pixels: b }: Look) {
  let [sum, covered] = [0, 0]
  for (let i = 0; i < a.length; i += 3) {
    if (distance(a, channels, i, 0) < 24 && distance(b, channels, i, 0) < 24) continue
    sum += distance(a, b, i)
    covered += 1
  }
  return sum / covered
}

const looks: Look[] = []
for (const [slug, { levels, draw }] of Object.entries({ ...HOUSES, ...WORKSHOPS, ...FIELDS, ...PUBLIC })) {
  for (let level = 1; level <= levels; level++) {
    const picture = png(doc(-320, -420, 640, 440, whole(draw(level)), C.grass), SIZE)
    looks.push({ slug, level, pixels: await sharp(picture).removeAlpha().raw().toBuffer() })
  }
}

const pairs = looks.flatMap((one, i) =>
  looks.slice(i + 1).map(other => ({ one, other, apart: difference(one, other) })),
)
pairs.sort((a, b) => a.apart - b.apart)
const show = (title: string, list: typeof pairs, close: number) => {
  console.log(title)
  for (const { one, other, apart } of list.slice(0, 12)) {
    console.log(
      `  ${apart < close ? '!' : ' '} ${apart.toFixed(0).padStart(3)}  ${one.slug} ${one.level} / ${other.slug} ${other.level}`,
    )
  }
}
show(
  'kinds',
  pairs.filter(({ one, other }) => one.slug !== other.slug),
  CLOSE.kinds,
)
show(
  'levels',
  pairs.filter(({ one, other }) => one.slug === other.slug && other.level === one.level + 1),
  CLOSE.levels,
)
