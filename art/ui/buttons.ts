/** Buttons and tabs, without their words. */
import { circle, down, fade, mix, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'

interface Tones {
  top: string
  bottom: string
  lip: string
}
/** Green = go, straw = other, blue = advertisement only, red = destroys. */
const TONES = {
  primary: { top: '#a5dd5c', bottom: '#6fbb3d', lip: '#4a8c33' },
  secondary: { top: '#ffe6a6', bottom: '#f8c566', lip: '#cf8d3e' },
  ad: { top: '#a6c4ff', bottom: '#7590f0', lip: '#5264c4' },
  danger: { top: '#ff9a72', bottom: '#e5503f', lip: '#b0343a' },
  off: { top: '#e9dfd0', bottom: '#d5c7b6', lip: '#b5a597' },
} satisfies Record<string, Tones>
export type Btn = keyof typeof TONES
export const BUTTONS = Object.keys(TONES) as Btn[]

/** Height 84 (large), 68 (medium) or 56 (small). */
export function button(x: number, y: number, w: number, h: number, kind: Btn = 'primary') {
  const { top, bottom, lip } = TONES[kind]
  const radius = Math.min(26, h / 2.6)
  return (
    rect(x, y, w, h, C.ink, radius) +
    rect(x + 3, y + 3, w - 6, h - 6, lip, radius - 3) +
    rect(x + 3, y + 3, w - 6, h - 13, down(top, mix(top, bottom, 0.7), bottom, 0.55), radius - 3) +
    rect(x + 11, y + 6, w - 22, (h - 14) * 0.3, '#fff', 9, { opacity: kind === 'off' ? 0.2 : 0.32 })
  )
}

/** One tab, 64 high when chosen, 56 when not; its foot is open so that it grows out of the card below. */
export function tab(x: number, y: number, w: number, on: boolean) {
  const bottom = y + (on ? 64 : 56)
  const right = x + w
  const outline = (inset: number) =>
    [
      `M${x + inset} ${bottom}V${y + 20}Q${x + inset} ${y + inset} ${x + 20} ${y + inset}`,
      `H${right - 20}Q${right - inset} ${y + inset} ${right - inset} ${y + 20}V${bottom}Z`,
    ].join('')
  const light = on ? '#ffedc9' : fade('#e2b076', '#cf9459')
  const mark = on ? rect(x + 24, bottom - 9, w - 48, 5, C.terra, 3) : ''
  return path(outline(0), '#a9683f') + path(outline(3), light) + mark
}

/** Round button of the main screen: a wooden ring with paper in the middle. */
export const round = (cx: number, cy: number, r: number) =>
  circle(cx, cy + 5, r, C.shadow, { opacity: 0.3 }) +
  circle(cx, cy, r, C.ink) +
  circle(cx, cy, r - 3, fade('#e5b176', '#b57448')) +
  circle(cx, cy + 1, r - 9, '#8d5638') +
  circle(cx, cy + 2, r - 10.5, fade('#fffaf0', '#ffe9bd'))
