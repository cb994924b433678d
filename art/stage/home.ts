/** Grandfather's house, with what hangs and stands before it. */
import { across, at, blot, circle, ellipse, fade, line, path, poly, repeat, rng } from '../kit/index.ts'
import { onFront } from './camera.ts'
import { homeFront, lampsAtHome } from './homeFront.ts'
import { homeRoof } from './homeRoof.ts'
import { type Hour, lamplight, lighted, outlined, SHADOW, shining } from './hours.ts'
import { largeLantern } from './largeLantern.ts'

/**
 * Later strings lie over earlier ones, so the order decides what covers what: the harvest goes
 * before the roof, and the lantern comes last. Lamps, glows and lantern stay outside `lighted`, so
 * the tint of dusk does not dull them.
 */
export function home(hour: Hour) {
  const [x, eaves] = onFront(0.1, 1.38, 0.38)
  // The lantern's cord starts 58 above its middle, which is 46.4 at the size of 0.8 used below.
  // With the middle 54 under the eaves point, the cord starts 7.6 under it; a new size needs a new
  // distance here.
  const lantern = eaves + 54
  // Used twice: the wide glow lies under harvest and roof, the small one over them. By day it
  // gives an empty string, which adds nothing to the picture.
  const light = (reach: number, opacity: number) =>
    hour === 'evening' ? shining(lamplight(x, lantern, reach, opacity)) : ''
  return [
    lighted(hour, 'house', [
      blot(...onFront(0.7, 0, 0.3), 330, 34, SHADOW, 0.4),
      outlined(homeFront()),
      outlined(doorstep(), 2.2),
      outlined(shoes(...onFront(0.5, 0.07, 0.17)), 1.6),
    ]),
    hour === 'evening' ? lampsAtHome() : outlined(nest(...onFront(0.47, 1.225, 0.08)), 1.8),
    light(170, 0.8),
    lighted(hour, 'byTheLamp', outlined(harvest(), 2)),
    lighted(hour, 'house', outlined(homeRoof(), 3)),
    light(70, 0.5),
    outlined(largeLantern(x, lantern, 0.8, hour), 2.2),
  ].join('')
}

function doorstep() {
  const [from, to, height, near] = [0.2, 0.78, 0.07, 0.27]
  // The back runs from left to right and the front from right to left, so that joining them goes
  // once round the tread. In the other order the outline would cross itself.
  const back = [onFront(from, height, 0.02), onFront(to, height, 0.02)]
  const front = [onFront(to, height, near), onFront(from, height, near)]
  const foot = [onFront(from, 0, near), onFront(to, 0, near)]
  const side = [back[1], front[0], foot[1], onFront(to, 0, 0.02)]
  return (
    path(poly([...back, ...front]), fade('#e9dfd4', '#d8ccc2')) +
    path(poly([front[1], front[0], foot[1], foot[0]]), fade('#c9bdb8', '#aea1a4')) +
    path(poly(side), '#9d909c')
  )
}
/** Somebody is at home. */
const shoes = (x: number, y: number) =>
  [0, 1]
    .map(i => {
      const shoe =
        path('M-9 0C-10 -8 -4 -10 2 -8C10 -5 20 -4 21 2C21 7 -8 7 -9 0Z', '#44507a') +
        path('M-6 -3C-5 -7 0 -8 4 -6C6 -3 0 0 -6 -3Z', '#fff3dd') +
        line('M-8 4Q6 8 20 4', '#fffaf0', 2.6)
      return at(x + i * 14, y + i * 4, shoe, 0.85)
    })
    .join('')

/** Where the swallows come home to. */
function nest(x: number, y: number) {
  // The young are drawn before the mud, whose rim then hides the lower part of their heads. The
  // middle one sits 4 higher and has the wider beak.
  const young = [-13, 0, 13].map((aside, i) => {
    const beak = i === 1 ? 'M-5 -2L0 -9L5 -2L0 3Z' : 'M-5 0L0 -4L5 0L0 3Z'
    const head = circle(0, 0, 8, '#47496e') + ellipse(0, 4, 5, 4, '#fff3e0') + path(beak, '#ffc23d')
    return at(aside, i === 1 ? -9 : -5, head + circle(-4, -3, 1.3, '#ffffff') + circle(4, -3, 1.3, '#ffffff'))
  })
  const mud =
    path('M-28 -2Q-14 3 0 2T28 -2C28 18 14 26 0 26C-14 26 -28 18 -28 -2Z', fade('#c0916a', '#8f6248')) +
    line('M-22 6q6 3 11 1M-6 9q7 3 13 0M10 6q6 1 10 -1M-15 15q6 3 11 1M3 17q6 2 11 -1', '#6f4a3a', 2.4, {
      opacity: 0.6,
    }) +
    line('M-26 0Q-14 5 0 4T26 0', '#e3bd92', 2.4)
  return at(x, y, young.join('') + mud, 0.8)
}

/** It dries under the eaves. */
const harvest = () =>
  [
    maize(...onFront(0.025, 1.23, 0.12), 0.74),
    chillies(...onFront(0.135, 1.22, 0.12), 0.74),
    maize(...onFront(0.965, 1.2, 0.06), 0.95),
    chillies(...onFront(1.585, 1.2, 0.06), 1.15),
    maize(...onFront(1.8, 1.2, 0.06), 1.25),
  ].join('')
function maize(x: number, y: number, size: number) {
  const cob =
    path('M-7 -8C-9 6 -5 22 0 26C6 22 9 6 7 -8Z', across('#ffe27a', '#f8bf3c', '#dc9428')) +
    line('M-3 -4V18M2 -4V20M-6 2H6M-6 8H6M-5 14H5', '#d08a22', 1.2, { opacity: 0.6 }) +
    path('M-8 -8Q-6 -18 0 -18Q6 -18 8 -8Q4 -3 0 -8Q-4 -3 -8 -8Z', '#f3e2b0')
  // Cobs alternate left and right, each pair 17 below the last. For i = 3 the cob hangs at 8, 4 +
  // 17 + 6 = 27, turned by -13; for i = 8 at -8, 72, turned by 13.
  const cobs = repeat(9, i => {
    const side = i % 2 ? 1 : -1
    return at(side * 8, 4 + Math.floor(i / 2) * 17 + (i % 2) * 6, cob, 1, side * -13)
  })
  return at(x, y, line('M0 -26V0', '#8a5a42', 3) + cobs, size)
}
function chillies(x: number, y: number, size: number) {
  // The rounded place is the seed, so bunches at different places get seeds of their own, and
  // moving one sideways can change its pods too.
  const random = rng(Math.round(x))
  // The last pod hangs at 21 * 4 = 84, just above the end of the string at 86. More pods need a
  // longer string.
  const pods = repeat(22, i => {
    const side = i % 2 ? 1 : -1
    const pod = path('M-3 0C-4 10 -2 20 3 26C5 16 5 6 3 0Z', random.pick(['#e5503f', '#d23d35', '#f26a4a']))
    return at(side * 2, i * 4, pod + line('M0 1v-4', '#5b9450', 2.4), 1, side * -34 + random.range(-8, 8))
  })
  const shine = line('M-9 20q-2 6 0 10M8 44q2 5 0 9M-8 66q-2 5 0 8', '#ffc2a8', 2, { opacity: 0.8 })
  return at(x, y, line('M0 -26V86', '#8a5a42', 2.4) + pods + shine, size)
}
