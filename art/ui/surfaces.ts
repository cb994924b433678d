/** Paper, wood and the tiled eave: what windows are made of. */
import { at, circle, contour, dim, down, fade, g, grad, line, lit, n, path, rect, within } from '../kit/index.ts'
import { text, textWidth } from '../kit/text.ts'
import { C } from '../palette.ts'

const TITLE_SIZE = 40

/** The darker rim at the foot of a wooden panel. */
function panelFoot(x: number, y: number, w: number, h: number) {
  const [right, bottom] = [x + w, y + h]
  const outer = [
    `M${x + 5} ${bottom - 34}V${bottom - 32}Q${x + 5} ${bottom - 5} ${x + 34} ${bottom - 5}`,
    `H${right - 34}Q${right - 5} ${bottom - 5} ${right - 5} ${bottom - 32}V${bottom - 34}`,
  ]
  const inner = [
    `Q${right - 8} ${bottom - 12} ${right - 36} ${bottom - 12}`,
    `H${x + 36}Q${x + 8} ${bottom - 12} ${x + 5} ${bottom - 34}Z`,
  ]
  return path([...outer, ...inner].join(''), '#8d5038', { opacity: 0.6 })
}

/** Wood around paper. */
export function panel(x: number, y: number, w: number, h: number) {
  return (
    rect(x, y, w, h, C.ink, 34) +
    rect(x + 3, y + 3, w - 6, h - 6, fade('#dca468', '#b8764a'), 31) +
    rect(x + 30, y + 5, w - 60, 5, '#f6cd92', 2.5, { opacity: 0.8 }) +
    panelFoot(x, y, w, h) +
    rect(x + 13, y + 13, w - 26, h - 32, '#8d5638', 23) +
    rect(x + 15, y + 16, w - 30, h - 36, C.paper, 21)
  )
}

/** A lighter sheet on the paper: groups things without a hard frame. */
export const card = (x: number, y: number, w: number, h: number, colour = '#ffedc9') =>
  rect(x, y + 3, w, h, '#dcb582', 20) + rect(x, y, w, h, '#fffaf0', 20) + rect(x + 3, y + 3, w - 6, h - 6, colour, 17)

export const inset = (x: number, y: number, w: number, h: number, colour = '#f1dbb0') =>
  rect(x, y, w, h, '#d9b783', 18) + rect(x + 1, y + 4, w - 2, h - 4, colour, 17)

const EAVE = 46

function eaveOutline(x: number, y: number, w: number) {
  const [right, low] = [x + w, y + EAVE]
  return [
    `M${x - 12} ${y - 6}C${x + 10} ${y + 6} ${x + 30} ${y + 2} ${x + 52} ${y - 2}H${right - 52}`,
    `C${right - 30} ${y + 2} ${right - 10} ${y + 6} ${right + 12} ${y - 6}`,
    `C${right + 12} ${y + 20} ${right + 8} ${low - 12} ${right} ${low - 4}`,
    `H${x}C${x - 8} ${low - 12} ${x - 12} ${y + 20} ${x - 12} ${y - 6}Z`,
  ].join('')
}

function eaveRidge(x: number, y: number, w: number, colour: string) {
  const right = x + w
  const d = [
    `M${x - 14} ${y - 12}C${x + 8} ${y + 4} ${x + 30} ${y} ${x + 54} ${y - 3}`,
    `H${right - 54}C${right - 30} ${y} ${right - 8} ${y + 4} ${right + 14} ${y - 12}`,
  ].join('')
  return (
    line(d, dim(colour, 0.42), 13) +
    line(d, dim(colour, 0.16), 8) +
    at(0, -2, line(d, lit(colour, 0.6), 2.6, { opacity: 0.8 }))
  )
}

/** The tiled eave on top of every window; comes in fixed widths (690, 600). */
export function eave(x: number, y: number, w: number, colour: string = C.terra) {
  const columns = Math.round(w / 30)
  const step = w / columns
  const low = y + EAVE
  let ends = ''
  for (let i = 0; i < columns; i++) {
    const middle = x + (i + 0.5) * step
    ends +=
      circle(middle, low - 3, step * 0.5, dim(colour, 0.2)) +
      circle(middle, low - 4, step * 0.32, lit(colour, 0.3)) +
      circle(middle, low - 4, step * 0.14, dim(colour, 0.1))
  }
  let joints = ''
  for (let i = 0; i <= columns; i++) {
    joints +=
      line(`M${n(x + i * step)} ${y - 6}V${low}`, dim(colour, 0.4), 4, { opacity: 0.5 }) +
      line(`M${n(x + (i + 0.42) * step)} ${y - 6}V${low}`, lit(colour, 0.6), 6, { opacity: 0.4 })
  }
  const outline = eaveOutline(x, y, w)
  const face = path(outline, down(lit(colour, 0.35), colour, dim(colour, 0.14)))
  const tiles = ends + face + within(outline, joints) + eaveRidge(x, y, w, colour)
  const shadow = rect(
    x + 10,
    low,
    w - 20,
    22,
    grad([
      [0, '#6b3a2a', 0.5],
      [1, '#6b3a2a', 0],
    ]),
  )
  return shadow + g(tiles, { filter: contour(3, C.ink, 1) })
}

/** Wooden name board with the window's title. */
export function plaque(cx: number, cy: number, title: string, least = 220) {
  const w = Math.max(least, textWidth(title, TITLE_SIZE, 'title') + 96)
  const [x, y] = [cx - w / 2, cy - 35]
  const board =
    rect(x, y, w, 70, '#7a4632', 20) +
    rect(x + 3, y + 2, w - 6, 62, fade('#a9633f', '#8a4c35'), 18) +
    rect(x + 9, y + 8, w - 18, 50, 'none', 13, { stroke: C.gold, strokeWidth: 3 }) +
    circle(x + 22, cy - 2, 5, C.gold) +
    circle(x + w - 22, cy - 2, 5, C.gold)
  const letters = { face: 'title', anchor: 'middle', stroke: '#5d2f27', sw: 5 } as const
  return g(board, { filter: contour(3, C.ink, 1) }) + text(title, cx, cy + 12, TITLE_SIZE, '#fff3d0', letters)
}

export function close(cx: number, cy: number) {
  const cross = (y: number) => `M${cx - 10} ${y - 9}L${cx + 10} ${y + 11}M${cx + 10} ${y - 9}L${cx - 10} ${y + 11}`
  return (
    circle(cx, cy + 4, 33, C.ink) +
    circle(cx, cy, 33, C.ink) +
    circle(cx, cy + 2, 30, '#b53a38') +
    circle(cx, cy - 1.5, 29, fade('#ff9a72', '#e5503f')) +
    line(cross(cy - 2), '#8f2c34', 10) +
    line(cross(cy - 4), C.white, 8)
  )
}
