/** Sheep and lambs of the pen: 100 units wide, feet on (0, 0), looking to the lower right. */
import { DARK, fur } from '../animals/animal.ts'
import {
  at,
  bumpy,
  circle,
  dim,
  ellipse,
  fade,
  flip,
  g,
  line,
  lit,
  n,
  path,
  rect,
  repeat,
  rng,
  turned,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { outlined } from '../people/shade.ts'
import { type Living, type Pose, scaled } from './living.ts'

interface Breed {
  wool: string
  face: string
  isHorned?: boolean
}
export const WHITE: Breed = { wool: '#fffaf0', face: '#f3c9a6' }
export const DARK_FACED: Breed = { wool: '#fff1d8', face: '#84605c' }
export const BROWN: Breed = { wool: '#d9b08a', face: '#9a6a54', isHorned: true }

/** Curls in the wool, as one path. */
function curls(rx: number, ry: number, seed: number) {
  const random = rng(seed)
  return repeat(9, i => {
    const [angle, reach] = [i * 2.4, Math.sqrt((i + 0.6) / 9) * 0.74]
    return `M${n(Math.cos(angle) * rx * reach - 4)} ${n(Math.sin(angle) * ry * reach)}q${random.int(3, 5)} 7 9 -1`
  })
}
function fleece(wool: string, isThick: boolean, seed: number) {
  const [rx, ry, bumps] = isThick ? [43, 27, 13] : [35, 21, 11]
  const light = path(bumpy(-rx * 0.2, -ry * 0.3, rx * 0.62, ry * 0.52, 9, rng(seed + 5)), lit(wool, 0.65), {
    opacity: 0.85,
  })
  return outlined(
    path(bumpy(0, 0, rx, ry, bumps, rng(seed)), fade(lit(wool, 0.3), dim(wool, 0.2), 0.3, 0.1, 0.7, 1)) +
      light +
      line(curls(rx, ry, seed), dim(wool, 0.3), 2.4, { opacity: 0.5 }),
    2,
  )
}

const EARS = 'M-11 -6C-22 -11 -28 -3 -25 3C-19 6 -13 4 -10 0ZM13 -6C24 -11 30 -3 27 3C21 6 15 4 12 0Z'
const HORN = path('M-11 -11C-26 -16 -30 4 -18 6C-12 6 -12 -1 -17 -1C-19 -5 -14 -6 -10 -4Z', '#ecd6ac')
/** (0, 0) is where it grows out of the fleece. */
function head({ wool, face, isHorned }: Breed, isAsleep = false) {
  const eye = (x: number) =>
    isAsleep ? line(`M${x - 3} 1q3 3.4 6 0`, DARK, 2.2) : circle(x, 0, 3.1, DARK) + circle(x - 0.9, -1.2, 1.2, C.white)
  return outlined(
    g([
      path(EARS, fur(dim(face, 0.1))),
      path('M-13 -6C-13 -20 15 -20 15 -6C15 4 12 18 1 18S-13 4 -13 -6Z', fur(face)),
      ellipse(1, 12, 7, 5, lit(face, 0.4)),
      line('M-1.6 10.4L1 12.6L3.6 10.4M1 12.6V15', C.ink, 1.8),
      eye(-6),
      eye(8),
      isHorned ? HORN + at(2, 0, flip(HORN)) : '',
      path(bumpy(1, -15, 14, 8, 7, rng(3)), fade(lit(wool, 0.5), dim(wool, 0.08))),
    ]),
    2,
  )
}

const leg = (x: number, y: number, colour: string) =>
  outlined(rect(x - 4, y - 24, 8, 24, colour, 3) + rect(x - 4, y - 5, 8, 6, '#6b4f55', 2), 1.8)
const legs = ({ face }: Breed) =>
  leg(-17, -4, dim(face, 0.25)) + leg(19, -4, dim(face, 0.25)) + leg(-23, 1, face) + leg(12, 2, face)

interface Sheep {
  breed: Breed
  pose: Pose
  /** Ready to be shorn. */
  isThick: boolean
  scale: number
  seed: number
}
/** One sheep with a head that moves. */
export function sheep({ breed, pose, isThick, scale, seed }: Sheep): Living {
  const [side, back] = isThick ? [36, -46] : [28, -40]
  const wool = fleece(breed.wool, isThick, seed)
  const shadow = ellipse(8, 0, side + 10, 11, C.shadow, { opacity: 0.26 })
  const standing = shadow + legs(breed) + at(0, back, wool)
  const grass = line('M-2 15L-10 24M2 16V26M5 15L13 23', C.leaf, 3.4)
  const poses: Record<Pose, Living> = {
    lies: {
      rests: shadow + at(0, back + 22, wool),
      moves: turned(6, head(breed, true)),
      joint: [side - 2, back + 13],
      degrees: 2,
      seconds: 4,
    },
    looks: {
      rests: standing,
      moves: turned(-7, flip(head(breed))),
      joint: [side - 14, back - 16],
      degrees: 6,
      seconds: 3,
    },
    grazes: {
      rests: standing,
      moves: turned(16, grass + head(breed)),
      joint: [side + 6, -24],
      degrees: 7,
      seconds: 2,
    },
  }
  return scaled(scale, poses[pose])
}
