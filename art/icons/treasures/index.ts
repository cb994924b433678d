/**
 * Old things with a story: the forty of the cabinet. Each shows what the table says of it, since players see it large.
 * What nobody has found yet is a shadow.
 */

import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { silhouette } from '../bodies/shade.ts'
import type { Icon, Icons } from '../icon.ts'
import { CLOTH_AND_GLASS } from './cloth-and-glass.ts'
import { METAL } from './metal.ts'
import { PAPER } from './paper.ts'
import { WOOD } from './wood.ts'

export const TREASURES: Icons = { ...METAL, ...PAPER, ...WOOD, ...CLOTH_AND_GLASS }

/** In the order of the shelves. */
export const CABINET = `
  oldkey tinfrog enamelmug slingshot comicbook trainticket oillamp sewingtin marbles oldphoto
  bead whistle radio tigershoes grainticket inkbottle dragonfly mould tinbox windchime
  strawhat harmonica certificate postmark spectacles clayseal shipticket patchbag gong pocketwatch
  burrpuzzle prescription shuttle homeseal oldcalendar tintrain seedjar operarobe newphoto newkey`
  .trim()
  .split(/\s+/)

const riddle = (drawing: string) =>
  silhouette(drawing) + text('?', 0, 26, 74, C.paper, { face: 'heavy', anchor: 'middle', stroke: '#a98668', sw: 8 })

const unfound = (slug: string): [string, Icon] => {
  const [, draw] = TREASURES[slug]
  return [`unfound-${slug}`, ['？', () => riddle(draw())]]
}
export const UNFOUND: Icons = Object.fromEntries(CABINET.map(unfound))
