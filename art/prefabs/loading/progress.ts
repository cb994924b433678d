/** The bar of the loading views, and the little truck that drives on it. */
import { TRUCKS } from '../../icons/trucks.ts'
import { at } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { swing } from '../clips.ts'
import { bright } from '../letters.ts'
import { label, node, picture, type Traits, track } from '../nodes.ts'
import { barPictures, drawn, outlined } from '../pictures.ts'

const WIDTH = 580
const HEIGHT = 38
/** The game drives the car over the width of `progress`: less than the track, so that both wheels stay on it. */
const WAY = WIDTH - 96

const car = () =>
  node(
    'car',
    { x: -WAY / 2, y: HEIGHT / 2 - 2 },
    picture('body', 'car', { animation: { seconds: 0.4, loop: true, tracks: { '': { y: swing(0, 2.5, 0.4) } } } }),
  )

export const progress = (percent: Traits) =>
  node(
    'progress',
    { size: [WAY, HEIGHT], align: { bottom: 178 }, progressBar: { bar: 'track/bar' } },
    track('track', { size: [WIDTH, HEIGHT] }),
    car(),
    label('percent', bright(24), percent),
  )

export const progressPictures = () => ({
  ...barPictures(HEIGHT, C.gold),
  car: drawn(outlined(at(0, -44, TRUCKS['truck-2'][1](), 0.92))),
})
