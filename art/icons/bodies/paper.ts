/** Things of paper: sheets, tickets, books, letters, rolls. */
import { at, circle, dim, ellipse, g, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { flat, lying } from './shade.ts'

/** One large character, centred. */
export const sign = (character: string, x: number, y: number, size: number, colour: string = C.ink) =>
  text(character, x, y + size * 0.36, size, colour, { face: 'heavy', anchor: 'middle' })

/** A sheet that faces us, centre (0, 0). */
export const sheet = (width: number, height: number, content = '', colour: string = C.paper) =>
  rect(-width / 2, -height / 2, width, height, flat(colour), 5) + content

/** Lines of writing from (x, y) on. */
export const writing = (x: number, y: number, widths: number[], step = 12, colour = '#b99a7c') =>
  line(widths.map((width, i) => `M${x} ${y + i * step}h${width}`).join(''), colour, 4.5)

/** A pencil that stands on its point at (0, 0). */
export const pencil = (colour: string = C.gold) =>
  g([
    path('M0 0L-9 -20H9Z', C.paperDim) + path('M0 0L-4 -9H4Z', C.ink),
    rect(-9, -62, 18, 43, flat(colour)) + rect(3, -62, 6, 43, dim(colour, 0.25)),
    rect(-9, -70, 18, 9, '#b9c6cf') + rect(-9, -82, 18, 13, flat(C.pink), 5),
  ])

/** A voucher with a notch at each side, centre (0, 0). */
export function ticket(colour: string, content = '', width = 108, height = 66) {
  const [corner, notch] = [8, 9]
  const long = width - 2 * corner
  const short = height / 2 - corner - notch
  const right = `q${corner} 0 ${corner} ${corner}v${short}a${notch} ${notch} 0 0 0 0 ${2 * notch}v${short}q0 ${corner} ${-corner} ${corner}`
  const left = `q${-corner} 0 ${-corner} ${-corner}v${-short}a${notch} ${notch} 0 0 0 0 ${-2 * notch}v${-short}q0 ${-corner} ${corner} ${-corner}`
  const outline = `M${-long / 2} ${-height / 2}h${long}${right}h${-long}${left}Z`
  const edge = { stroke: lit(colour, 0.7), strokeWidth: 2.6, opacity: 0.8 }
  const frame = rect(-width / 2 + 14, -height / 2 + 7, width - 28, height - 14, 'none', 6, edge)
  return path(outline, flat(colour)) + frame + content
}

/** A closed book, standing a little turned: cover, spine and the edge of its pages. */
export function book(cover: string, content = '', spine = dim(cover, 0.25)) {
  return g([
    path('M-38 -46L34 -52Q44 -52 44 -42V40Q44 48 36 49L-30 56Q-42 56 -42 44Z', dim(cover, 0.35)),
    path('M-34 42L42 35V45L-32 52Q-38 50 -34 42Z', C.paper),
    path('M-42 -42Q-42 -48 -34 -49L36 -56Q44 -56 44 -48V30Q44 36 38 37L-32 45Q-42 46 -42 54Z', flat(cover)),
    path('M-42 -42Q-42 -48 -34 -49L-28 -50V44Q-42 46 -42 54Z', spine),
    content,
  ])
}

/** A booklet bound with thread at its right side, as old books are. */
export function threadBook(cover: string, title: string, content = '') {
  const stitches = repeat(4, i => `M34 ${-36 + i * 24}h10`)
  return g([
    rect(-38, -46, 86, 104, dim(cover, 0.35), 5),
    rect(-38, -48, 84, 100, C.paper, 5),
    rect(-42, -54, 86, 102, flat(cover), 5),
    line(`M34 -52V46${stitches}`, lit(cover, 0.75), 2.4),
    rect(-34, -44, 24, 60, C.paper, 3),
    sign(title[0], -22, -28, 19),
    sign(title[1], -22, -4, 19),
    content,
  ])
}

/** An envelope from behind with its flap closed; `seal` lies on the tip of the flap. */
export function envelope(colour: string, seal: string) {
  return g([
    rect(-56, -42, 112, 86, flat(colour), 9),
    line('M-52 40L-12 4M52 40L12 4', dim(colour, 0.4), 2.6, { opacity: 0.5 }),
    path('M-55 -35Q-56 -42 -47 -42H47Q56 -42 55 -35L8 8Q0 14 -8 8Z', lit(colour, 0.35)),
    line('M-55 -33L-8 10Q0 16 8 10L55 -33', dim(colour, 0.35), 2.6, { opacity: 0.6 }),
    seal,
  ])
}
/** What children get at New Year; `stamp` lies on its gold seal, around (0, -10). */
export const redPacket = (stamp = '') =>
  g([
    rect(-42, -56, 84, 112, flat(C.red), 10),
    path('M-42 -38V-46Q-42 -56 -32 -56H32Q42 -56 42 -46V-38Q24 -8 0 -8T-42 -38Z', flat(lit(C.red, 0.25))),
    circle(0, -10, 17, flat(C.gold)),
    stamp,
  ])

/** A round wax seal with something on it. */
export const wax = (x: number, y: number, colour: string, content = '') =>
  at(x, y, circle(0, 1, 30, dim(colour, 0.3)) + circle(0, 0, 28, flat(colour)) + content)

/** A roll that lies along the diagonal, `length` long; its right end shows the layers. */
export function roll(length: number, radius: number, colour: string, end = lit(colour, 0.4)) {
  const half = length / 2
  const layers = `M${half} ${-radius * 0.5}a${radius * 0.25} ${radius * 0.5} 0 1 0 ${radius * 0.18} ${radius * 0.55}`
  const body = [
    ellipse(-half, 0, radius * 0.5, radius, colour),
    rect(-half, -radius, length, radius * 2, lying(colour)),
    ellipse(half, 0, radius * 0.5, radius, end),
    line(layers, dim(colour, 0.4), 2.4),
  ]
  return turned(-28, body.join(''))
}

/** A stack of sheets seen from above; `cord` ties it. */
export function bundle(colour: string, cord: string, sheets = 5) {
  const page = (lift: number, fill: string) => {
    const border = { stroke: dim(colour, 0.25), strokeWidth: 1.6, strokeLinejoin: 'round' }
    return at(0, -lift, path('M-54 4L4 -22L54 2L-4 30Z', fill, border))
  }
  return g([
    repeat(sheets, i => page(i * 7 - 14, i % 2 ? colour : dim(colour, 0.16))),
    page(sheets * 7 - 14, lit(colour, 0.3)),
    cord,
  ])
}
