/** The main screen over the map: player, money, round buttons, the current task, the bar below. */

import { good } from '../icons/index.ts'
import { at, circle, clip, fade, g, line, rect } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { person, personBySlug } from '../people/index.ts'
import { button, card, counter, INK, progress, round } from '../ui/index.ts'

/** A round button: slug of its icon, name, number of news. */
export type Entry = [icon: string, name: string, news?: string | true]
export interface Hud {
  player: { face: string; name: string; level: number; progress: number }
  coins: string
  vouchers: string
  left: Entry[]
  right: Entry[]
  bar: Entry[]
  task?: { icon: string; name: string; done: number; of: number }
}

const heavy = { face: 'heavy' } as const

/** A figure cut off by a circle. */
const inCircle = (figure: string, cx: number, cy: number, r: number) =>
  g(figure, { clipPath: clip(`M${cx - r} ${cy}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`) })

function playerCorner({ face, name, level, progress: share }: Hud['player']) {
  const [cx, cy, r] = [68, 64, 48]
  const { look } = personBySlug(face)
  return (
    rect(70, 24, 212, 74, INK, 24) +
    rect(73, 27, 206, 68, fade('#7d5245', '#966655'), 21) +
    text(name, 134, 57, 26, '#fff6de', heavy) +
    progress(128, 65, 140, share, '', '#ffc94d', 22) +
    circle(cx, cy, r + 3, INK) +
    circle(cx, cy, r, fade('#ffe08a', '#d98c3a')) +
    circle(cx, cy, r - 7, '#bfe6ea') +
    inCircle(at(cx - 4, cy + 94, person({ ...look, tool: undefined }), 0.78), cx, cy, r - 7) +
    circle(32, 98, 20, INK) +
    circle(32, 98, 17, fade('#8fd04e', '#5fae3a')) +
    text(String(level), 32, 106, 21, C.white, { ...heavy, anchor: 'middle' })
  )
}

const money = (x: number, width: number, icon: string, amount: string) =>
  counter(x, 34, width, '', amount) + good(icon, x + 22, 60, 58)

const entry = (x: number, y: number, size: number, [icon, name, news]: Entry) =>
  round(x, y, size, null, name, { body: good(icon, x, y - 1, size * 0.68), badge: news })
const column = (x: number, entries: Entry[]) => entries.map((one, i) => entry(x, 196 + i * 122, 88, one)).join('')

function currentTask(x: number, y: number, { icon, name, done, of }: NonNullable<Hud['task']>) {
  return (
    card(x, y, 440, 104, '#fff3d8') +
    rect(x, y, 440, 104, 'none', 20, { stroke: INK, strokeWidth: 3 }) +
    good(icon, x + 52, y + 52, 74) +
    text(name, x + 102, y + 42, 26, INK, heavy) +
    progress(x + 100, y + 57, 206, done / of, `${done} / ${of}`, '#8fd04e', 32) +
    button(x + 320, y + 22, 106, 60, '前往', 'secondary', { size: 26 })
  )
}

function bottomBar(entries: Entry[]) {
  const top = 1228
  const wood =
    rect(0, top, 750, 106, INK) +
    rect(0, top + 3, 750, 103, fade('#dca468', '#a8683f')) +
    rect(0, top + 3, 750, 5, '#f6cd92') +
    [38, 72].map(y => line(`M0 ${top + y}H750`, '#8d5638', 2.4, { opacity: 0.4 })).join('')
  const step = 750 / entries.length
  return wood + entries.map((one, i) => entry((i + 0.5) * step, top + 8, 106, one)).join('')
}

export const hud = ({ player, coins, vouchers, left, right, bar, task }: Hud) =>
  playerCorner(player) +
  money(306, 204, 'coin', coins) +
  money(530, 186, 'voucher', vouchers) +
  column(62, left) +
  column(688, right) +
  (task ? currentTask(20, 1052, task) : '') +
  bottomBar(bar)

export const BAR: Entry[] = [
  ['bag', '背包'],
  ['build', '建造'],
  ['recruiting', '招募', true],
  ['talents', '人才', '1'],
  ['home', '布局'],
]
