/** Over a workshop or a field: the tray with its products, or the sign that it waits for hands. */
import { good } from '../../icons/index.ts'
import { down, path, rect, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { bright, COUNTDOWN } from '../letters.ts'
import { bar, FOOT, holder, label, node, picture } from '../nodes.ts'
import { barPictures, drawn, stretchable } from '../pictures.ts'
import { disc, exclamation, tick } from '../signs.ts'
import { balloon, onRim } from './balloon.ts'
import { BAR_HEIGHT } from './countdowns.ts'

/** What a finger touches. It is higher than the shelf, so that the shelf can be low and the village stays in sight. */
const SLOT: [number, number] = [84, 104]
const ROW_MIDDLE = 64
const SHELF = 66
const SHELF_MIDDLE = 56
const TRAY_SCALE = 0.78
const THIN_BAR = 22

/** The template lies in the middle of the tray, where the guide shows how to sweep. */
const slot = () =>
  node(
    'itemRoot',
    { y: ROW_MIDDLE, size: SLOT, hidden: true },
    holder('image', 72),
    bar('progressBar', { y: -40, size: [78, THIN_BAR] }),
    label('time', COUNTDOWN, { y: 50 }),
    label('num', bright(24), { x: 38, y: -26, anchor: [1, 0.5] }),
    picture('mark', 'ready', { x: 26, y: -27 }),
  )

/** Goods stand on a low shelf and look out above it. */
const tray = () =>
  node(
    'produceRoot',
    {},
    picture(
      'itemListBg',
      'shelf',
      { y: SHELF_MIDDLE, size: [SLOT[0], SHELF], layout: { padding: 4 } },
      picture('tail', 'shelf-tail', { y: -SHELF / 2 }),
      node('itemList', { y: ROW_MIDDLE - SHELF_MIDDLE, size: SLOT, layout: { gap: 0 } }),
    ),
  )

export const PRODUCTION = {
  'prefab/producewait/producewaitui': () => node('ui', { scale: TRAY_SCALE }, tray(), slot()),
  'prefab/producewaiting/producewaitingui': () =>
    node(
      'ui',
      { size: [140, 150], anchor: FOOT },
      bar('progress', { y: 20, size: [140, BAR_HEIGHT] }, label('time', bright(25), { text: '缺人手' })),
      picture('lack', 'lack', { y: 34 }),
    ),
}

const [EDGE, PAPER] = [2.8, '#fffaf0']
/** Paper with a thin line: less than a sign, so that roofs and fields stay in front. */
const shelf = (w: number, h: number) =>
  rect(-w / 2, -h / 2, w, h, C.woodDim, 26) +
  rect(EDGE - w / 2, EDGE - h / 2, w - 2 * EDGE, h - 2 * EDGE, down(C.white, PAPER, C.paperDim), 26 - EDGE)
/** Covers the line where it begins. */
const shelfTail = path('M-14 -1L0 16L14 -1Z', C.woodDim) + path('M-11 -3.4L0 11.6L11 -3.4Z', C.paperDim)

export const productionPictures = () => ({
  ...barPictures(THIN_BAR),
  shelf: stretchable(shelf(64, SHELF), [64, SHELF]),
  'shelf-tail': drawn(shelfTail),
  ready: drawn(sized(0.72, disc(C.leaf, tick()))),
  lack: drawn(balloon(good('worker', 0, 0, 64) + onRim(disc(C.red, exclamation())), C.red)),
})
