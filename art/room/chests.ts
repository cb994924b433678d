/** Boxes for what is dear: two of wood, and one with a code. */
import { at, boards, circle, crack, dim, fade, g, line, lit, path, rect, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { BRASS, box, type Face, footShadow, onLeft, outlined, peony } from './solids.ts'

const [WIDTH, DEPTH] = [196, 122]

interface Chest {
  height: number
  colour: string
  /** Iron or brass over the planks of body and lid. */
  fittings: Face
  lid?: string
  lock: string
}

function chest({ height, colour, fittings, lid = '', lock }: Chest) {
  const planks =
    (count: number): Face =>
    (w, h) =>
      boards(w, h, count, colour, `chest ${h}`, false)
  const handle = line('M42 26q20 26 40 0', '#b9803a', 6) + circle(42, 25, 5, '#7d6a62') + circle(82, 25, 5, '#7d6a62')
  return (
    footShadow([0, 0, 0], [WIDTH, DEPTH]) +
    outlined([
      box([4, 4, 0], [WIDTH - 8, DEPTH - 8, 8], dim(colour, 0.35)),
      box([0, 0, 6], [WIDTH, DEPTH, height], colour, {
        left: (w, h) => planks(3)(w, h) + fittings(w, h),
        right: (w, h) => planks(3)(w, h) + handle,
      }),
      box([-4, -4, height + 6], [WIDTH + 8, DEPTH + 8, 22], colour, {
        left: (w, h) => planks(1)(w, h) + fittings(w, h),
        right: planks(1),
        top: (w, h) => planks(4)(w, h) + fittings(w, h) + at(w / 2, h / 2, lid),
      }),
      onLeft(-4, DEPTH + 4, height + 28, lock),
    ])
  )
}

/** Two straps of iron with nails. */
const straps: Face = (w, h) => {
  const iron = '#8a8794'
  const nails = repeat(h / 24, i => circle(9, 10 + i * 24, 3, dim(iron, 0.45)))
  const strap =
    rect(0, 0, 18, h, fade(lit(iron, 0.25), dim(iron, 0.12))) + line(`M0 0V${h}`, lit(iron, 0.7), 1.6) + nails
  return at(22, 0, strap) + at(w - 40, 0, strap)
}
const padlock =
  rect(92, 8, 22, 26, fade('#a9a6b0', '#77727f'), 3, { stroke: '#5b5060', strokeWidth: 1.6 }) +
  path('M96 34h14v16h-14Z', '#c48a4a', { stroke: '#6d4630', strokeWidth: 1.6 }) +
  line('M99 34v-6h8v6', '#6d6070', 3) +
  circle(103, 41, 2.4, '#4c2f2f')

export const oldChest = () => {
  const colour = '#9d6148'
  return chest({ height: 62, colour, fittings: straps, lid: crack('M-32 -20h50l14 4', colour), lock: padlock })
}

/** Corners of brass. */
const corners: Face = (w, h) => {
  const edge = { stroke: '#a86a2c', strokeWidth: 1.4 }
  return path(
    `M0 0H20L0 20ZM${w} 0H${w - 20}L${w} 20ZM0 ${h}H20L0 ${h - 20}ZM${w} ${h}H${w - 20}L${w} ${h - 20}Z`,
    BRASS,
    edge,
  )
}
const roundLock =
  circle(102, 25, 21, fade('#ffe3a0', '#d9973a'), { stroke: '#9a6a2c', strokeWidth: 1.8 }) +
  rect(94, 16, 16, 22, '#e0a040', 3, { stroke: '#9a6a2c', strokeWidth: 1.6 }) +
  line('M90 24h24', '#fff1c0', 3) +
  circle(102, 31, 2.6, '#6d4630')

export const woodenChest = () => {
  const flower =
    line('M-30 0Q-20 -18 0 -12Q20 -18 30 0Q20 18 0 12Q-20 18 -30 0Z', '#f5cf7a', 3) + peony(0, 0, 10, '#ffc7a8')
  return chest({ height: 66, colour: '#b4583c', fittings: corners, lid: flower, lock: roundLock })
}

/** Of steel, with keys and a wheel. */
export const safe = () => {
  const [steel, dark] = ['#7f95b0', '#46536e']
  const keys = repeat(8, i => rect(7 + (i % 4) * 13.6, 23 + Math.floor(i / 4) * 10, 10.6, 7, '#f6efe2', 2))
  const number = rect(6, 5, 54, 13, '#a9f0c8', 2) + text('6 1 8', 33, 16, 11, '#2c6a55', { anchor: 'middle' })
  const wheel =
    circle(1, 2, 20, dim(steel, 0.35)) +
    circle(0, 0, 19, fade('#fdfdf6', '#9fb0c4', 0, 0, 1, 1)) +
    line('M0 -16V16M-16 0H16', '#6f7f98', 6) +
    circle(0, 0, 6, BRASS)
  const door: Face = (w, h) =>
    g([
      rect(8, 8, w - 16, h - 16, fade(lit(steel, 0.25), steel), 6, { stroke: dim(steel, 0.45), strokeWidth: 3 }),
      line(`M14 ${h - 12}V14H${w - 14}`, '#ffffff', 2.4, { opacity: 0.6 }),
      at(w - 88, 18, rect(0, 0, 66, 46, dark, 5) + number + keys) + at(45, 40, wheel),
    ])
  const grip: Face = () => line('M36 34q25 -10 50 0', dark, 8) + line('M36 32q25 -10 50 0', '#aebccd', 3)
  const lid: Face = (w, h) =>
    rect(12, 12, w - 24, h - 24, 'none', 8, { stroke: '#ffffff', strokeWidth: 3, opacity: 0.6 }) +
    line('M34 90L76 24M56 94L96 32', '#ffffff', 9, { opacity: 0.35 })
  return (
    footShadow([0, 0, 0], [WIDTH, DEPTH]) +
    outlined([
      box([6, 6, 0], [WIDTH - 12, DEPTH - 12, 8], dark),
      box([0, 0, 8], [WIDTH, DEPTH, 84], steel, { left: door, right: grip, top: lid }),
    ])
  )
}
