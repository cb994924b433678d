/** Over a workshop or a field: the tray with its products, or the sign that it waits for hands. */
import { good } from '../../icons/index.ts'
import { rect, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { bright, COUNTDOWN } from '../letters.ts'
import { bar, FOOT, holder, label, node, picture } from '../nodes.ts'
import { barPictures, drawn, stretchable } from '../pictures.ts'
import { disc, exclamation, tick } from '../signs.ts'
import { balloon, onRim } from './balloon.ts'
import { BAR_HEIGHT } from './countdowns.ts'

const SLOT: [number, number] = [92, 104]
const TRAY_MIDDLE = 66
/** A slot is still a thumb wide at the map's usual scale, and neighbouring fields stay in sight. */
const TRAY_SCALE = 0.78
const THIN_BAR = 22

/** The template lies in the middle of the tray, where the guide shows how to sweep. */
const slot = () =>
  node(
    'itemRoot',
    { y: TRAY_MIDDLE, size: SLOT, hidden: true },
    picture('bg', 'slot'),
    holder('image', 72),
    bar('progressBar', { y: -34, size: [84, THIN_BAR] }),
    label('time', COUNTDOWN, { y: 62 }),
    label('num', bright(24), { x: 38, y: -26, anchor: [1, 0.5] }),
    picture('mark', 'ready', { x: 28, y: -28 }),
  )

const tray = () =>
  node(
    'produceRoot',
    {},
    picture(
      'itemListBg',
      'paper',
      { y: TRAY_MIDDLE, size: [96, 100], layout: { padding: 4 } },
      node('itemList', { size: SLOT, layout: { gap: 0 } }),
    ),
    picture('tail', 'paper-tail', { y: TRAY_MIDDLE - 50 }),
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

export const productionPictures = () => ({
  ...barPictures(THIN_BAR),
  slot: stretchable(rect(-41, -41, 82, 82, C.paperDim, 21, { opacity: 0.7 }), [82, 82]),
  ready: drawn(sized(0.9, disc(C.leaf, tick()))),
  lack: drawn(balloon(good('worker', 0, 0, 64) + onRim(disc(C.red, exclamation())), C.red)),
})
