/** Cows and calves of the pen. They are drawn in the ox's units: 100 wide, feet on (0, 0), looking to the lower right. */

import { DARK, fur } from '../animals/animal.ts'
import { CATTLE_FACE, muzzle } from '../animals/cattle.ts'
import { at, circle, dim, ellipse, fade, flip, g, line, lit, path, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { outlined } from '../people/shade.ts'
import { type Living, type Pose, scaled } from './living.ts'

interface Breed {
  coat: string
  spots?: string
  ears: string
  isCalf?: boolean
}
/** White with brown spots. */
export const PIED: Breed = { coat: '#fff3de', spots: '#8d5f4c', ears: '#8d5f4c' }
/** Honey-coloured. */
export const FAWN: Breed = { coat: '#e2a869', ears: '#c98a52' }
export const CALF: Breed = { coat: '#fff3de', spots: '#c98252', ears: '#c98252', isCalf: true }

const MUZZLE = '#ffc9b4'
const HOOF = '#6b4f55'

const TRUNK = [
  'M-44 -38C-46 -58 -28 -60 -10 -58C2 -63 20 -64 28 -54C36 -42 34 -26 22 -19',
  'C6 -12 -26 -13 -37 -19C-42 -23 -44 -30 -44 -38Z',
].join('')
const SPOTS = 'M-50 -62H-26C-16 -52 -22 -40 -32 -38S-48 -30 -50 -34ZM-6 -64C-8 -50 2 -44 12 -48S20 -58 18 -68'

const trunk = ({ coat, spots }: Breed) =>
  outlined(
    path(TRUNK, fur(coat)) +
      (spots ? within(TRUNK, path(SPOTS, fur(spots))) : '') +
      path('M-30 -19C-10 -11 8 -12 20 -19C8 -24 -18 -25 -30 -19Z', lit(coat, 0.4), { opacity: 0.7 }),
    2,
  )

/** Without a contour above, where it grows out of the trunk. */
function leg(x: number, y: number, colour: string) {
  const shank = 'M-8 -20A8 8 0 0 1 8 -20L6 -1Q0 2 -6 -1Z'
  const hoof = 'M-6.2 -6H6.2L7 -.6Q0 2.6 -7 -.6Z'
  return at(x, y, outlined(path(shank, fade(dim(colour, 0.1), colour)) + path(hoof, HOOF), 2, { from: -17 }))
}
/** A leg tucked in under the trunk. */
function folded(x: number, y: number, colour: string) {
  const knee = 'M-15 -3C-12 -15 8 -15 13 -5L10 1H-12Z'
  return at(x, y, outlined(path(knee, colour) + path('M-17 -4Q-10 -7 -7 -1L-9 2H-17Z', HOOF), 2))
}

const tail = ({ coat, ears }: Breed, swing: number) =>
  outlined(
    line(`M-41 -50Q${-54 - swing} -46 ${-50 - swing} -26`, dim(coat, 0.14), 4) +
      at(-swing, 0, path('M-53 -30Q-58 -15 -49 -12Q-44 -18 -47 -30Z', dim(ears, 0.2))),
    2,
  )
const udder = outlined(path('M-22 -20H-2Q0 -8 -8 -8L-9 -4L-12 -8L-16 -4L-17 -8Q-24 -10 -22 -20Z', MUZZLE), 2)

const HORNS = 'M24 -64C15 -66 13 -76 19 -81C19 -75 23 -72 30 -71ZM49 -66C58 -68 60 -77 54 -82C54 -76 50 -73 44 -71Z'
const EARS = 'M21 -60C9 -66 1 -59 3 -52C10 -48 18 -49 23 -53ZM53 -60C65 -66 73 -59 71 -52C64 -48 56 -49 51 -53Z'
const BLAZE = 'M14 -78H35C36 -60 32 -46 20 -42ZM60 -78H44C44 -62 48 -50 58 -46Z'
/** Where it stands when the cow looks at us: the neck's joint lies at (24, -50). */
function head({ coat, spots, ears, isCalf }: Breed, isAsleep = false) {
  const eye = (x: number) =>
    isAsleep
      ? line(`M${x - 4} -51q4 4 8 0`, DARK, 2.4)
      : ellipse(x, -51, 3.4, 4.5, DARK) + circle(x - 1, -53, 1.4, C.white)
  const forelock = path('M30 -71Q32 -61 37 -63Q41 -59 45 -71Q38 -77 30 -71Z', lit(spots ?? coat, 0.35))
  const earTag = path('M62 -56h7v8h-7Z', C.gold)
  return outlined(
    g([
      isCalf ? '' : path(HORNS, '#f3e3c2'),
      path(EARS, fur(ears)),
      path(CATTLE_FACE, fur(coat)),
      spots ? within(CATTLE_FACE, path(BLAZE, fur(spots))) : '',
      muzzle(MUZZLE),
      eye(28),
      eye(47),
      forelock,
      earTag,
    ]),
    2,
  )
}

const shadow = (reach: number) => ellipse(8, 1, reach, 12, C.shadow, { opacity: 0.26 })

function lying(breed: Breed): Living {
  const body = tail(breed, -6) + trunk(breed) + folded(-20, -13, breed.coat) + folded(20, -12, breed.coat)
  return {
    rests: shadow(50) + at(0, 13, body),
    moves: at(-24, 49, head(breed, true)),
    joint: [24, -32],
    degrees: 2,
    seconds: 4,
  }
}

function standing(breed: Breed, swing: number) {
  const far = dim(breed.coat, 0.26)
  return g([
    shadow(44),
    tail(breed, swing),
    leg(-22, -5, far),
    leg(22, -2, far),
    breed.isCalf ? '' : udder,
    trunk(breed),
    leg(-31, 0, breed.coat),
    leg(13, 4, breed.coat),
  ])
}
const looking = (breed: Breed): Living => ({
  rests: standing(breed, 5),
  moves: at(30, 42, flip(head(breed))),
  joint: [24, -50],
  degrees: 4,
  seconds: 3,
})
function grazing(breed: Breed): Living {
  const grass = line('M34 -23L24 -14M38 -22L37 -10M43 -23L52 -15', C.leaf, 3.4)
  return {
    rests: standing(breed, 0),
    moves: g(grass + head(breed), { transform: 'rotate(24) translate(-24 46)' }),
    joint: [24, -28],
    degrees: 5,
    seconds: 2,
  }
}

const POSES: Record<Pose, (breed: Breed) => Living> = { looks: looking, grazes: grazing, lies: lying }
/** One cow with a head that moves; (0, 0) lies between its feet. */
export const cow = (breed: Breed, pose: Pose, scale: number) => scaled(scale, POSES[pose](breed))
