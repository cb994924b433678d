/** Progress, counters, badges, speech bubbles and short messages. */

import { icon, raw } from '../icons/emoji.ts'
import { circle, dim, down, fade, line, lit, path, rect } from '../kit/index.ts'
import { text, textWidth } from '../kit/text.ts'
import { C } from '../palette.ts'
import { bright, INK } from './measures.ts'

export const track = (x: number, y: number, w: number, h = 34) =>
  rect(x, y, w, h, INK, h / 2) +
  rect(x + 3, y + 3, w - 6, h - 6, '#8a5f4c', h / 2 - 3) +
  rect(x + 3, y + 7, w - 6, h - 10, '#a87a5e', h / 2 - 5)

export const fill = (x: number, y: number, w: number, h = 24, colour = '#8fd04e') =>
  rect(x, y, w, h, down(lit(colour, 0.4), colour, dim(colour, 0.2), 0.6), h / 2) +
  rect(x + 7, y + 3, Math.max(0, w - 14), 4.5, '#fff', 2.2, { opacity: 0.5 })

/** "share" of the way, 0..1. */
export const progress = (x: number, y: number, w: number, share: number, label = '', colour = '#8fd04e', h = 34) =>
  track(x, y, w, h) +
  fill(x + 5, y + 5, Math.max(h - 10, (w - 10) * share), h - 10, colour) +
  (label ? text(label, x + w / 2, y + h / 2 + 8, 22, C.white, bright()) : '')

/** Red point, with a number if there is one. */
export function badge(cx: number, cy: number, number = '') {
  const w = number.length > 1 ? 40 : number ? 32 : 24
  const h = number ? 32 : 24
  const [x, y] = [cx - w / 2, cy - h / 2]
  return (
    rect(x, y, w, h, C.white, h / 2) +
    rect(x + 3, y + 3, w - 6, h - 6, fade('#ff7a5e', '#e23b3b'), h / 2 - 3) +
    (number ? text(number, cx, cy + 7.4, 20, C.white, { face: 'heavy', anchor: 'middle' }) : '')
  )
}

export const pill = (x: number, y: number, w: number, h = 48) =>
  rect(x, y, w, h, INK, h / 2) + rect(x + 3, y + 3, w - 6, h - 6, fade('#7d5245', '#966655'), h / 2 - 3)

const plusButton = (cx: number, cy: number) =>
  circle(cx, cy, 20, INK) +
  circle(cx, cy, 17.4, fade('#b5e86a', '#6fbb3d')) +
  line(`M${cx - 8} ${cy}h16M${cx} ${cy - 8}v16`, C.white, 5.4)

export function counter(x: number, y: number, w: number, ico: string, value: string, plus = true) {
  const middle = x + (plus ? (w - 42 + 50) / 2 : (w + 46) / 2)
  return (
    pill(x + 10, y + 2, w - 10) +
    (ico ? icon(x + 22, y + 26, 60, raw(ico, 0, 0, 112)) : '') +
    text(value, middle, y + 35, 25, '#fff6de', { face: 'heavy', anchor: 'middle' }) +
    (plus ? plusButton(x + w - 22, y + 26) : '')
  )
}

export const bubbleBody = (x: number, y: number, w: number, h: number) =>
  rect(x, y + 5, w, h, C.shadow, 26, { opacity: 0.25 }) +
  rect(x, y, w, h, INK, 26) +
  rect(x + 3.4, y + 3.4, w - 6.8, h - 6.8, '#fffaf0', 22.6)

/** 36 x 28; its top covers the body's lower line. */
export function bubbleTail(x: number, y: number) {
  const outer = `M${x + 4} ${y}Q${x + 8} ${y + 12} ${x + 6} ${y + 26}Q${x + 16} ${y + 14} ${x + 32} ${y}Z`
  const inner = `M${x + 6} ${y - 3}Q${x + 10} ${y + 10} ${x + 9} ${y + 19}Q${x + 17} ${y + 9} ${x + 28} ${y - 3}Z`
  return path(outer, INK, { stroke: INK, strokeWidth: 3, strokeLinejoin: 'round' }) + path(inner, '#fffaf0')
}
export const bubble = (x: number, y: number, w: number, h: number, body: string, tail = 0.3) =>
  bubbleBody(x, y, w, h) + bubbleTail(x + w * tail - 14, y + h - 2) + body

export const toastBody = (x: number, y: number, w: number) =>
  rect(x, y, w, 64, '#5b3a3a', 32, { opacity: 0.92 }) +
  rect(x + 5, y + 5, w - 10, 54, 'none', 27, { stroke: C.gold, strokeWidth: 2, opacity: 0.75 }) +
  circle(x + 27, y + 32, 4, C.gold) +
  circle(x + w - 27, y + 32, 4, C.gold)

/** A short message that passes by. */
export function toast(cx: number, y: number, message: string) {
  const w = textWidth(message, 26, 'body') + 110
  return toastBody(cx - w / 2, y, w) + text(message, cx, y + 41, 26, '#fff3d6', { anchor: 'middle' })
}
