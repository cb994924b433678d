/** Icons that the screens show by themselves, as icon-<name>. What depends on the player is loaded by path. */
import { good, icon, raw } from '../icons/index.ts'
import { circle, fade, g, line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const SIZE = 64
const drawing = (svg: () => string): Drawing => ({ svg, size: [SIZE, SIZE], bleed: [3, 3, 3, 3] })

/** From the kit, by the names that they have there. */
const KIT = [
  'coin voucher worker smallcrate',
  'bag build recruiting talents friends tasks timedtasks chat workshop storehouse train truck teabooth',
  'signin achievements honour harvest shop timedgift firstgift limitedgift monthcard piggybank',
].flatMap(names => names.split(' '))

const emoji = (name: string) => () => icon(SIZE / 2, SIZE / 2, SIZE, raw(name, 0, 0, 112))

/** A house on its plot, about to be put elsewhere. */
const layout = () => {
  const plot =
    path('M-60 22L0 -10L60 22L0 54Z', C.grass) + line('M-42 22L0 0L42 22L0 44Z', C.white, 4, { strokeDasharray: '9 8' })
  return icon(SIZE / 2, SIZE / 2, SIZE, g(plot + raw('house', 0, -10, 84)))
}

const done = () =>
  circle(32, 32, 32, C.white) + circle(32, 32, 27, fade('#8fd04e', '#5fae3a')) + line('M19 33L29 43L46 23', C.white, 8)

export const ICONS: Drawings = {
  ...Object.fromEntries(
    KIT.map((name): [string, Drawing] => [`icon-${name}`, drawing(() => good(name, SIZE / 2, SIZE / 2, SIZE))]),
  ),
  'icon-layout': drawing(layout),
  'icon-gift': drawing(emoji('wrapped-gift')),
  'icon-camera': drawing(emoji('camera')),
  'icon-hourglass': drawing(emoji('hourglass-not-done')),
  'icon-house': drawing(emoji('house')),
  'icon-done': drawing(done),
  'icon-shine': drawing(emoji('glowing-star')),
  'icon-love': drawing(emoji('red-heart')),
}
