/** Contact sheet of the interface: its pieces, where they are cut for stretching, and the palette. */

import { good } from '../icons/index.ts'
import { at, line, rect } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import * as ui from '../ui/index.ts'
import { heading, save } from './layout.ts'

const BROWN = '#7b432c'
const SOFT = '#8d6a4f'
const note = (x: number, y: number, words: string) => text(words, x, y, 17, SOFT)
const middle = { anchor: 'middle' } as const

/**
 * Order matters: the window comes first, and tabs, card, inset and words are laid over it. The
 * places are absolute on the sheet, so moving the window means moving all that lies in it.
 */
const windows = [
  ui.window_(30, 78, 690, 380, '仓库'),
  ui.tabs(58, 146, 440, ['全部', '粮食', '材料'], 0),
  ui.card(54, 208, 642, 216),
  ui.inset(74, 228, 602, 60),
  text('inset() 放在 card() 上，card() 放在纸上', 96, 267, 24, C.ink),
  text('正文 24 px 加粗，最小 20 px', 84, 340, 24, C.ink),
  text('小字 20 px：说明、时间、等级', 84, 384, 20, '#9a6a4f'),
  note(30, 486, 'window_() = panel + eave + plaque + close'),
]

const KINDS: [ui.Btn, string][] = [
  ['primary', '开始制作'],
  ['secondary', '取消'],
  ['ad', '免费加速'],
  ['danger', '拆除'],
  ['off', '材料不足'],
]
const buttons = [
  ...KINDS.map(([kind, label], i) => {
    // A button that is off is shown in its normal state alone. Rows are 100 apart for buttons 84
    // high, which leaves 16 between them; the fifth ends at 568, above the note at 596.
    const pressed = kind === 'off' ? '' : ui.button(1040, 84 + i * 100, 180, 84, '按下', kind, { pressed: true })
    return ui.button(770, 84 + i * 100, 250, 84, label, kind) + pressed
  }),
  note(770, 596, 'button(): normal and pressed; 84 high'),
  ui.button(1250, 84, 160, 68, '前往', 'secondary'),
  ui.button(1250, 170, 160, 56, '领取'),
  ui.button(1250, 250, 160, 68, '购买', 'primary', { ico: 'coin' }),
  note(1250, 342, '68 and 56 high, with icon'),
  ui.round(1010, 670, 108, 'hammer', '建造', { badge: '3', c: '#c9ec8e' }),
  ui.round(1140, 670, 88, 'wrapped-gift', '签到', { badge: true }),
]

/**
 * Read by the index of a quality, so it needs at least as many goods as `ui.QUALITY` has entries.
 */
const IN_CELLS = ['apples', 'tofu', 'honey', 'mooncake', 'tea', 'lantern', 'peaches']
const marks = [
  ui.counter(1250, 370, 200, 'coin', '12,680'),
  ui.counter(1250, 436, 200, 'gem-stone', '350'),
  ui.progress(1250, 510, 200, 0.64, '04:12'),
  ui.progress(1250, 556, 200, 0.3, '', '#ffc94d', 24),
  ...ui.QUALITY.map(([name], quality) => {
    const x = 30 + quality * 132
    const label = text(name, x + 58, 766, 22, C.ink, { ...middle, face: 'heavy' })
    // The amounts run 2, 9, 16 and so on up to 44 for the seventh, which shows numbers of one and
    // of two digits.
    return ui.cell(x, 620, quality, good(IN_CELLS[quality]), String(quality * 7 + 2)) + label
  }),
  note(30, 796, 'cell(): seven qualities, colour + pips'),
  ui.badge(1220, 650) + ui.badge(1264, 650, '5') + ui.badge(1316, 650, '99'),
  note(1200, 700, 'badge()'),
  ui.bubble(1200, 730, 250, 74, text('今天的豆子真香！', 1325, 776, 25, C.ink, middle)),
  ui.toast(1000, 800, '仓库已满'),
]

/** The sources for nine-slicing, with their cuts in red; buttons are cut alike. */
function pieces() {
  // The left edge of the next piece. Pieces differ in width, so it is moved on within the map,
  // after the drawing has used it: the width of the piece and a gap of 46.
  let x = 30
  const cut = (d: string) => line(d, '#ff2a5f', 1.6, { strokeDasharray: '4 4' })
  // One button stands for all, and its name loses "-primary" in the caption below. The panel's
  // shadow is left out too.
  const shown = Object.entries(ui.PIECES).filter(
    ([name]) => name !== 'panel-shadow' && (name === 'button-primary' || !name.startsWith('button')),
  )
  return shown.map(([name, [w, h, [left, top, right, bottom], svg]]) => {
    // Cuts are distances from the edges: a piece 100 wide with 20 at the left and 30 at the right
    // gets lines at 20 and 70. The left value decides for both upright lines, the top value for
    // both level ones; with 0 there, a piece has no cut that way. The lines reach 5 beyond the
    // piece to be seen against it.
    const upright = left ? cut(`M${left} -5V${h + 5}M${w - right} -5V${h + 5}`) : ''
    const level = top ? cut(`M-5 ${top}H${w + 5}M-5 ${h - bottom}H${w + 5}`) : ''
    const out =
      at(x, 890, svg + upright + level) + text(name.replace('-primary', ''), x + w / 2, 1028, 16, SOFT, middle)
    x += w + 46
    return out
  })
}

/**
 * Names are checked against the palette by their type, so a colour that is renamed there has to be
 * renamed here. A row holds at most 12: the twelfth swatch ends at 24 + 11 * 116 + 108 = 1408 of
 * 1480, a thirteenth would end at 1524.
 */
const PALETTE: (keyof typeof C)[][] = [
  ['grass', 'grassLit', 'grassDim', 'tuft', 'road', 'earth', 'soil', 'water', 'waterDim', 'stone'],
  ['plaster', 'mud', 'brick', 'plank', 'rock', 'slate', 'terra', 'straw', 'jade', 'plum', 'rust'],
  ['wood', 'woodDim', 'woodLit', 'red', 'gold', 'pink', 'sky', 'leaf', 'leafLit', 'ink', 'shadow', 'paper'],
]
const swatches = PALETTE.flatMap((row, j) =>
  row.map((name, i) => {
    // The last line of text in the third row lies at 1090 + 2 * 84 + 67 = 1325, just above the
    // lower edge at 1345. A fourth row needs a higher sheet.
    const [x, y] = [24 + i * 116, 1090 + j * 84]
    const field = rect(x, y, 108, 34, C[name], 9, { stroke: '#b58b5f', strokeWidth: 1 })
    return field + text(name, x + 2, y + 51, 15, C.ink) + text(C[name], x + 2, y + 67, 13, SOFT)
  }),
)

/**
 * The last argument replaces the grass that the other sheets have as their ground.
 */
export const uiSheet = () =>
  save(
    'sheet-ui',
    1480,
    1345,
    [
      heading(24, 44, '界面 UI kit (design pixels at 750 x 1334)', BROWN),
      ...windows,
      ...buttons,
      ...marks,
      heading(24, 868, '九宫格 Nine-slice sources (PIECES), red = cuts', BROWN),
      ...pieces(),
      heading(24, 1072, '色板 Palette', BROWN),
      ...swatches,
    ].join(''),
    '#f8e8c8',
  )
