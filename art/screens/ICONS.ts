/** Icons that the screens show by themselves, as icon-<name>. What depends on the player is loaded by path. */
import { good } from '../icons/index.ts'
import { circle, fade, line } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const SIZE = 64
const drawing = (svg: () => string): Drawing => ({ svg, size: [SIZE, SIZE], bleed: [3, 3, 3, 3] })
const fromKit = (slug: string) => drawing(() => good(slug, SIZE / 2, SIZE / 2, SIZE))

/** From the kit, by the names that they have there. */
const KIT = [
  'coin voucher worker smallcrate',
  'bag build recruiting talents friends tasks timedtasks chat workshop storehouse train truck teabooth',
  'house layout gift camera hourglass shine love',
  'signin achievements honour harvest shop timedgift firstgift limitedgift monthcard piggybank',
].flatMap(names => names.split(' '))

const done = () =>
  circle(32, 32, 32, C.white) + circle(32, 32, 27, fade('#8fd04e', '#5fae3a')) + line('M19 33L29 43L46 23', C.white, 8)

export const ICONS: Drawings = {
  ...Object.fromEntries(KIT.map(name => [`icon-${name}`, fromKit(name)])),
  'icon-done': drawing(done),
}
