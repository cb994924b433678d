/** The titles over a reward: they arrive, and stay. */
import { ear, leaf } from '../icons/bodies/plants.ts'
import { dim, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { glide, keys, pop, sum, wobble } from './making/motions.ts'
import { glow, rays, SUNLIGHT } from './parts/lights.ts'
import { thing } from './parts/pictures.ts'
import { hoppingWords, ribbon } from './parts/ribbon.ts'
import { burst, times, twinkles } from './parts/showers.ts'
import { blossom, confetti, leaflet, sparkle, starlet } from './parts/trinkets.ts'

const SECONDS = 2

/** Plants that spring up behind the ribbon and spread like a fan. */
function fan(plant: string, count: number, spread: number): Layer[] {
  return times(count, i => {
    const place = (i % 2 ? 1 : -1) * (1 - Math.floor(i / 2) / ((count - 1) / 2))
    return {
      picture: thing(plant, 260),
      start: 0.2 + Math.abs(place) * 0.15,
      x: place * spread,
      y: -34 + Math.abs(place) * 6,
      rotation: sum(glide(0, place * 56, 0.3), wobble(place * 14, { start: 0.25, seconds: 1.2 })),
      scale: pop(0.45, 1 - Math.abs(place) * 0.1),
    }
  })
}

function title(words: string, colour: string, { behind, before }: Record<'behind' | 'before', Layer[]>): Effect {
  const layers = [
    ...behind,
    ribbon(colour),
    { start: 0.25, y: -6, children: hoppingWords(words, 62, dim(colour, 0.75)) },
    ...before,
  ]
  return { bounds: [-290, -156, 580, 230], stands: true, animations: { get: { seconds: SECONDS, layers } } }
}

const fanfare = (words: string) =>
  title(words, C.red, {
    behind: [
      glow(560, C.terra, { additive: true, y: -40, scaleY: 0.7, alpha: keys([0, 0], [0.3, 0.8], [1.2, 0.45]) }),
      rays(540, C.gold, {
        additive: true,
        y: -60,
        scale: glide(0, 1, 0.5),
        rotation: glide(-50, 0, SECONDS),
        alpha: keys([0.4, 1], [SECONDS, 0.4]),
      }),
      ...fan(ear(0, 0, -90, C.straw, 6, 14), 7, 96),
    ],
    before: [
      { picture: starlet(), start: 0.45, y: -70, scale: pop(0.45, 1.5), rotation: glide(-140, 0, 0.4) },
      burst(confetti(), { count: 26, reach: [360, 190], from: 0.3, start: 0.25, seconds: 1.6, fall: 120, spin: 600 }),
      twinkles(sparkle(), points('-190 -70, 170 -96, -90 -130, 236 -20'), { start: 0.7, seconds: 1.25 }),
    ],
  })

export const rewardTitle = () => fanfare('恭喜获得')
export const levelUpTitle = () => fanfare('升级啦')

/** After a wrong answer: no fanfare, but a young shoot. */
export const consolationTitle = () =>
  title('再接再厉', C.jade, {
    behind: [
      glow(520, SUNLIGHT, { y: -30, scaleY: 0.6, alpha: glide(0, 0.3, 0.5) }),
      ...fan(leaf(0, 0, 92, -90), 5, 44),
    ],
    before: [
      { picture: blossom(C.white), start: 0.5, y: -68, scale: pop(0.45, 1.4), rotation: glide(-90, 0, 0.5) },
      burst([leaflet()], { count: 8, reach: [320, 130], from: 0.5, start: 0.3, seconds: 1.5, fall: 80, size: 0.8 }),
    ],
  })
