/** A building's production window. */
import { chicken, dog } from '../animals/index.ts'
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { GOODS, good } from '../icons/index.ts'
import { at, circle, clip, fade, g, line, path, rect } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { cloud, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { CAST, person, WAVE } from '../people/index.ts'
import { badge, bubble, button, card, cell, INK, inset, progress, SIZE, tabs, window_ } from '../ui/index.ts'

const SOFT_INK = '#9a6a4f'
const middle = { anchor: 'middle' } as const
const label = (words: string, x: number, y: number, size: number = SIZE.body, o = {}) =>
  text(words, x, y, size, INK, { face: 'heavy', ...o })

function hills(w: number, h: number) {
  const down = `V${h}H0Z`
  return (
    path(`M0 130Q90 66 190 118T400 100T${w} 112${down}`, '#a5d9b4') +
    path(`M0 152Q140 106 300 146T${w} 130${down}`, '#97cf80') +
    path(`M0 172Q300 140 ${w} 168${down}`, C.grass)
  )
}

/** The picture at the top of the window: the building itself, at home. */
function stage(x: number, y: number, w: number, h: number) {
  const frame = `M20 0H${w - 20}Q${w} 0 ${w} 20V${h - 20}Q${w} ${h} ${w - 20} ${h}H20Q0 ${h} 0 ${h - 20}V20Q0 0 20 0Z`
  const sky =
    rect(0, 0, w, h, fade('#a8def0', '#fff2cf')) +
    circle(84, 62, 30, '#fff6c8') +
    circle(84, 62, 44, '#fff6c8', { opacity: 0.4 }) +
    path(cloud(470, 46, 56, 15, 9), '#fff', { opacity: 0.85 }) +
    path(cloud(210, 34, 36, 10, 8), '#fff', { opacity: 0.7 })
  const trees =
    at(52, 186, tree('blossom', 4), 0.8) +
    at(118, 172, tree('round', 5), 0.62) +
    at(402, 176, tree('bamboo', 3), 0.78) +
    at(610, 178, tree('fruit', 3, '#ffab3d'), 0.72)
  const home =
    at(258, h - 4, whole(drawBuilding('tofushop', 3)), 0.84) +
    at(506, h - 14, person(CAST.miller, 'front', WAVE), 0.74) +
    at(420, h - 12, chicken(1), 1.1) +
    at(74, h - 10, dog(1), 1.1)
  const scene = g(sky + hills(w, h) + trees + home, { clipPath: clip(frame) })
  return at(x, y, scene + path(frame, 'none', { stroke: '#8d5638', strokeWidth: 3 }))
}

const levelSign = (x: number, y: number, words: string) =>
  rect(x, y, 92, 42, INK, 21) +
  rect(x + 3, y + 3, 86, 36, fade('#8fd04e', '#5fae3a'), 18) +
  text(words, x + 46, y + 30, 24, C.white, { face: 'heavy', anchor: 'middle', stroke: '#3c6f2c', sw: 4 })

const lock = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    path('M-11 -4V-13A11 11 0 0 1 11 -13V-4', 'none', { stroke: '#9b7d6c', strokeWidth: 6 }) +
      rect(-17, -6, 34, 27, '#b5957f', 8) +
      circle(0, 6, 4.4, '#7d5f52') +
      rect(-1.8, 6, 3.6, 8, '#7d5f52', 1.6),
    scale,
  )

/** A place in the queue: a good, free, or locked. */
function queuePlace(x: number, y: number, content: string) {
  const ground = rect(x, y, 40, 36, '#c99f6c', 11) + rect(x + 2, y + 2, 36, 33, content ? '#fff6e1' : '#e8cd9d', 9)
  if (content === 'lock') return ground + lock(x + 20, y + 16, 0.62)
  if (content) return ground + good(content, x + 20, y + 18, 30)
  return ground + line(`M${x + 20} ${y + 11}v14M${x + 13} ${y + 18}h14`, '#b58b5f', 4)
}

const inTheWorks = (x: number, y: number) =>
  inset(x, y, 610, 138) +
  cell(x + 12, y + 12, 1, good('tofu', 0, 0, 78), '', 104) +
  label('正在做：豆腐', x + 132, y + 40, 26) +
  progress(x + 130, y + 56, 224, 0.64, '04:12') +
  label('排队', x + 132, y + 122, 22, { face: 'body' }) +
  ['soymilk', 'tofu', '', 'lock'].map((content, i) => queuePlace(x + 192 + i * 46, y + 96, content)).join('') +
  button(x + 376, y + 30, 222, 78, '免费加速', 'ad', { size: 30 })

interface Recipe {
  good: string
  quality: number
  opens?: string
}
const RECIPES: Recipe[] = [
  { good: 'tofu', quality: 1 },
  { good: 'soymilk', quality: 1 },
  { good: 'driedtofu', quality: 2 },
  { good: 'pudding', quality: 2 },
  { good: 'soysauce', quality: 3 },
  { good: 'beanbun', quality: 3 },
  { good: 'mooncake', quality: 4, opens: '4 级开放' },
  { good: 'chilisauce', quality: 5, opens: '5 级开放' },
]
const CHOSEN = 2

function recipe({ good: slug, quality, opens }: Recipe, x: number, y: number, chosen: boolean) {
  if (opens) {
    const shaded = cell(x, y, 0, g(good(slug, 0, 0, 80), { opacity: 0.35 }))
    return (
      shaded + lock(x + 58, y + 54, 1.15) + text(opens, x + 58, y + 141, 21, SOFT_INK, { face: 'heavy', ...middle })
    )
  }
  const mark =
    rect(x - 13, y - 8, 142, 157, '#ffd978', 22) +
    rect(x - 13, y - 8, 142, 157, 'none', 22, { stroke: C.terra, strokeWidth: 4 })
  return (
    (chosen ? mark : '') +
    cell(x, y, quality, good(slug, 0, 0, 84)) +
    label(GOODS[slug][0], x + 58, y + 141, 24, middle)
  )
}

const NEEDS: [good: string, name: string, have: number, need: number][] = [
  ['tofu', '豆腐', 6, 2],
  ['soysauce', '酱油', 3, 1],
  ['planks', '柴火', 9, 2],
]
function material([slug, name, have, need]: (typeof NEEDS)[0], x: number, y: number) {
  const tone = have >= need ? '#4a8c33' : '#d0342f'
  return (
    cell(x, y, 0, good(slug, 0, 0, 86), '', 92) +
    label(name, x + 102, y + 36, 24) +
    text(`${have}`, x + 102, y + 72, 26, tone, { face: 'heavy' }) +
    label(`/ ${need}`, x + 122, y + 72, 26)
  )
}

/** Round button of the counter for how many. */
function stepper(cx: number, cy: number, more: boolean) {
  const cross = `M${cx - 10} ${cy - 2}h20${more ? `M${cx} ${cy - 12}v20` : ''}`
  return (
    circle(cx, cy, 29, INK) +
    circle(cx, cy, 26, '#cf8d3e') +
    circle(cx, cy - 2.5, 25, fade('#ffe6a6', '#f8c566')) +
    line(cross, '#7b432c', 6)
  )
}
const howMany = (y: number) =>
  stepper(104, y + 42, false) +
  rect(142, y + 14, 92, 56, '#d9b783', 16) +
  rect(143, y + 17, 90, 53, '#fffaf0', 15) +
  label('1', 188, y + 54, 32, middle) +
  stepper(272, y + 42, true) +
  button(330, y, 350, 88, '开始制作', 'primary', { size: 38 })

export const workshop = () =>
  [
    window_(30, 66, 690, 1204, '豆腐坊'),
    stage(58, 136, 634, 236),
    levelSign(70, 148, '3 级'),
    bubble(540, 150, 138, 54, label('豆香正浓！', 609, 185, 22, middle), 0.22),
    tabs(58, 386, 500, ['制作', '升级', '帮手'], 0) + badge(380, 400),
    card(54, 448, 642, 792),
    inTheWorks(70, 464),
    ...RECIPES.map((one, i) => recipe(one, 80 + (i % 4) * 152, 618 + Math.floor(i / 4) * 156, i === CHOSEN)),
    inset(70, 940, 610, 168) + label('豆干', 90, 978, 28),
    text('每次做 2 份，需要 12 分钟', 160, 977, 22, SOFT_INK),
    ...NEEDS.map((one, i) => material(one, 88 + i * 196, 996)),
    howMany(1132),
  ].join('')
