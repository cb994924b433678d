/** Words on the map, and the red point. */
import type { ClipData } from '../../../src/engine/formats/PrefabData.ts'
import { circle, fade, lit, path, points, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { swing } from '../clips.ts'
import { bright, inked } from '../letters.ts'
import { FOOT, label, node, picture } from '../nodes.ts'
import { drawn, outlined, stretchable } from '../pictures.ts'

const POP_UP: ClipData = {
  seconds: 2,
  tracks: {
    bg: {
      scale: [
        [0, 0.5, 'back'],
        [0.25, 1],
      ],
      y: [
        [0, 110, 'out'],
        [0.25, 150],
        [1.7, 150, 'in'],
        [2, 180],
      ],
      opacity: points('0 0, 0.1 255, 1.7 255, 2 0'),
    },
  },
}

const BEATING: ClipData = { seconds: 1.2, loop: true, tracks: { '': { scale: swing(1, 1.16, 1.2) } } }

export const LABELS = {
  'prefab/buildBase/buildBaseUI': () => node('ui', {}, node('bg', {}, label('name', bright(48, C.woodDim), { y: 8 }))),
  'prefab/buildinfo/buildinfoui': () =>
    node(
      'ui',
      { animation: POP_UP },
      picture(
        'bg',
        'name-board',
        { size: [120, 62], layout: { padding: 32 } },
        label('name', { face: 'title', size: 32, color: C.paper }),
      ),
    ),
  'prefab/buildredpoint/buildRedPointUI': () =>
    node('ui', {}, picture('redbg', 'red-point', { x: -8, y: 84, animation: BEATING })),
  'prefab/speak/NpcSpeakui': () =>
    node(
      'ui',
      { size: [112, 100], anchor: FOOT, layout: {} },
      picture('bg', 'paper', { y: 52, size: [96, 64], layout: { padding: 24 } }, label('talk', inked(27))),
      picture('tail', 'paper-tail', { y: 20 }),
    ),
}

const nameBoard = () =>
  rect(-32, -31, 64, 62, C.ink, 20) +
  rect(-29, -28, 58, 56, fade(C.wood, C.woodDim), 17) +
  rect(-24, -23, 48, 46, 'none', 12, { stroke: C.gold, strokeWidth: 2.4 })

const exclamation = rect(-2.6, -9, 5.2, 11, C.white, 2.6) + circle(0, 6.4, 2.8, C.white)

/** Its (0, 0) lies on the lower edge of the paper, whose line it covers. */
const tail = () =>
  path('M-15 -2Q-6 6 -2 16Q0 19 2 16Q6 6 15 -2Z', C.ink) + path('M-13 -5Q-3 4 0 12Q3 4 13 -5Z', C.white)

export const labelPictures = () => ({
  'name-board': stretchable(nameBoard(), [64, 62]),
  paper: stretchable(rect(-32, -32, 64, 64, C.ink, 28) + rect(-29, -29, 58, 58, C.white, 25), [64, 64], true),
  'paper-tail': drawn(tail()),
  'red-point': drawn(
    outlined(circle(0, 0, 18, C.white), 1.6) + circle(0, 0, 14, fade(lit(C.red), C.red)) + exclamation,
  ),
})
