/** Contact sheets of the people: everybody large, small and from behind; the cards; the album's stamps. */
import { at, doc, slim } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { characterCard } from './cards/card.ts'
import { STAMPS, stamp } from './cards/stamps.ts'
import { CHARACTERS, GUESTS, NEIGHBOURS, PEDLARS, type Person, SITTING } from './everybody.ts'
import { person } from './figure.ts'

const ON_MAP = 0.38

const large = (one: Person, i: number) => {
  const x = 90 + (i % 11) * 148
  const y = 230 + Math.floor(i / 11) * 250
  return at(x, y, person(one.look)) + text(`${one.name} ${one.slug}`, x, y + 26, 17, '#3f5a2c', { anchor: 'middle' })
}
const small = (list: Person[], top: number, view: 'front' | 'back') =>
  list.map(({ look }, i) => at(40 + (i % 26) * 63, top + Math.floor(i / 26) * 92, person(look, view), ON_MAP)).join('')

export async function peopleSheet(file = 'sheet-people.png') {
  const locals = [...CHARACTERS, ...NEIGHBOURS]
  const body = [...locals, ...SITTING].map(large).join('')
  const rows =
    small([...locals, ...SITTING], 1110, 'front') + small(locals, 1300, 'back') + small(PEDLARS, 1490, 'back')
  await slim(file, doc(0, 0, 1660, 1510, body + rows, C.grass))
}

export async function cardSheet(file = 'sheet-cards.png') {
  const cards = [...CHARACTERS, ...GUESTS].map(({ slug }, i) =>
    at(20 + (i % 7) * 318, 36 + Math.floor(i / 7) * 452, characterCard(slug, i + 1)),
  )
  await slim(file, doc(0, 0, 2250, 1850, cards.join(''), C.grass), 0.75)
}

export async function stampSheet(file = 'sheet-stamps.png') {
  const stamps = Array.from({ length: STAMPS }, (_, i) =>
    at(20 + (i % 4) * 470, 20 + Math.floor(i / 4) * 370, stamp(i + 1)),
  )
  await slim(file, doc(0, 0, 1890, 1120, stamps.join(''), C.woodLit), 0.75)
}
