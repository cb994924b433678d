/** Land that can be reclaimed: its sign, and the countdown of the work. */
import { at, dim, ellipse, fade, line, lit, path, rect, sized } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import { tuft } from '../../props/plants.ts'
import { FLOATING } from '../clips.ts'
import { bright } from '../letters.ts'
import { FOOT, label, node, picture } from '../nodes.ts'
import { drawn, outlined } from '../pictures.ts'
import { disc, tick } from '../signs.ts'
import { balloon, onRim, TAPPABLE } from './balloon.ts'
import { countdown, medal } from './countdowns.ts'

export const AREAS = {
  // The game puts it on a tile's front corner; the post stands in the tile's middle.
  'prefab/areasign/areasignui': () =>
    node('ui', { size: [170, 190], anchor: FOOT }, picture('sign', 'area-sign', { y: 34 })),
  'prefab/areaprogress/areaprogressui': () =>
    node(
      'ui',
      {},
      countdown('work-reclaim', label('text', bright(26), { text: '开垦中', x: 26, y: 40 })),
      node('finish', { ...TAPPABLE, button: true, hidden: true }, picture('bg', 'area-done', { animation: FLOATING })),
    ),
}

/** About 64 across. */
function spade() {
  const handle = line('M0 -26V8', C.wood, 7) + line('M-9 -29H9', C.woodDim, 7)
  const blade = path('M-14 4H14V20Q12 31 0 36Q-12 31 -14 20Z', fade(lit(C.slate, 0.7), C.slate))
  return outlined(at(0, 0, handle + blade + line('M0 5V19', dim(C.slate), 3), 1, 38), 1.8)
}

function sign() {
  const post = rect(-8, -146, 16, 148, fade(C.wood, C.woodDim, 0, 0, 1, 0), 5)
  const board =
    rect(-74, -31, 148, 70, C.woodDim, 13) +
    rect(-74, -35, 148, 68, fade(lit(C.woodLit), C.woodLit), 13) +
    rect(-66, -27, 132, 52, C.paper, 8) +
    text('可开垦', 0, 12, 36, C.door, { face: 'heavy', anchor: 'middle' })
  const ground = ellipse(16, 0, 52, 15, C.shadow, { opacity: 0.26 }) + ellipse(0, -1, 30, 11, C.earthDim)
  const grass = at(-17, 6, tuft(1.3)) + at(12, 8, tuft(1))
  return ground + at(34, -26, spade(), 0.9, -52) + outlined(post + at(0, -100, board, 1, -3)) + grass
}

export const areaPictures = () => ({
  'area-sign': drawn(sign(), 170),
  'work-reclaim': medal(sized(0.66, spade())),
  'area-done': drawn(balloon(sized(0.95, spade()) + onRim(disc(C.leaf, tick())), C.leaf)),
})
