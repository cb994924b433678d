/** The pictures to bake for nine-slicing. */
import { blur, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { BUTTONS, button, tab } from './buttons.ts'
import { bubbleBody, fill, pill, toastBody, track } from './marks.ts'
import { card, inset, panel } from './surfaces.ts'

type Cuts = [left: number, top: number, right: number, bottom: number]
/** Cuts of 0 = do not stretch that way. */
type Piece = [width: number, height: number, cuts: Cuts, svg: string]

const shadow = rect(18, 18, 84, 84, C.shadow, 34, { opacity: 0.3, filter: blur(5) })
const buttons = BUTTONS.map((kind): [string, Piece] => [
  `button-${kind}`,
  [76, 84, [34, 0, 34, 0], button(0, 0, 76, 84, '', kind, { bare: true })],
])

export const PIECES: Record<string, Piece> = {
  panel: [100, 110, [42, 40, 42, 46], panel(0, 0, 100, 110, false)],
  'panel-shadow': [120, 120, [54, 54, 54, 54], shadow],
  card: [60, 63, [24, 24, 24, 26], card(0, 0, 60, 60)],
  inset: [52, 52, [22, 22, 22, 22], inset(0, 0, 52, 52)],
  ...Object.fromEntries(buttons),
  'tab-on': [72, 64, [30, 0, 30, 0], tab(0, 0, 72, true)],
  'tab-off': [72, 56, [30, 0, 30, 0], tab(0, 0, 72, false)],
  track: [44, 34, [18, 0, 18, 0], track(0, 0, 44)],
  fill: [32, 24, [14, 0, 14, 0], fill(0, 0, 32)],
  pill: [60, 48, [26, 0, 26, 0], pill(0, 0, 60)],
  bubble: [72, 77, [30, 30, 30, 35], bubbleBody(0, 0, 72, 72)],
  toast: [96, 64, [40, 0, 40, 0], toastBody(0, 0, 96)],
}
