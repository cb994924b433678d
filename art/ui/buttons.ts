/** Buttons and tabs. */

import { icon, raw } from '../icons/emoji.ts'
import { circle, down, fade, mix, n, path, rect } from '../kit/index.ts'
import { text, textWidth } from '../kit/text.ts'
import { C } from '../palette.ts'
import { badge } from './marks.ts'
import { bright, INK, paperLight } from './measures.ts'

interface Tones {
  top: string
  bottom: string
  lip: string
  edge: string
  ink: string
}
/** Green = go, straw = other, blue = advertisement only, red = destroys. */
const TONES = {
  primary: { top: '#a5dd5c', bottom: '#6fbb3d', lip: '#4a8c33', edge: '#3c6f2c', ink: C.white },
  secondary: { top: '#ffe6a6', bottom: '#f8c566', lip: '#cf8d3e', edge: '#a9632f', ink: '#7b432c' },
  ad: { top: '#a6c4ff', bottom: '#7590f0', lip: '#5264c4', edge: '#3f4a9c', ink: C.white },
  danger: { top: '#ff9a72', bottom: '#e5503f', lip: '#b0343a', edge: '#8f2c34', ink: C.white },
  off: { top: '#e9dfd0', bottom: '#d5c7b6', lip: '#b5a597', edge: '#94857c', ink: '#8a7a72' },
} satisfies Record<string, Tones>
export type Btn = keyof typeof TONES
export const BUTTONS = Object.keys(TONES) as Btn[]

interface ButtonOpt {
  pressed?: boolean
  ico?: string
  size?: number
  /** Without label. */
  bare?: boolean
}
const letterSize = (height: number) => (height >= 80 ? 34 : height >= 64 ? 28 : 24)

/** The sign of an advertisement: a small screen with a triangle. */
function playSign(x: number, y: number, size: number, colour: string) {
  const [left, right, half] = [n(x - size * 0.16), n(x + size * 0.28), size * 0.24]
  return (
    rect(x - size * 0.62, y - size * 0.46, size * 1.2, size * 0.92, C.white, 6) +
    path(`M${left} ${n(y - half)}L${right} ${n(y)}L${left} ${n(y + half)}Z`, colour)
  )
}

/** Height 84 (large), 68 (medium) or 56 (small). Pressed: 5 px down, lip gone. */
export function button(
  x: number,
  y: number,
  w: number,
  h: number,
  label: string,
  kind: Btn = 'primary',
  o: ButtonOpt = {},
) {
  const { top, bottom, lip, edge, ink } = TONES[kind]
  const radius = Math.min(26, h / 2.6)
  const sunk = o.pressed ? 5 : 0
  const lipHeight = o.pressed ? 2 : 7
  const light = down(top, mix(top, bottom, 0.7), bottom, 0.55)
  const body =
    rect(x, y + sunk, w, h - sunk, INK, radius) +
    rect(x + 3, y + sunk + 3, w - 6, h - 6 - sunk, lip, radius - 3) +
    rect(x + 3, y + sunk + 3, w - 6, h - 6 - sunk - lipHeight, light, radius - 3) +
    rect(x + 11, y + sunk + 6, w - 22, (h - 14) * 0.3, '#fff', 9, { opacity: kind === 'off' ? 0.2 : 0.32 })
  if (o.bare) return body
  const size = o.size ?? letterSize(h)
  const middle = y + sunk + (h - 7) / 2
  const signX = x + w / 2 - textWidth(label, size, 'heavy') / 2 - 5
  const sign = kind === 'ad' ? playSign(signX, middle, size, lip) : o.ico ? raw(o.ico, signX, middle, size * 1.2) : ''
  const shift = sign ? (size * 1.25) / 2 : 0
  const letters = { ...bright(edge), stroke: ink === C.white ? edge : undefined }
  return body + sign + text(label, x + w / 2 + shift, middle + size * 0.36, size, ink, letters)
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

export function tabs(x: number, y: number, w: number, names: string[], chosen: number) {
  const step = w / names.length
  const draw = (name: string, i: number) => {
    const on = i === chosen
    const left = x + i * step + 3
    const top = y + (on ? 0 : 8)
    const letters = { ...bright('#8d5638', 4), stroke: on ? undefined : '#8d5638' }
    const label = text(name, left + (step - 6) / 2, top + (on ? 41 : 37), 27, on ? '#7b432c' : '#fff3d6', letters)
    return tab(left, top, step - 6, on) + label
  }
  return names.map(draw).join('')
}

interface RoundOpt {
  badge?: string | true
  c?: string
  body?: string
}
/** Round button of the main screen, with its name under it. s = diameter. */
export function round(cx: number, cy: number, s: number, ico: string | null, label: string, o: RoundOpt = {}) {
  const r = s / 2
  return (
    circle(cx, cy + 5, r, C.shadow, { opacity: 0.3 }) +
    circle(cx, cy, r, INK) +
    circle(cx, cy, r - 3, fade('#e5b176', '#b57448')) +
    circle(cx, cy + 1, r - 9, '#8d5638') +
    circle(cx, cy + 2, r - 10.5, paperLight(o.c ?? '#ffe9bd')) +
    (ico ? icon(cx, cy - 1, s * 0.66, raw(ico, 0, 0, 116)) : '') +
    (o.body ?? '') +
    (label ? text(label, cx, cy + r + 12, 24, C.white, bright(INK, 7)) : '') +
    (o.badge ? badge(cx + r * 0.72, cy - r * 0.74, o.badge === true ? '' : o.badge) : '')
  )
}
