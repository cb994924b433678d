/** Doors, windows, gates and shop fronts: flat art whose (0, 0) is the middle of the sill or threshold. */
import { circle, dim, down, fade, line, lit, n, path, rect, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'

type OpeningKind =
  'door' | 'window' | 'gate' | 'shop' | 'moon' | 'vent' | 'glass' | 'balcony' | 'board' | 'arch' | 'clock'
export interface Opening {
  /** L faces lower left, R lower right. */
  face: 'L' | 'R'
  /** Place along the wall, 0..1. */
  at: number
  kind: OpeningKind
  storey?: number
  w?: number
  color?: string
  /** One large character, for a board. */
  sign?: string
}

/** What the wall does to an opening in it. */
interface Wall {
  /** A colour as it looks on this wall. */
  tone: (colour: string) => string
  ruin: boolean
  glass: string
  frame: string
  beam: string
}

/** Red paper with golden signs, on both sides of a door and above it. */
function couplets(width: number, height: number, tone: Wall['tone']) {
  const [left, right] = [-width / 2 - 11, width / 2 + 5]
  const signs = repeat(
    4,
    i =>
      rect(left + 1.6, -height + 4 + i * 7, 2.8, 3.6, C.gold, 0.8) +
      rect(right + 1.6, -height + 4 + i * 7, 2.8, 3.6, C.gold, 0.8),
  )
  return (
    rect(left, -height + 1, 6, 31, tone(C.red), 1) +
    rect(right, -height + 1, 6, 31, tone(C.red), 1) +
    signs +
    rect(-8, -height - 8, 16, 6, tone(C.red), 1) +
    rect(-5, -height - 6.4, 10, 2.6, C.gold, 1)
  )
}

function door({ w, color }: Opening, { tone, frame, ruin }: Wall) {
  const width = w || 27
  const height = 42
  const colour = tone(color ?? C.door)
  const [left, right] = [-width / 2, width / 2]
  const boards = `M${left - 2} -10L${right + 2} -30M${left - 2} -32L${right + 2} -14`
  return (
    rect(left - 4, -height - 5, width + 8, height + 5, frame, 2) +
    rect(left, -height, width, height, down(dim(colour, 0.25), colour, lit(colour, 0.12), 0.3)) +
    line(`M0 ${-height}V0`, dim(colour, 0.5), 1.8) +
    line(`M${left / 2} ${5 - height}V-4M${right / 2} ${5 - height}V-4`, dim(colour, 0.3), 1.2, { opacity: 0.6 }) +
    circle(-3.6, -19, 1.9, C.gold) +
    circle(3.6, -19, 1.9, C.gold) +
    rect(left - 6, -height - 8, width + 12, 5, tone(C.woodLit), 1.5) +
    rect(left - 6, -1, width + 12, 4, tone('#d9d0c4'), 1) +
    (ruin ? line(boards, tone(C.woodLit), 5) : couplets(width, height, tone))
  )
}

function gate({ w, color }: Opening, { tone, beam }: Wall) {
  const width = w || 46
  const height = 46
  const colour = tone(color ?? C.wood)
  const [left, right] = [-width / 2, width / 2]
  const braces = `M${left + 3} -6L-4 ${7 - height}M${right - 3} -6L4 ${7 - height}`
  return (
    rect(left - 4, -height - 5, width + 8, height + 5, beam, 2) +
    rect(left, -height, width, height, colour) +
    [-3, -2, -1, 1, 2, 3].map(i => line(`M${n((i * width) / 8)} ${-height}V0`, dim(colour, 0.35), 1.4)).join('') +
    line(`M0 ${-height}V0`, dim(colour, 0.55), 2.2) +
    line(braces, lit(colour, 0.4), 4) +
    rect(left, -height, width, 4, lit(colour, 0.35)) +
    rect(left, -7, width, 4, lit(colour, 0.35))
  )
}

/** Stripes of cloth over a shop front. */
function awning(width: number, height: number, colour: string, tone: Wall['tone']) {
  const stripes = Math.round(width / 10)
  const step = (width + 12) / stripes
  return repeat(stripes, i => {
    const x = -width / 2 - 6 + i * step
    const end = x + step + 0.3
    const hem = `A${n((end - x) / 2)} 4.5 0 0 1 ${n(x)} ${8 - height}Z`
    const d = `M${n(x * 0.92)} ${-height - 6}H${n(end * 0.92)}L${n(end)} ${8 - height}${hem}`
    return path(d, i % 2 ? tone(C.white) : tone(colour))
  })
}

const WARES: [place: number, colour: string][] = [
  [-0.32, C.gold],
  [-0.1, C.red],
  [0.12, C.leafLit],
  [0.34, '#f7a04a'],
]

function shop({ w, color }: Opening, { tone, beam }: Wall) {
  const width = w || 60
  const height = 40
  return (
    rect(-width / 2 - 3, -height - 2, width + 6, height - 9, beam, 2) +
    rect(-width / 2, -height, width, height - 13, fade(tone('#8a5a50'), tone('#f4b76e'))) +
    WARES.map(([place, colour]) => circle(place * width, -17, 4.6, tone(colour))).join('') +
    rect(-width / 2 - 5, -15, width + 10, 6, tone(C.woodLit), 1.5) +
    rect(-width / 2 - 2, -9, width + 4, 9, tone(C.wood)) +
    awning(width, height, color ?? C.red, tone) +
    rect(-width / 2 - 6, 12 - height, width + 12, 5, C.shadow, 0, { opacity: 0.22 })
  )
}

const moon = (_: Opening, { beam, glass, frame }: Wall) =>
  circle(0, -20, 15, beam) +
  circle(0, -20, 11.5, glass) +
  line('M-11 -20H11M0 -31V-9M-8 -28L8 -12M8 -28L-8 -12', frame, 1.7)

function window({ w }: Opening, { tone, beam, glass, frame, ruin }: Wall) {
  const width = w || 25
  const height = 24
  const top = -40
  const [left, right, third] = [-width / 2, width / 2, height / 3]
  const bars = `M${left / 3} ${top}v${height}M${right / 3} ${top}v${height}`
  const rungs = `M${left} ${top + third}H${right}M${left} ${top + 2 * third}H${right}`
  return (
    rect(left - 4, top - 4, width + 8, height + 8, beam, 2.5) +
    rect(left, top, width, height, glass, 1) +
    (ruin
      ? line(`M${left} ${top + 4}L${right} ${top + height - 6}`, tone(C.woodLit), 5)
      : line(bars + rungs, frame, 2)) +
    rect(left - 6, top + height + 3, width + 12, 4, tone(C.woodLit), 1.5)
  )
}

const hole = (_: Opening, { tone, beam }: Wall) => circle(0, 0, 7, beam) + circle(0, 0, 4.6, tone('#6b4a50'))

/** One large pane, as new houses have. */
function glassFront({ w }: Opening, { tone, frame, glass }: Wall) {
  const width = w || 46
  const [left, top, height] = [-width / 2, -44, 34]
  const shine = `M${left + 7} ${top + height - 4}L${left + 17} ${top + 4}M${left + 14} ${top + height - 4}L${left + 24} ${top + 4}`
  return (
    rect(left - 3, top - 3, width + 6, height + 6, frame, 2) +
    rect(left, top, width, height, glass, 1) +
    line(shine, tone('#fff6d8'), 3, { opacity: 0.7 }) +
    line(`M${left + width * 0.62} ${top}v${height}`, frame, 2.2) +
    rect(left - 5, top + height + 2, width + 10, 4, tone(C.woodLit), 1.5)
  )
}

/** A door to the open air with a railing before it. */
function balcony({ w, color }: Opening, { tone, frame, glass, beam }: Wall) {
  const width = w || 66
  const left = -width / 2
  const rail = tone(color ?? C.woodLit)
  const bars = Math.round(width / 8)
  return (
    rect(-15, -46, 30, 46, frame, 2) +
    rect(-12, -43, 24, 43, glass) +
    line('M0 -43V0M-12 -28H12M-12 -14H12', frame, 2) +
    rect(left, -4, width, 6, beam, 1.5) +
    repeat(bars + 1, i => rect(left + (i * (width - 3)) / bars, -20, 3, 18, rail)) +
    rect(left - 2, -23, width + 4, 5, rail, 1.5) +
    rect(left - 2, -23, width + 4, 1.6, lit(rail, 0.4), 0.8)
  )
}

/** Name board with one character. */
function board({ sign = '', color }: Opening, { tone }: Wall) {
  const colour = tone(color ?? C.redDim)
  return (
    rect(-17, -17, 34, 25, tone(C.goldDim), 3) +
    rect(-14.5, -14.5, 29, 20, colour, 2) +
    text(sign, 0, 2.4, 18, tone('#ffe6a0'), { face: 'heavy', anchor: 'middle' })
  )
}

/** Round-headed doorway of brick. */
function arch({ w, color }: Opening, { tone }: Wall) {
  const half = (w || 30) / 2
  const outline = (r: number, top: number) => `M${-r} 0V${-top + r}A${r} ${r} 0 0 1 ${r} ${-top + r}V0Z`
  const colour = tone(color ?? C.wood)
  return (
    path(outline(half + 5, 53), tone('#c98a72')) +
    path(outline(half, 47), colour) +
    line(`M0 -46V0M${-half / 2} -43V0M${half / 2} -43V0`, dim(colour, 0.35), 1.5) +
    circle(-4, -19, 2, C.gold) +
    circle(4, -19, 2, C.gold)
  )
}

const clock = (_: Opening, { tone, beam }: Wall) =>
  circle(0, -24, 17, beam) +
  circle(0, -24, 14, tone('#fff6dc')) +
  repeat(4, i => circle(Math.cos(i * 1.571) * 11, -24 + Math.sin(i * 1.571) * 11, 1.5, C.redDim)) +
  line('M0 -24V-33M0 -24L7 -20', C.ink, 2.6)

const DRAW: Record<OpeningKind, (opening: Opening, wall: Wall) => string> = {
  door,
  gate,
  shop,
  moon,
  window,
  vent: hole,
  glass: glassFront,
  balcony,
  board,
  arch,
  clock,
}

export function opening(what: Opening, onRight: boolean, ruin: number) {
  const tone = (colour: string) => (onRight ? dim(colour, 0.2) : colour)
  const glass = ruin ? tone('#5b4a58') : fade(tone('#ffe9a8'), tone('#ffc971'))
  const wall: Wall = { tone, ruin: ruin > 0, glass, frame: tone(C.wood), beam: tone(C.woodDim) }
  return DRAW[what.kind](what, wall)
}

/** The round hole in a gable. */
export const vent = (onRight: boolean) => opening({ face: 'L', at: 0, kind: 'vent' }, onRight, 0)
