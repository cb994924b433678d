/** Brickyard: the kiln never goes out. */
import { dim, foot, line, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, chimneySmoke, drum, hoops, kiln, logs, slab } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const CLAY = '#c9694a'
const BRICKS = ['#d9805c', '#c96a4c', '#e0936a']

/** Bricks in courses with joints between them. */
function stack(courses: number, w = 0.6, l = 0.5) {
  const joint = (z: number) =>
    line(`M${-w * 75} ${-w * 37.5 - z}L0 ${-z}L${l * 75} ${-l * 37.5 - z}`, dim(CLAY, 0.4), 1.4)
  const upright = (i: number) => {
    const z = i * 8
    const shift = i % 2 ? 7 : 0
    return repeat(Math.floor((w * 75 - shift) / 14), k =>
      line(`M${-10 - shift - k * 14} ${-(10 + shift + k * 14) / 2 - z}v-8`, dim(CLAY, 0.4), 1.2),
    )
  }
  return repeat(courses, i => slab(w, l, 8, BRICKS[i % BRICKS.length], i * 8) + joint(i * 8) + upright(i))
}

/** Tall round chimney of brick. */
const stackChimney = (height: number) =>
  foot(16, 7) +
  drum(14, height, '#d27c5c', 9.5, '#5b3a3a') +
  hoops(11.5, [height * 0.5], '#f0b08c', 4) +
  hoops(10, [height - 6], C.white, 5)

export function brickYard(level: Level): Art {
  const shed = body(level, {
    box: [0.2, 0.2, by(level, 1.5, 1.75), 1.0],
    colour: CLAY,
    wall: 'brick',
    ...(level === 1 && { tint: undefined }),
    ground: [onL(0.3, 'gate', { w: 44 }), onL(0.78, 'window'), onR(0.5, 'window')],
    upper: [
      onL(0.2, 'window'),
      onL(0.5, 'board', { sign: '材', color: '#9a4a3a' }),
      onL(0.8, 'window'),
      onR(0.5, 'window'),
    ],
  })
  const chimney = by(level, 0, 0, 120, 140, 156)
  return grown(level, {
    size: [2, 3],
    seed: 53,
    volumes: [shed, lookout(shed)],
    things: [
      [1, 1.05, 2.0, kiln(by(level, 1, 1.1, 1.15, 1.2, 1.25))],
      [3, 0.42, 1.62, stackChimney(chimney)],
      [1, 1.9, 2.05, stack(by(level, 2, 3, 4, 5, 6))],
      [2, 0.62, 2.84, stack(by(level, 0, 2, 2, 3, 4), 0.5, 0.4)],
      [1, 1.5, 2.72, logs(0.9)],
      [2, 1.92, 1.2, banner('材', '#a84a3a', 0.85)],
    ],
    moving: [[3, 0.42, 1.62, chimney + 4, chimneySmoke()]],
  })
}
