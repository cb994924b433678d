/** Pictures that the game loads by path, one file each. */
import { GROUPS, good } from '../icons/index.ts'
import { CHARACTERS, cardPicture, GUESTS } from '../people/index.ts'
import type { Drawing, Drawings } from './drawing.ts'

const icon = (slug: string, size: number): Drawing => ({
  svg: good(slug, size / 2, size / 2, size),
  size: [size, size],
})
const group = (folder: string, slugs: string[], size = 128): Drawings =>
  Object.fromEntries(slugs.map(slug => [`${folder}/${slug}`, icon(slug, size)]))

/** Portraits without frame and name; these are live. */
const portraits: Drawings = Object.fromEntries(
  [...CHARACTERS, ...GUESTS].map(({ slug }): [string, Drawing] => [
    `card/${slug}`,
    { svg: cardPicture(slug), size: [272, 308] },
  ]),
)

export const FILES: Drawings = {
  ...group('item', Object.keys({ ...GROUPS.goods, ...GROUPS.items })),
  ...group('skill', Object.keys(GROUPS.skills)),
  ...group('head', Object.keys(GROUPS.heads)),
  ...group('truck', Object.keys({ ...GROUPS.places, ...GROUPS.trucks }), 200),
  ...portraits,
}
