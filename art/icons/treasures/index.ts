/**
 * Old things with a story: the forty of the cabinet, and some that still wait for theirs.
 * What nobody has found yet is a shadow.
 */

import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { FURNITURE_ICONS } from '../../room/index.ts'
import { silhouette } from '../bodies/shade.ts'
import type { Icon, Icons } from '../icon.ts'
import { DRAWERS } from './drawers.ts'
import { KEEPSAKES } from './keepsakes.ts'
import { PLAYTHINGS } from './playthings.ts'

export const TREASURES: Icons = { ...PLAYTHINGS, ...KEEPSAKES, ...DRAWERS }

/** In the order of the shelves. */
export const CABINET = `
  oldkey tinfrog enamelmug slingshot comicbook trainticket lamp-1 sewingtin marbles oldphoto
  bead whistle radio-1 tigershoes grainticket inkbottle dragonfly mould tinbox windchime
  strawhat harmonica certificate postmark spectacles clayseal shipticket patchbag gong pocketwatch
  burrpuzzle prescription shuttle homeseal oldcalendar tintrain seedjar operarobe newphoto newkey`
  .trim()
  .split(/\s+/)

const riddle = (drawing: string) =>
  silhouette(drawing) + text('?', 0, 26, 74, C.paper, { face: 'heavy', anchor: 'middle', stroke: '#a98668', sw: 8 })

const unfound = (slug: string): [string, Icon] => {
  const [, draw] = TREASURES[slug] ?? FURNITURE_ICONS[slug]
  return [`unfound-${slug}`, ['？', () => riddle(draw())]]
}
export const UNFOUND: Icons = Object.fromEntries(CABINET.map(unfound))
