/** Buttons on which somebody of the village is seen. */
import { at, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { bust, medallion } from '../../people/bust.ts'
import { personBySlug } from '../../people/index.ts'
import { HAIR, type Look } from '../../people/look.ts'
import { star } from '../bodies/marks.ts'
import { solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'
import { MONEY } from '../items/money.ts'
import { parcel } from './presents.ts'

/**
 * The worker moves left and shrinks slightly to leave the lower right corner to the star, which is
 * painted over him.
 */
const talents = () => at(-8, -2, solid(MONEY.worker[1]()), 0.96) + solid(star(36, 34, 29))

/**
 * Age and expression are left out here, because friends sets them for both.
 */
const GIRL: Look = { hair: 'pigtails', hairColor: HAIR.black, ribbon: C.red, top: 'floral', topColor: C.terra }
const BOY: Look = { hair: 'swept', hairColor: HAIR.chestnut, top: 'shirt', topColor: C.slate }
/** Two who have much to tell each other. */
const friends = () => {
  // The outline cuts the bust off in a soft curve, from y = 30 at the sides to 46 in the middle.
  const laughing = (look: Look) =>
    within('M-70 -90H70V30Q0 62 -70 30Z', bust({ ...look, age: 'young', expression: 'laugh' }, 100, 0.9))
  // The girl is painted first, so the boy stands in front where they overlap.
  return at(32, 8, laughing(GIRL), 1.2) + at(-28, -8, laughing(BOY))
}

/** A present from somebody of the village. */
const from = (slug: string, colour: string) => () =>
  medallion(personBySlug(slug).look, colour) + at(36, 34, parcel(), 0.52)

/**
 * from already returns the draw function, so it is called here without an arrow; the person is
 * looked up when the icon is drawn.
 */
export const PEOPLE: Icons = {
  talents: ['人才', talents],
  friends: ['社交', friends],
  'gift-herbs': ['采药人的礼包', from('lu2', C.leaf)],
  'gift-home': ['爷爷的礼包', from('grandpa', C.sky)],
  'gift-hands': ['奶奶的礼包', from('grandma', C.pink)],
}
