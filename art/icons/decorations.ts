/** Decorations that one owns but has not placed yet: the map's own drawings, as small as an icon. */
import { whole } from '../buildings/art.ts'
import { DECORATIONS as ON_THE_MAP } from '../decorations/index.ts'
import { at } from '../kit/index.ts'
import type { Icon, Icons } from './icon.ts'

/** Sprites stand on (0, 0) and reach up some 300 px; this brings them around the middle, where icons are measured. */
const small = (sprite: string) => at(0, 60, sprite, 0.42)

/** Decorations are called by their names. */
export const DECORATIONS: Icons = Object.fromEntries(
  Object.entries(ON_THE_MAP).map(([name, draw]): [string, Icon] => [name, [name, () => small(whole(draw()))]]),
)
