/** Tofu workshop: bean milk drips through a cloth under a tripod. */
import { aslant, at, ellipse, foot, lit, path, repeat, sized } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { banner, barrel, beam, drum, hoops, mill, sack, slab, table } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

/**
 * Shared by the cloth bag and the blocks of tofu.
 */
const CLOTH = '#fffaf0'

/** Tripod with a swelling cloth over a tub. */
function strainer(scale: number) {
  // The lowest point of the bag is at -23 and the milk in the tub stands at -18, so a small gap
  // remains for the dripping.
  const bag = 'M-27 -66C-22 -40 -14 -26 0 -23C14 -26 22 -40 27 -66C12 -60 -12 -60 -27 -66Z'
  const light = aslant(CLOTH, '#fff3da', '#d9c8cf')
  // The back leg comes before the tub and the bag, which hide most of it; the two front legs come
  // after them and cross in front. All three meet near -90, under the red cap. The crossbar
  // reaches 29 to either side, just past the 27 of the bag, so that the cloth seems tied to it.
  return sized(
    scale,
    foot(30, 13) +
      beam([0, -16], [0, -88], 5) +
      drum(24, 18, C.wood, 26, '#fffdf5') +
      hoops(24.6, [5, 13], C.woodDim, 2.4) +
      ellipse(-4, -18, 12, 4, C.white) +
      path(bag, light) +
      path('M-27 -66C-12 -60 12 -60 27 -66C12 -72 -12 -72 -27 -66Z', lit('#e9dccb', 0.3)) +
      beam([-34, 2], [0, -90], 5.4) +
      beam([34, 2], [0, -90], 5.4) +
      beam([-29, -66], [29, -66], 4.4) +
      ellipse(0, -90, 5, 4, C.red),
  )
}

/** A low table with white blocks on it. */
function tofuTable() {
  // The measures must be those of the table drawn below, or the blocks would not line up with its
  // top.
  const f = frame(0.6, 0.42)
  // Blocks stand three to a row. Block 5 is in column 2 of row 1, with its near corner at 0.2 +
  // 0.36 = 0.56 and 0.2 + 0.18 = 0.38, still inside 0.6 by 0.42. A step of 0.18 and a width of
  // 0.14 leave gaps of 0.04.
  const cube = (i: number) =>
    at(...f(0.2 + (i % 3) * 0.18, 0.2 + Math.floor(i / 3) * 0.18, 18), slab(0.14, 0.14, 9, CLOTH))
  // The table comes first, then the back row, then the front row, so nearer blocks cover further
  // ones.
  return table(0.6, 0.42, 14) + repeat(6, cube)
}

export function tofuShop(level: Level): Art {
  const house = body(level, {
    box: [0.2, 0.2, by(level, 1.5, 1.75), 1.05],
    colour: C.slate,
    chimney: [0.55, 0.5],
    ground: [onL(0.72, 'door', { color: C.wood }), onL(0.26, 'window', { w: 34 }), onR(0.5, 'window')],
    upper: [
      onL(0.24, 'window'),
      onL(0.76, 'window'),
      onL(0.5, 'board', { sign: '豆', color: '#3f6f94' }),
      onR(0.5, 'window'),
    ],
  })
  // The house widens to 1.75 at most and its front stays at y 1.05. Sack, barrel and banner stand
  // beyond the one, strainer, mill and tofu table beyond the other.
  return grown(level, {
    size: [2, 2],
    seed: 31,
    volumes: [house],
    things: [
      [1, 0.48, 1.46, strainer(by(level, 0.82, 0.9, 0.95, 1))],
      [1, 1.02, 1.78, mill(0.85)],
      [1, 1.88, 0.5, sack(0.9)],
      [2, 1.88, 0.8, barrel(0.85)],
      [2, 1.92, 1.24, banner('豆', '#4f86ad', 0.85)],
      [3, 1.66, 1.84, tofuTable()],
      roofSign(house, '豆', C.slate, 0.6),
    ],
  })
}
