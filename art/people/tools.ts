/** Things in the hand. (0, 0) is the grip; things are drawn upright, about as large as a toy's. */
import { circle, dim, ellipse, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { seam, shaded } from './shade.ts'

/**
 * Base tone from which lighter edges and shading are derived, and the default of stick(); a change
 * recolours the handles of many tools at once.
 */
const WOOD = '#b57b4c'
const STEEL = '#a9bccb'

/** A wooden stick with a light edge. */
const stick = (x1: number, y1: number, x2: number, y2: number, width = 5, color = WOOD) =>
  line(`M${x1} ${y1}L${x2} ${y2}`, color, width) +
  line(`M${x1 - 1} ${y1}L${x2 - 1} ${y2}`, lit(color, 0.4), width * 0.3, { opacity: 0.8 })
/**
 * The glint sits up and to the left and scales with the ball: for r = 10 it is 3.5 left and 4 up,
 * 2.6 by 1.8 in size.
 */
const round = (x: number, y: number, r: number, color: string) =>
  circle(x, y, r, shaded(color)) + ellipse(x - r * 0.35, y - r * 0.4, r * 0.26, r * 0.18, '#fff', { opacity: 0.7 })
/**
 * (x, y) is the base, not the middle; the tip is 1.6 times "size" above it. For size 10 that is 16
 * long and 6 wide. The shape is first turned about its base and then moved; in the other order the
 * base would swing away from its stalk. A positive turn leans to the right.
 */
const leaf = (x: number, y: number, size: number, turn: number, color: string = C.leaf) =>
  path(`M0 0Q${size * 0.6} ${-size * 0.7} 0 ${-size * 1.6}Q${-size * 0.6} ${-size * 0.7} 0 0Z`, color, {
    transform: `translate(${x} ${y}) rotate(${turn})`,
  })
/**
 * Five petals at steps of 1.257, a fifth of a full circle in radians. For r = 10 their centres are
 * 6.2 out and their radius is 5.2, so neighbours overlap and the flower reaches 11.4, a little
 * beyond r. The golden heart comes last to cover the middle. The stamps take their blossom from
 * ground.ts, so a change here does not touch that one.
 */
const blossom = (x: number, y: number, r: number, color: string) =>
  [0, 1, 2, 3, 4]
    .map(i => circle(x + Math.cos(i * 1.257) * r * 0.62, y + Math.sin(i * 1.257) * r * 0.62, r * 0.52, color))
    .join('') + circle(x, y, r * 0.4, C.gold)

/** Earthenware jar standing on the hand, with a red paper label. */
const jar = (color: string, label: string) =>
  path('M-17 -8C-23 -30 -16 -40 -11 -42H11C16 -40 23 -30 17 -8C14 2 -14 2 -17 -8Z', shaded(color)) +
  path('M-13 -46H13V-39Q0 -34 -13 -39Z', dim(color, 0.25)) +
  path('M-15 -48Q0 -58 15 -48L13 -42Q0 -38 -13 -42Z', shaded(C.red)) +
  path('M0 -33L10 -23L0 -13L-10 -23Z', label) +
  line('M-13 -30Q-15 -20 -12 -8', lit(color, 0.5), 3, { opacity: 0.7 })

/**
 * "fill" is finished drawing, slipped in between handle and basket: it lies before the handle,
 * while the woven front and the rim hide its lower part. Contents should therefore rise above y =
 * 5, where the rim begins.
 */
const basket = (fill: string) =>
  line('M-16 8C-18 -14 18 -14 16 8', WOOD, 4) +
  fill +
  path('M-22 8H22L17 27Q0 33 -17 27Z', shaded('#e0aa62')) +
  seam('M-20 14H20M-18 21H18M-10 9L-8 29M0 9V30M10 9L8 29', '#e0aa62', 2, 0.55) +
  path('M-24 5H24V11H-24Z', lit('#e0aa62', 0.25))

/**
 * Functions, so that a drawing is made only when tool() asks for it. The table has no type
 * annotation but "satisfies": the entries are checked, and yet the exact names survive for
 * ToolName. Negative y is up from the grip, positive y hangs below the hand.
 */
const TOOLS = {
  // field and garden
  hoe: () => stick(0, 18, 0, -78) + path('M-4 -83H7L27 -66L20 -59L5 -70H-4Z', shaded(STEEL)),
  // The red band is painted last, over the place where the bristles meet the stick.
  broom: () =>
    stick(0, 18, 0, -52, 4.4) +
    path('M-5 -52H6L17 -82Q0 -88 -15 -82Z', shaded('#e0b45c')) +
    seam('M-2 -54L-7 -80M2 -54V-82M4 -54L10 -80', '#e0b45c', 2) +
    line('M-6 -56H7', C.red, 4),
  watering: () =>
    path('M-14 -10H14L11 16H-11Z', shaded('#5fb4c4')) +
    line('M12 8L30 -12', '#4a97ab', 6) +
    path('M24 -18L36 -8L32 -4L21 -13Z', shaded('#5fb4c4')) +
    line('M-12 -8C-10 -24 12 -24 12 -8', '#4a97ab', 4),
  // Built from the back to the front: stems and leaves, then flowers, then the paper, whose top
  // edge at y = -8 hides the bases of the leaves.
  bunch: () =>
    stick(0, 8, 0, -12, 4, C.leafDim) +
    leaf(-3, -8, 11, -50) +
    leaf(4, -8, 11, 46) +
    blossom(-12, -24, 9, C.pink) +
    blossom(11, -26, 9, C.white) +
    blossom(0, -36, 10, C.red) +
    path('M-9 -8H10L4 10H-4Z', shaded('#fff1d8')) +
    line('M-6 -1H7', C.red, 3),
  // One number per ear gives both its sideways reach and its slant. For 12, the stalk ends at (12,
  // -30), and the grains climb from (8.4, -20) to (12.7, -41) in four pairs, turned 24 - 34 = -10
  // and 24 + 34 = 58. For 0 the ear is upright and the pairs open evenly.
  wheat: () =>
    [-12, 0, 12]
      .map(
        turn =>
          line(`M0 12Q${turn * 0.3} -10 ${turn} -30`, C.goldDim, 2.6) +
          [0, 1, 2, 3]
            .map(
              i =>
                leaf(turn * (0.7 + i * 0.12), -20 - i * 7, 5, turn * 2 - 34, C.gold) +
                leaf(turn * (0.7 + i * 0.12), -20 - i * 7, 5, turn * 2 + 34, C.goldDim),
            )
            .join(''),
      )
      .join(''),
  // The fruit comes after the leaves and covers their bases. Its lower end is at y = 2, so it
  // rests in the palm, unlike the peach in journeys.ts, which is drawn around its middle.
  peach: () =>
    leaf(2, -26, 11, 58) +
    leaf(0, -26, 9, -52, C.leafDim) +
    path('M0 -28C-20 -38 -24 -10 0 2C24 -10 20 -38 0 -28Z', shaded('#ff9f86')) +
    seam('M0 -28Q6 -14 0 -2', '#ff9f86', 2, 0.5) +
    ellipse(-9, -21, 4, 3, '#fff', { opacity: 0.6 }),
  herb: () =>
    line('M0 12V-20', C.leafDim, 3.4) +
    leaf(0, -4, 12, -62) +
    leaf(0, -6, 12, 60) +
    leaf(0, -16, 11, -36) +
    leaf(0, -16, 11, 36) +
    leaf(0, -20, 12, 0, C.leafLit) +
    circle(-5, -34, 3.6, C.red) +
    circle(4, -36, 3.6, C.red),
  // The ring is last, to cover the straight upper edge of the mesh at y = -50.
  net: () =>
    stick(0, 24, 0, -34, 4) +
    path('M-16 -50C-18 -24 -8 -20 2 -14C10 -22 18 -26 16 -50Z', '#eafaf4', { opacity: 0.85 }) +
    ellipse(0, -50, 17, 8, 'none', { stroke: C.goldDim, strokeWidth: 3.6 }),
  reed: () => line('M0 18Q-4 -20 10 -58', WOOD, 3.6) + line('M10 -58Q18 -54 16 -44', C.red, 3.4),
  // The vegetables reach down to y = 11, and the basket's front hides that part.
  vegetables: () =>
    basket(round(-10, 2, 9, C.red) + round(8, 0, 10, '#f59b3c') + leaf(-2, 2, 14, -20) + leaf(2, 2, 14, 16, C.leafLit)),
  // workshops
  sack: () =>
    path('M-18 -6C-24 -34 -16 -44 -8 -48H8C16 -44 24 -34 18 -6C14 4 -14 4 -18 -6Z', shaded('#f0dcb4')) +
    path('M-12 -54Q0 -48 12 -54L8 -45H-8Z', shaded('#f0dcb4')) +
    line('M-9 -46H9', C.red, 4) +
    circle(0, -23, 8, 'none', { stroke: C.goldDim, strokeWidth: 2.6 }) +
    line('M0 -28V-18', C.goldDim, 2.6),
  // The ellipse is as wide as the bowl's rim, 26, and closes it as the surface of what is inside.
  ladle: () =>
    stick(0, 18, 0, -34, 4.4) +
    path('M-13 -40H13Q13 -26 0 -26Q-13 -26 -13 -40Z', shaded(STEEL)) +
    ellipse(0, -40, 13, 4.4, '#f3a65a'),
  spatula: () =>
    stick(0, 22, 0, -28, 4.6) +
    path('M-8 -28H8L12 -50Q0 -55 -12 -50Z', shaded(STEEL)) +
    line('M-5 -34L-6 -46', lit(STEEL, 0.7), 2.4),
  plane: () =>
    path('M-30 -16L26 -24L30 -6L-26 2Z', shaded('#e0a468')) +
    path('M-6 -20L4 -42L13 -41L10 -22Z', shaded(STEEL)) +
    path('M-24 -17C-30 -32 -14 -34 -13 -19Z', shaded(WOOD)) +
    line('M-2 -24C-10 -38 -26 -32 -22 -46', '#f7dcae', 5) +
    seam('M-22 -6L24 -13', '#e0a468', 2),
  square: () =>
    path('M-5 12H5V-28H30V-38H-5Z', shaded(C.gold)) +
    seam('M-1 4h5M-1 -4h5M-1 -12h5M-1 -20h5M10 -33v-4M18 -33v-4M26 -33v-4', C.gold, 2, 0.8),
  hammer: () => stick(0, 16, 0, -34) + path('M-14 -46H12L18 -40L12 -32H-14Z', shaded('#8b94a8')),
  // Three faces share the corner (0, -6) and their edges use the same points; move one point and
  // the other faces must follow, or a gap opens. Lit on top, darkest on the right.
  brick: () =>
    path('M-20 -16L4 -26L24 -17L0 -6Z', lit('#e0835c', 0.3)) +
    path('M-20 -16L0 -6V8L-20 -2Z', shaded('#e0835c')) +
    path('M0 -6L24 -17V-3L0 8Z', dim('#e0835c', 0.24)),
  // Same form as the pickle jar; only clay and label tell them apart.
  wineJar: () => jar('#a9603f', C.red),
  pickleJar: () => jar('#5f7d6a', C.gold),
  hoop: () =>
    circle(0, -18, 20, '#fff3e4') +
    circle(0, -18, 20, 'none', { stroke: C.woodLit, strokeWidth: 5 }) +
    blossom(-3, -20, 10, '#e8708a') +
    leaf(6, -10, 9, 120) +
    leaf(-10, -8, 8, -130),
  needles: () =>
    path('M-16 -6C-18 -26 16 -28 17 -8L12 14Q-2 20 -12 12Z', shaded('#ef8a6e')) +
    seam('M-12 -10q4 -5 8 0t8 0t8 0M-12 0q4 -5 8 0t8 0t8 0', '#ef8a6e', 2, 0.6) +
    line('M-20 -26L6 -6M20 -28L-4 -6', C.goldDim, 3.4) +
    circle(-20, -26, 3, C.red) +
    circle(20, -28, 3, C.red),
  // trade and travel
  rattle: () =>
    stick(0, 22, 0, -10, 4) +
    circle(0, -24, 15, shaded(C.red)) +
    circle(0, -24, 10.6, '#fff1d8') +
    line('M-15 -24L-27 -14M15 -24L26 -32', C.ink, 2) +
    circle(-28, -13, 4, C.gold) +
    circle(27, -33, 4, C.gold),
  // The rods run from -21 to 3, exactly the height of the pale field. The middle bead rests at -8
  // on even rods and at -4 on odd ones, so the rows look used; there it overlaps the lowest bead,
  // which is drawn later and lies on top.
  abacus: () =>
    rect(-27, -26, 54, 34, shaded(WOOD), 4) +
    rect(-22, -21, 44, 24, '#fff1d8', 2) +
    line('M-22 -14H22', WOOD, 3) +
    [-16, -8, 0, 8, 16]
      .map(
        (x, i) =>
          line(`M${x} -21V3`, C.woodDim, 1.4) +
          circle(x, -17.6, 2.8, C.red) +
          circle(x, -8 + (i % 2) * 4, 3.2, C.redDim) +
          circle(x, -1, 3.2, C.redDim),
      )
      .join(''),
  wheel: () =>
    circle(0, -14, 22, 'none', { stroke: '#4f4a66', strokeWidth: 6.4 }) +
    line('M-20 -14H20M0 -14V6', '#6c6788', 5) +
    circle(0, -14, 6.4, C.red),
  telescope: () =>
    path('M-8 -6L26 -24L32 -12L-2 6Z', shaded(C.goldDim)) +
    path('M24 -25L34 -30L41 -16L31 -11Z', shaded('#c9713f')) +
    line('M8 -15L14 -2M18 -20L24 -7', lit(C.gold, 0.4), 3),
  flag: () =>
    stick(0, 22, 0, -56, 4) +
    path('M2 -56C14 -64 26 -48 42 -56V-28C26 -20 14 -36 2 -28Z', shaded(C.red)) +
    seam('M16 -58Q18 -44 15 -32M30 -54Q31 -40 29 -26', C.red, 2, 0.4),
  letter: () =>
    rect(-20, -24, 40, 27, shaded('#fff6e1'), 3) +
    line('M-18 -22L0 -8L18 -22', '#d9b783', 2.8) +
    circle(0, -8, 5, C.red),
  parcel: () =>
    rect(-20, -30, 40, 34, shaded('#dca96f'), 3) +
    path('M-5 -30H5V4H-5Z', C.red) +
    path('M-20 -17H20V-10H-20Z', C.red) +
    path('M0 -30C-16 -46 -18 -30 0 -30C18 -30 16 -46 0 -30Z', C.redDim),
  handle: () => stick(0, 12, -2, -24, 4.4) + line('M0 12q0 8 -7 7', WOOD, 4.4),
  bag: () =>
    line('M-9 -2C-9 -16 9 -16 9 -2', C.redDim, 4) +
    path('M-19 -2H19L22 22Q0 28 -22 22Z', shaded('#e5607f')) +
    circle(0, 5, 4, C.gold),
  // books and play
  brush: () =>
    stick(0, 16, 0, -26, 4, '#8a5b3f') +
    path('M-4 -26H4Q6 -36 0 -46Q-6 -36 -4 -26Z', '#3f4a6b') +
    line('M-4 -26H4', C.gold, 3),
  book: () =>
    path('M-24 -28Q-12 -34 0 -27V5Q-12 -2 -24 4Z', shaded('#fffaf0')) +
    path('M24 -28Q12 -34 0 -27V5Q12 -2 24 4Z', dim('#fffaf0', 0.1)) +
    line('M-24 4Q-12 -2 0 5Q12 -2 24 4', '#4fae9b', 4) +
    seam(
      'M-19 -22Q-12 -25 -5 -21M-19 -14Q-12 -17 -5 -13M-19 -6Q-12 -9 -5 -5M5 -21Q12 -25 19 -22M5 -13Q12 -17 19 -14',
      '#cdb899',
      2,
      0.9,
    ),
  // Both halves meet at x = 0, and the slightly darker right one makes the fold visible.
  newspaper: () =>
    path('M-28 -34H0V4H-28Z', shaded('#fbf3e0')) +
    path('M0 -34H28V4H0Z', dim('#fbf3e0', 0.08)) +
    rect(-24, -30, 20, 6, '#7b6a78') +
    rect(5, -20, 18, 13, '#b9c8d0') +
    seam('M-24 -18H-4M-24 -12H-4M-24 -6H-4M5 -28H23M5 -2H23', '#b8a890', 2, 0.9),
  // The holes follow the slope of the tube, which rises 22 over 48, about 0.46 for each step to
  // the right: x = 10 gives y = -2.4, x = 26 gives -9.8.
  flute: () =>
    line('M-8 6L40 -16', '#8fae4a', 6) +
    line('M-7 4L40 -17.6', lit('#8fae4a', 0.5), 1.8) +
    [10, 18, 26].map(x => circle(x, -2.4 - (x - 10) * 0.46, 1.5, C.ink)).join('') +
    line('M-8 6Q-16 14 -12 22', C.red, 3),
  // One blade, turned by quarters about its own corner and then moved to the hub at (0, -24).
  // Colours are taken by index, so a fifth blade would need a fifth colour.
  pinwheel: () =>
    stick(0, 24, 0, -20, 3.6) +
    [0, 90, 180, 270]
      .map((turn, i) =>
        path('M0 0C4 -16 18 -18 20 -8C12 -8 8 -4 0 0Z', [C.red, C.gold, C.sky, C.leaf][i], {
          transform: `translate(0 -24) rotate(${turn})`,
        }),
      )
      .join('') +
    circle(0, -24, 3.2, C.white),
  // Balls 16.4 wide at steps of 13: each upper one covers a bit of the one below, which packs them
  // tightly on the stick.
  haws: () => stick(0, 20, 0, -56, 3.2, C.woodLit) + [-8, -21, -34, -47].map(y => round(0, y, 8.2, '#e8413c')).join(''),
  fan: () =>
    stick(0, 16, 0, -10, 4.4) +
    path('M0 -8C-30 -10 -30 -48 0 -50C30 -48 30 -10 0 -8Z', shaded('#ecc885')) +
    seam('M0 -9V-47M0 -9L-14 -44M0 -9L14 -44M0 -9L-23 -32M0 -9L23 -32', '#ecc885', 2, 0.5),
  cane: () =>
    line('M0 46V-16C0 -30 -18 -30 -17 -17', '#96603e', 6) +
    line('M-1.4 44V-16', lit('#96603e', 0.5), 1.8, { opacity: 0.7 }),
  // The two balls are a gourd: 12 apart, less than their radii together, 13.4, so they merge with
  // a waist between them.
  staff: () =>
    line('M2 44Q-3 0 2 -64', '#8a5b3f', 6) +
    line('M2 -64Q12 -76 4 -84M0 -44Q-10 -50 -10 -58', '#8a5b3f', 4.4) +
    leaf(-10, -56, 8, -20) +
    leaf(5, -82, 9, 20, C.leafLit) +
    round(8, -40, 8, '#d9904a') +
    round(8, -52, 5.4, '#d9904a'),
  rod: () =>
    line('M-6 14Q20 -40 66 -66', WOOD, 4) +
    line('M66 -66V20', '#f4efe6', 1.8) +
    circle(66, 12, 5, C.red) +
    ellipse(66, 9.6, 5, 2.6, C.white),
  tea: () =>
    path('M-12 -12H12Q12 6 0 6Q-12 6 -12 -12Z', shaded('#fdf3e2')) +
    ellipse(0, -12, 12, 4, '#c98a4a') +
    path('M-10 -5Q0 0 10 -5', 'none', { stroke: '#5fa8c4', strokeWidth: 2.6 }) +
    line('M-3 -18q-4 -5 0 -10M4 -18q4 -5 0 -10', C.white, 2.6, { opacity: 0.8 }),
  // Steamer first, then the back row of two, then the front row of three, so that the front ones
  // overlap those behind.
  dumplings: () => {
    // Places are written into the path itself, without a transform. A dumpling is 18 wide and its
    // neighbours in a row stand 17 away, so they just touch.
    const one = (x: number, y: number) =>
      path(`M${x - 9} ${y + 3}Q${x} ${y - 13} ${x + 9} ${y + 3}Q${x} ${y + 6} ${x - 9} ${y + 3}Z`, '#fff8ea') +
      seam(`M${x - 5} ${y - 2}Q${x} ${y - 7} ${x + 5} ${y - 2}`, '#e8cfa0', 1.8, 0.9)
    return (
      ellipse(12, -8, 32, 9, shaded('#e0aa62')) +
      ellipse(12, -11, 28, 7, '#f6dba4') +
      one(4, -20) +
      one(21, -20) +
      one(-5, -12) +
      one(12, -11) +
      one(29, -12)
    )
  },
} satisfies Record<string, () => string>

/**
 * Derived from the table: a new entry is a valid name at once, and a misspelt one in a role or in
 * LONG fails to compile.
 */
export type ToolName = keyof typeof TOOLS
/** Long things are held beside the head, everything else before the chest. */
const LONG: ToolName[] = ['hoe', 'broom', 'net', 'reed', 'flag', 'staff', 'pinwheel', 'cane']
/**
 * A new tool counts as short until its name is added to LONG.
 */
export const isLong = (name: ToolName) => LONG.includes(name)
/**
 * There is no fallback: a string forced past the types, such as 'spoon', would throw here.
 */
export const tool = (name: ToolName) => TOOLS[name]()
