/** The kite that carries a gift over a visited village. */
import type { Keys } from '../../../src/engine/formats/Keys.ts'
import type { SkeletonData } from '../../../src/engine/formats/SkeletonData.ts'
import { FOOT, node } from '../nodes.ts'
import { BOW_STEP, CORD } from './kitePictures.ts'

const SKELETON = 'spine/widget/kite/spine'

export const KITE = {
  'prefab/giftobject/GiftUI': () =>
    node(
      'ui',
      { size: [190, 310], anchor: FOOT, button: true },
      node('kite', { skeleton: { path: SKELETON, loop: 'animation' } }),
    ),
}

const SECONDS = 3.2
const STEPS = 16
const BOWS = ['bow0', 'bow1', 'bow2']

/** One swing to both sides, `late` rounds after the wind. */
const wave = (reach: number, late = 0): Keys =>
  Array.from({ length: STEPS + 1 }, (_, step) => [
    (step * SECONDS) / STEPS,
    Math.round(10 * reach * Math.sin(2 * Math.PI * (step / STEPS - late))) / 10,
  ])

export const KITE_SKELETON = {
  [SKELETON]: (): Omit<SkeletonData, 'atlases'> => ({
    bounds: [-95, -310, 190, 310],
    bones: [
      { name: 'ground', y: -22 },
      { name: 'gift', parent: 'ground', y: -56 },
      { name: 'cord', parent: 'gift', y: -28 },
      { name: 'kite', parent: 'cord', y: -CORD, rotation: -12 },
      { name: 'bow0', parent: 'kite', y: 58, rotation: -32 },
      { name: 'bow1', parent: 'bow0', y: BOW_STEP, rotation: -12 },
      { name: 'bow2', parent: 'bow1', y: BOW_STEP, rotation: -12 },
    ],
    slots: [
      { name: 'shadow', bone: 'ground', picture: 'kite-shadow' },
      { name: 'cord', bone: 'cord', picture: 'kite-cord' },
      ...BOWS.map(name => ({ name, bone: name, picture: `kite-${name}` })),
      { name: 'kite', bone: 'kite', picture: 'kite' },
      { name: 'gift', bone: 'gift', picture: 'kite-gift' },
    ],
    animations: {
      animation: {
        seconds: SECONDS,
        bones: {
          gift: { y: wave(8, 0.25), rotation: wave(4, 0.1) },
          cord: { rotation: wave(4) },
          kite: { rotation: wave(7, 0.12) },
          ...Object.fromEntries(BOWS.map((name, index) => [name, { rotation: wave(16, 0.3 + 0.15 * index) }])),
        },
      },
    },
  }),
}
