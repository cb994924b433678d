/** The trunk with everything worn on it. (0, 0) lies between the hips, the shoulders at -62. */
import { circle, dim, line, lit, path, rect, rng, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { type Body, bodyOf, trunk } from './body.ts'
import { sewn, trunkShade } from './fine/cloth.ts'
import { type Look, type Over, SKIN, type Top } from './look.ts'
import { places, seam, shaded } from './shade.ts'

/**
 * trunkPart fills in every default once and hands the same Cut to the top, the collar and whatever
 * is worn over them. The painters therefore never meet a missing colour and agree on side and
 * middle.
 */
export interface Cut {
  color: string
  trim: string
  /**
   * Needed where a top leaves skin bare: the singlet paints this colour over the cloth instead of
   * cutting the cloth away.
   */
  skin: string
  back: boolean
  /** The middle of the chest lies a little towards where the person looks. */
  mid: number
  /**
   * Taken from LENGTHS and 0 for a top not listed there. The trunk's outline is made with the same
   * number, and slanted uses it as the height where its edge ends, so a gown's edge stops at y 29.
   */
  length: number
}

// ---- tops --------------------------------------------------------------------------------------

const buttons = (cut: Cut, heights: number[], color: string, r = 2.4) =>
  heights.map(y => circle(cut.mid, y, r, color)).join('')
/** Knotted cloth buttons: a short bar with a ball. */
const knots = (at: [number, number][], color: string) =>
  at.map(([x, y]) => line(`M${x - 7} ${y}H${x + 7}`, color, 3) + circle(x, y, 2.7, lit(color, 0.25))).join('')

/**
 * 1.257 is a fifth of a full turn in radians, so the five petals close the ring. With r 3 each
 * petal has a radius of 2.22 and its neighbour lies about 3.5 away, so they overlap. The gold
 * middle comes last to cover their inner ends.
 */
const flowerHead = (x: number, y: number, r: number, petal: string) =>
  [0, 1, 2, 3, 4].map(i => circle(x + Math.cos(i * 1.257) * r, y + Math.sin(i * 1.257) * r, r * 0.74, petal)).join('') +
  circle(x, y, r * 0.6, C.gold)

/**
 * Each band is 6 thick and starts 14 below the one before, which leaves 8 of plain cloth between
 * them. A control point 8 lower makes the middle sag by 4, as if round the body.
 */
const stripes = (color: string) =>
  [-52, -38, -24, -10].map(y => path(`M-40 ${y}Q0 ${y + 8} 40 ${y}V${y + 6}Q0 ${y + 14} -40 ${y + 6}Z`, color)).join('')

/** The edge that runs from the collar to the near side, as on old jackets and gowns. */
const slanted = (cut: Cut) =>
  line(`M${cut.mid + 4} -62Q${cut.mid + 2} -46 -26 -38V${cut.length}`, cut.trim, 3.4) +
  knots([[cut.mid - 4, -50]], cut.trim) +
  knots([[-23, -28]], cut.trim)

/**
 * Each entry returns only what lies on the cloth, as trunkPart has already painted the trunk in
 * the top's colour. The result is clipped to the trunk's outline, so shapes may run out to 44 or
 * 50 without care for the body's width. An empty string is a valid answer and leaves plain cloth.
 */
const TOPS: Record<Top, (cut: Cut) => string> = {
  jacket: cut =>
    cut.back
      ? seam('M-4 -58V2', cut.color)
      : seam(`M${cut.mid} -62V4`, cut.color) +
        knots(
          [-48, -32, -16].map(y => [cut.mid, y]),
          cut.trim,
        ),
  // The long band crosses from the far side of the neck to the near side of the waist. The short
  // one is a little darker and is painted second, so that its end rests on the long band.
  crossed: cut =>
    cut.back
      ? ''
      : path(`M${cut.mid + 12} -66L${cut.mid + 4} -66L-16 -30L-30 -22L-30 -15L-12 -24Z`, cut.trim) +
        path(`M${cut.mid - 16} -66L${cut.mid - 8} -66L${cut.mid - 1} -52L${cut.mid - 5} -47Z`, dim(cut.trim, 0.12)),
  shirt: cut =>
    cut.back
      ? ''
      : seam(`M${cut.mid} -60V4`, cut.color, 1.8, 0.4) + buttons(cut, [-44, -28, -12], dim(cut.color, 0.45)),
  striped: cut => stripes(cut.trim),
  floral: cut => {
    // The generator is made anew from the same seed on each call, so the flowers keep their places
    // from one drawing to the next. One shared between calls would make them jump.
    const random = rng(5)
    const blossoms = places([-25, -54], [15, 18], 4, 4)
      .map(([x, y]) => flowerHead(x + random.range(-2, 2), y + random.range(-3, 3), 3, cut.trim))
      .join('')
    return (
      blossoms +
      (cut.back
        ? ''
        : seam(`M${cut.mid} -62V4`, cut.color) +
          knots(
            [-48, -32, -16].map(y => [cut.mid, y]),
            C.gold,
          ))
    )
  },
  // The vest takes the trim colour, and the top's own colour is the shirt beneath. In front two
  // panels leave a gap, 27 wide at the neck and 23 at the hem, in which the shirt and its buttons
  // show.
  vest: cut =>
    path(cut.back ? 'M-44 -66H44V8H-44Z' : 'M-44 -66H-9L-4 8H-44ZM44 -66H18L19 8H44Z', shaded(cut.trim)) +
    (cut.back
      ? ''
      : buttons(cut, [-44, -28, -12], dim(cut.color, 0.42)) +
        rect(-24, -18, 12, 10, lit(cut.trim, 0.14), 2) +
        seam('M-24 -18h12', cut.trim)),
  sweater: cut => {
    // One repeat is 10 wide and ends at the height where it began, so eight of them run exactly
    // from -40 to 40.
    const zigzag = (y: number) => line(`M-40 ${y}${'l5 -5l5 5'.repeat(8)}`, cut.trim, 3)
    return (
      zigzag(-36) +
      zigzag(-26) +
      path('M-44 -6H44V10H-44Z', dim(cut.color, 0.14)) +
      seam('M-24 -5V5M-16 -5V6M-8 -4V6M0 -4V6M8 -4V6M16 -5V6M24 -5V5', cut.color, 1.8, 0.5)
    )
  },
  gown: cut =>
    cut.back ? seam('M-4 -58V28', cut.color) : slanted(cut) + seam(`M-16 4Q-18 20 -17 30M16 2Q20 18 19 30`, cut.color),
  // In front the trim colours the strip between the open halves, which narrows from 19 to 8 on its
  // way down. The light lapels follow it because they must cover its upper edges.
  coat: cut =>
    cut.back
      ? seam('M-4 -20V24M-18 -22H12', cut.color, 2.4)
      : path(`M${cut.mid - 9} -66H${cut.mid + 10}L${cut.mid + 5} 28H${cut.mid - 3}Z`, shaded(cut.trim)) +
        path(
          `M${cut.mid - 11} -66L${cut.mid - 17} -50L${cut.mid - 4} -38L${cut.mid - 7} -66ZM${cut.mid + 11} -66L${cut.mid + 16} -50L${cut.mid + 5} -38L${cut.mid + 7} -66Z`,
          lit(cut.color, 0.4),
        ) +
        seam(
          `M${cut.mid - 4} -38L${cut.mid - 4} 26M${cut.mid + 5} -38L${cut.mid + 6} 26M-24 -4h13v13h-13ZM19 -4h9`,
          cut.color,
          2,
          0.5,
        ) +
        line(`M-20 -6v-7M-15 -6v-6`, C.sky, 2.6),
  // The belt comes first so that the gold buckle lies on it. Each height gives two buttons, one on
  // either side of the seam.
  uniform: cut =>
    path('M-44 -22H44V-14H-44Z', dim(cut.color, 0.36)) +
    (cut.back
      ? seam('M-4 -58V-24', cut.color)
      : rect(cut.mid - 6, -23, 12, 10, C.gold, 2) +
        seam(`M${cut.mid + 2} -58V-24`, cut.color) +
        [-50, -38].flatMap(y => [circle(cut.mid - 6, y, 2.8, C.gold), circle(cut.mid + 9, y, 2.6, C.gold)]).join('')) +
    line('M-27 -57L-17 -62M18 -62L28 -56', cut.trim, 5),
  singlet: cut =>
    path('M-50 -70H-13Q-15 -52 -26 -40L-50 -34ZM50 -70H15Q17 -52 25 -40L50 -34Z', shaded(cut.skin)) +
    line('M-13 -66Q-15 -52 -28 -39M15 -66Q17 -52 27 -39', cut.trim, 3),
}
const LENGTHS: Partial<Record<Top, number>> = { gown: 29, coat: 22 }

/**
 * trunkPart adds the collar outside the clip, so it may rise above the trunk's outline.
 */
function collar(top: Top, cut: Cut) {
  const ring = (color: string) => path('M-13 -62C-8 -68 10 -68 15 -62C10 -56 -8 -56 -13 -62Z', color)
  if (top === 'singlet') {
    return (
      path('M-13 -63C-8 -68 10 -68 15 -63C12 -48 -9 -48 -13 -63Z', cut.skin) +
      line('M-13 -62C-9 -49 12 -49 15 -62', cut.trim, 3)
    )
  }
  // All three show a shirt collar in a light tint of the top's own colour, which for the vest is
  // the shirt's. The two points are left out from behind.
  if (top === 'shirt' || top === 'striped' || top === 'vest') {
    return (
      ring(lit(cut.color, 0.5)) +
      (cut.back
        ? ''
        : path(`M-12 -62L-9 -50L${cut.mid - 1} -57L${cut.mid + 9} -50L15 -62Q2 -54 -12 -62Z`, lit(cut.color, 0.55)))
    )
  }
  if (top === 'uniform' || top === 'sweater') return ring(dim(cut.color, 0.2))
  return ring(cut.trim)
}

// ---- worn over it ------------------------------------------------------------------------------

type Wear = (color: string, cut: Cut, body: Body) => string

const bow = (color: string) =>
  path('M-4 -22L-16 -13L-7 -6L0 -18L8 -6L16 -14Z', lit(color, 0.1)) + line('M-2 -18L-8 4M2 -18L9 3', color, 4)

/** What is cut off at the trunk's edge. */
const INSIDE: Partial<Record<Over, Wear>> = {
  // The bib hangs around the shifted middle and its straps start near its upper corners. Its skirt
  // runs straight to 44 on both sides and relies on the clip for its edge.
  apron: (c, { mid, back }) =>
    back
      ? line('M-44 -24Q0 -15 44 -24M-14 -66L-6 -24M14 -66L4 -24', c, 4) + bow(c)
      : path(`M${mid - 14} -50H${mid + 14}L${mid + 17} -28H44V12H-44V-28H${mid - 17}Z`, shaded(c)) +
        line(`M${mid - 13} -50L-15 -66M${mid + 13} -50L17 -66`, c, 4) +
        rect(mid - 12, -21, 24, 14, dim(c, 0.1), 4) +
        seam(`M${mid - 12} -20H${mid + 12}M${mid - 13} -46H${mid + 13}`, c, 2),
  halfApron: (c, { mid, back }) =>
    back
      ? line('M-44 -24Q0 -15 44 -24', c, 4.6) + bow(c)
      : path('M-44 -27Q0 -20 44 -27V12H-44Z', shaded(c)) +
        line('M-44 -26Q0 -19 44 -26', lit(c, 0.35), 4) +
        seam(`M${mid - 14} -16H${mid + 14}V-4H${mid - 14}Z`, c),
  overall: (c, { mid, back }) =>
    back
      ? path('M-44 -24H44V12H-44Z', shaded(c)) + line('M-16 -64L10 -22M16 -64L-8 -22', c, 6)
      : path(`M${mid - 14} -42H${mid + 14}V-24H44V12H-44V-24H${mid - 14}Z`, shaded(c)) +
        line(`M${mid - 12} -40L-14 -66M${mid + 12} -40L17 -66`, c, 6) +
        circle(mid - 11, -38, 3, C.gold) +
        circle(mid + 11, -38, 3, C.gold) +
        rect(mid - 8, -33, 16, 11, lit(c, 0.2), 3) +
        seam(`M${mid} -24V10`, c, 1.8, 0.4),
  sash: (c, { mid, back }) =>
    path('M-44 -26Q0 -18 44 -26V-14Q0 -6 -44 -14Z', shaded(c)) +
    (back ? '' : path(`M${mid - 18} -18l8 1l2 21l-9 -2ZM${mid - 12} -18l8 1l5 16l-8 1Z`, dim(c, 0.12))),
  // A satchel stands in both tables: this is the strap, cut off at the trunk, and the bag itself
  // is in ON_TOP. The strap changes sides from behind, so it must keep leading to the bag.
  satchel: (c, { back }) => line(back ? 'M16 -64L-30 -6' : 'M-17 -64L32 -10', c, 5.4),
}

/** What lies on top and has an edge of its own. */
const ON_TOP: Partial<Record<Over, Wear>> = {
  scarf: (c, { back }) =>
    path('M-20 -64C-11 -73 13 -73 21 -64C21 -53 11 -51 2 -51S-19 -53 -20 -64Z', shaded(c)) +
    (back
      ? path('M-16 -55L-4 -54L-8 -24L-21 -27Z', shaded(c))
      : path('M8 -55L21 -55L22 -26L9 -28Z', shaded(c)) + seam('M10 -33H21M-14 -60Q2 -52 16 -60', c)),
  // The width follows the body, reaching 4 to 6 beyond the shoulder. The left side writes its
  // minus sign before the sum, so that sum must stay positive or the path becomes unreadable.
  shawl: (c, { mid, back }, body) =>
    path(
      `M-16 -65C-${body.shoulder + 4} -62 -${body.shoulder + 5} -44 -${body.shoulder + 4} -30Q-10 -18 ${back ? 2 : mid} ${back ? -12 : -18}Q18 -20 ${body.shoulder + 5} -31C${body.shoulder + 6} -46 ${body.shoulder + 2} -62 17 -65C8 -69 -8 -69 -16 -65Z`,
      shaded(c),
    ) + seam('M-26 -36Q-8 -28 4 -24Q16 -28 28 -37', lit(c, 0.7), 3, 0.5),
  towel: (c, { back }) =>
    path('M-19 -64C-11 -71 13 -71 20 -64C18 -56 -16 -56 -19 -64Z', shaded(c)) +
    (back
      ? ''
      : path('M-18 -62L-7 -59L-9 -34L-20 -36ZM11 -59L20 -62L24 -36L13 -34Z', shaded(c)) +
        line('M-19 -40L-9 -38M14 -38L23 -40', C.red, 2.6)),
  satchel: (c, { back }, body) => {
    // The bag reaches from x - 11 to x + 18. With a hem of 30 it spans 9 to 38 in front and -45 to
    // -16 behind, so it hangs over the edge of the body on both views.
    const x = back ? -body.hem - 4 : body.hem - 10
    return (
      path(
        `M${x - 8} -14H${x + 15}Q${x + 18} -14 ${x + 18} -10V4Q${x + 18} 9 ${x + 12} 9H${x - 6}Q${x - 11} 9 ${x - 11} 4V-10Q${x - 11} -14 ${x - 8} -14Z`,
        shaded(c),
      ) +
      path(`M${x - 11} -12H${x + 18}V-4Q${x + 4} 3 ${x - 11} -4Z`, lit(c, 0.18)) +
      circle(x + 4, -2, 2.6, C.gold)
    )
  },
}

// ---- the part ----------------------------------------------------------------------------------

/** The skirt swings by itself under the trunk's hem. */
export function skirtPart(look: Look) {
  if (look.legs !== 'skirt') return ''
  const { hem } = bodyOf(look)
  const color = look.legColor ?? C.red
  // Everything is measured from the body's hem: with 30, the cloth is 57 wide at the top and 71 at
  // the bottom. It begins at y -14, above the hips, so that cloth remains under the trunk while
  // the skirt swings.
  const cloth = `M${2 - hem} -14L${-hem - 5} 14C-18 22 20 22 ${hem + 6} 14L${hem - 1} -14Z`
  return path(cloth, shaded(color)) + seam('M-14 -6L-17 17M2 -4V19M17 -6L21 16', color, 2, 0.6)
}

export function trunkPart(look: Look, back: boolean) {
  const top = look.top ?? 'shirt'
  const body = bodyOf(look)
  const color = look.topColor ?? C.sky
  const cut: Cut = {
    color,
    trim: look.trim ?? C.white,
    skin: look.skin ?? SKIN[0],
    back,
    mid: back ? -4 : 6,
    length: LENGTHS[top] ?? 0,
  }
  const over = look.over ?? 'none'
  const overColor = look.overColor ?? C.white
  const outline = trunk(body, cut.length)
  // The finer sewing and shading are for the front only; a back view is drawn plain even for a
  // fine look.
  const isFine = look.fine && !back
  const plain = TOPS[top](cut)
  // Only the top goes through sewn; an apron or sash is added afterwards, and so lies over it.
  // Without an entry in the table, as with 'none', nothing is added.
  const worn = (isFine ? sewn(top, cut, plain) : plain) + (INSIDE[over]?.(overColor, cut, body) ?? '')
  // The shade comes last within the clip, so it falls on the apron as well as on the top.
  const inside = worn + (isFine ? trunkShade(body, cut.length) : '')
  // Later pieces cover earlier ones: cloth, clipped details, collar, then what has its own edge. A
  // scarf or towel takes the collar's place.
  return [
    path(outline, shaded(color)),
    within(outline, inside),
    over === 'scarf' || over === 'towel' ? '' : collar(top, cut),
    ON_TOP[over]?.(overColor, cut, body) ?? '',
  ].join('')
}
