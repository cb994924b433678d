/** A character card: place, portrait, frame, name. 300 x 420 at scale 1. */
import { at, clip, dim, g, n, path } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { bodyOf } from '../body.ts'
import { personBySlug, portrait } from '../portraits.ts'
import { rays, WINDOW } from './backdrop.ts'
import { FOREGROUNDS } from './foregrounds.ts'
import { board, CARD, ornaments, plate, RARITY, type Rarity } from './frame.ts'
import { place } from './places.ts'
import { SCENES } from './scenes.ts'

const LEFT = 14
const TOP = 14
const { width, height } = WINDOW
const arch = `M0 ${height}V22Q0 0 22 0H${width - 22}Q${width} 0 ${width} 22V${height}Z`
const GOOD = ['hu', 'niu', 'mi', 'zhang', 'qian', 'miao', 'tao', 'xiaoman', 'afu']
export const rarityOf = (slug: string): Rarity => (SCENES[slug] ? 'legendary' : GOOD.includes(slug) ? 'good' : 'rare')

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
  const light = { good: '', rare: rays('#fffbe0', 0.16), legendary: rays('#fffbe0', 0.1) }[rarityOf(slug)]
  const layers = scene
    ? [scene.behind(), light, sitter(slug), scene.before()]
    : [place(slug), light, sitter(slug), FOREGROUNDS[slug]?.() ?? '']
  return g(layers, { clipPath: clip(arch) })
}

export function characterCard(slug: string, level?: number) {
  const { name, trade } = personBySlug(slug)
  const rarity = rarityOf(slug)
  const middle = CARD.width / 2
  const edge = path(arch, 'none', { stroke: dim(RARITY[rarity].color, 0.5), strokeWidth: 4 })
  const title = text(name, middle, 361, 36, C.ink, { face: 'title', anchor: 'middle' })
  const subtitle = text(trade, middle, 385, 18, '#9a6a4f', { anchor: 'middle' })
  const badge = { face: 'heavy', anchor: 'end', stroke: C.ink, sw: 7 } as const
  return [
    board(rarity),
    at(LEFT, TOP, cardPicture(slug) + edge),
    ornaments(rarity),
    plate(rarity, title + subtitle),
    level ? text(`${level} 级`, CARD.width - 22, 316, 24, C.white, badge) : '',
  ].join('')
}
