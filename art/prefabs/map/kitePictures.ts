/** The parts of the gift kite, each about its joint. */
import { at, circle, dim, ellipse, fade, line, lit, path, rect } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { drawn, outlined } from '../pictures.ts'

export const CORD = 132
export const BOW_STEP = 28

function sail() {
  const quarter = (x: number, y: number, colour: string) =>
    path(`M0 -10L${x} -10Q${x * 0.42} ${(y - 10) * 0.46} 0 ${y}Z`, colour)
  const cloth =
    quarter(-58, -62, lit(C.red, 0.15)) + quarter(58, -62, C.gold) + quarter(-58, 62, C.gold) + quarter(58, 62, C.red)
  const emblem = circle(0, -8, 21, C.paper) + text('福', 0, 2, 28, C.red, { face: 'heavy', anchor: 'middle' })
  return outlined(cloth + line('M0 -62V62M-58 -10H58', C.woodLit, 4)) + emblem
}

const bow = (colour: string) =>
  drawn(
    line(`M0 0V${BOW_STEP}`, C.ink, 2.4) +
      at(0, BOW_STEP - 4, outlined(path('M0 0L-13 -8V8L13 -8V8Z', colour) + circle(0, 0, 3.6, dim(colour)), 1.6)),
  )

function gift() {
  const loops = line('M0 -22C-26 -48 -32 -18 0 -22C32 -18 26 -48 0 -22', C.red, 6.5)
  const box = rect(-28, -10, 56, 44, fade(dim(C.gold, 0.14), C.gold), 6) + rect(-33, -22, 66, 18, lit(C.gold, 0.4), 5)
  return outlined(loops + box + rect(-7, -22, 14, 56, C.red))
}

export const kitePictures = () => ({
  kite: drawn(sail()),
  'kite-cord': drawn(line(`M0 0V${-CORD}`, C.ink, 4.4) + line(`M0 0V${-CORD}`, C.white, 2), 140),
  'kite-bow0': bow(C.jade),
  'kite-bow1': bow(C.pink),
  'kite-bow2': bow(C.sky),
  'kite-gift': drawn(gift()),
  'kite-shadow': drawn(ellipse(8, 0, 38, 14, C.shadow, { opacity: 0.26 })),
})
