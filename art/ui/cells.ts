/** Cells for goods and cards: the frame tells the quality. */
import { dim, fade, grad, lit, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'

/** Seven qualities, from plain to legendary. Colour plus a count of pips, so that it also reads without colour. */
export const QUALITY = [
  ['#cfc3b4', '#f7efe2'],
  ['#8ac657', '#ecf8d2'],
  ['#5fb4e0', '#def3fb'],
  ['#a583e0', '#efe4fb'],
  ['#f59c3c', '#ffeccb'],
  ['#ea5a56', '#ffe0d8'],
  ['#f7c33a', '#fff6c2'],
] as const
const RAYS_FROM = 3
const LEGENDARY = 6

const RAYS = [
  'M58 58L30 11H46ZM58 58L70 11H86ZM58 58L107 30V46ZM58 58L107 70V86Z',
  'M58 58L86 107H70ZM58 58L46 107H30ZM58 58L9 86V70ZM58 58L9 46V30Z',
].join('')

function pip(i: number, quality: number, colour: string) {
  const x = 58 + (i - (quality - 1) / 2) * 11
  const diamond = (r: number) => `M${x} ${110 - r}L${x + r} 110L${x} ${110 + r}L${x - r} 110Z`
  return path(diamond(5.6), dim(colour, 0.5)) + path(diamond(3.4), C.white)
}

/** 116 x 116. */
export function cell(quality: number) {
  const [colour, ground] = QUALITY[quality]
  const rainbow = grad(
    [
      [0, '#fff2a0'],
      [0.35, '#f7b93a'],
      [0.65, '#ff9a8a'],
      [1, '#b58cf0'],
    ],
    0,
    0,
    1,
    1,
  )
  const rim = quality === LEGENDARY ? rainbow : fade(lit(colour, 0.35), colour)
  const parts = [
    rect(0, 3, 116, 116, '#c89b6c', 26, { opacity: 0.5 }),
    rect(0, 0, 116, 116, dim(colour, 0.42), 26),
    rect(2.5, 2.5, 111, 111, rim, 24),
    rect(9, 9, 98, 98, dim(colour, 0.16), 18),
    rect(9, 11, 98, 96, fade('#fffdf6', ground), 17),
    quality >= RAYS_FROM ? path(RAYS, colour, { opacity: 0.17 }) : '',
    repeat(quality, i => pip(i, quality, colour)),
  ]
  return parts.join('')
}
