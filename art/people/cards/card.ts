/** The picture on a character card: a person in their place. */
import { g, n, within } from '../../kit/index.ts'
import { bodyOf } from '../body.ts'
import { personBySlug, portrait } from '../portraits.ts'
import { WINDOW } from './backdrop.ts'
import { FOREGROUNDS } from './foregrounds.ts'
import { place } from './places.ts'
import { SCENES } from './scenes.ts'

const { width, height } = WINDOW
const arch = `M0 ${height}V22Q0 0 22 0H${width - 22}Q${width} 0 ${width} 22V${height}Z`

/** The person from the hips up; legends are smaller, so that one sees more of their scene. */
function sitter(slug: string) {
  const { size } = bodyOf(personBySlug(slug).look)
  const { x, y, scale } = SCENES[slug]?.stand ?? { x: 134, y: 4, scale: 1.72 }
  const grown = scale / size ** 0.8
  return g(portrait(slug), { transform: `translate(${x} ${n(height + 44 * grown * size + y)}) scale(${n(grown)})` })
}

/** The window's picture alone, 272 x 308, without frame and name. */
export function cardPicture(slug: string) {
  const scene = SCENES[slug]
  const layers = scene
    ? [scene.behind(), sitter(slug), scene.before()]
    : [place(slug), sitter(slug), FOREGROUNDS[slug]?.() ?? '']
  return within(arch, layers)
}
