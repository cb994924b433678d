/** What hangs on the walls: a photograph or painting over the bed, a calendar and a clock over the desk. */
import { spot } from '../icons/bodies/solids.ts'
import {
  aslant,
  at,
  circle,
  dim,
  ellipse,
  fade,
  g,
  grain,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { along, BRASS, board, box, cropped, type Face, hung, onLeft, onRight, peony, SHADE, sheen } from './solids.ts'

// ---- people in pictures -----------------------------------------------------------------------------

interface Sitter {
  skin?: string
  hair?: string
  coat: string
  cheeks?: string
  more?: string
  /** Behind the head. */
  bun?: true
}
/** Head and shoulders; (0, 0) is the middle of the face. */
export function sitter({ skin = '#ffe0be', hair = '#4c3b40', coat, cheeks = '#f0a08c', more = '', bun }: Sitter) {
  return g([
    path('M-22 44Q-22 14 0 13T22 44Z', coat) + line('M0 16V44', dim(coat, 0.35), 1.6),
    bun ? circle(0, -21, 6.5, hair) : '',
    circle(-14.5, 1, 3.4, skin) + circle(14.5, 1, 3.4, skin) + circle(0, 0, 15, skin),
    path('M-15.5 -1C-17 -21 17 -21 15.5 -1Q11 -10 0 -9.5T-15.5 -1Z', hair) + more,
    line('M-8 1q2.5 -2.5 5 0M3 1q2.5 -2.5 5 0', '#4b3a3e', 2.2) + line('M-3 7.5q3 2.6 6 0', '#4b3a3e', 1.5),
    circle(-9, 6, 2.6, cheeks, { opacity: 0.6 }) + circle(9, 6, 2.6, cheeks, { opacity: 0.6 }),
  ])
}

// ---- pictures ---------------------------------------------------------------------------------------

/** On the left wall, hanging from a nail. */
function framed([w, h]: [number, number], wood: string, drawing: (w: number, h: number) => string, corners = '') {
  const border = 12
  const [wide, high] = [w - 2 * border, h - 2 * border]
  const front = g([
    rect(0, 0, w, h, fade(lit(wood, 0.2), dim(wood, 0.08))) +
      grain(w, h, wood, 'frame', { gap: 7 }) +
      line(`M2 2H${w - 2}`, lit(wood, 0.8), 2),
    rect(border - 3, border - 3, wide + 6, high + 6, dim(wood, 0.4), 1),
    at(border, border, cropped(wide, high, drawing(wide, high) + sheen(wide, high))),
    [6, w - 6].flatMap(x => [6, h - 6].map(y => at(x, y, corners))).join(''),
  ])
  const string = along([3, w * 0.78, h], [0, w / 2, h + 20], [3, w * 0.22, h])
  return hung([
    line(string, '#6d4a3c', 2.6) + circle(...spot(0, w / 2, h + 20), 4, '#d9d3cc'),
    box([0, 0, 0], [8, w, h], wood) + onRight(8, w, h, front),
  ])
}

/** The grandparents, when they were young. */
export const greyPhoto = () => {
  const grey = { cheeks: '#b9aea4' }
  const beard = path('M-9 6Q0 3 9 6Q8 20 0 21Q-8 20 -9 6Z', '#f4efe8')
  return at(
    ...spot(0, 62),
    framed([112, 128], '#8a5f45', (w, h) =>
      g([
        rect(0, 0, w, h, fade('#ddd3c4', '#b9aea4')) + path(`M0 ${h}V70Q20 62 ${w} 70V${h}Z`, '#a59b93'),
        at(25, 58, sitter({ ...grey, skin: '#eee4d6', hair: '#77706f', coat: '#77737a', more: beard }), 1.1),
        at(63, 60, sitter({ ...grey, skin: '#f3eadd', hair: '#5f5a5c', coat: '#958d90', bun: true }), 1.05),
        rect(0, 0, w, h, 'none', 0, { stroke: '#f3ead8', strokeWidth: 7 }),
      ]),
    ),
  )
}
/** A family on an outing. */
export const colourPhoto = () =>
  at(
    ...spot(0, 46, 12),
    framed([132, 112], '#c98f52', (w, h) =>
      g([
        rect(0, 0, w, h, fade('#9fd8ec', '#e3f3df')) +
          path(`M0 60Q30 40 60 58T${w} 50V${h}H0Z`, '#8fc77a') +
          circle(92, 16, 8, '#ffe08a'),
        at(27, 46, sitter({ coat: '#5f97c4' })) +
          at(81, 46, sitter({ coat: '#e0574c', bun: true })) +
          at(54, 62, sitter({ coat: '#f2c46a' }), 0.74),
      ]),
    ),
  )
/** Mountains, a pine, a boat, cranes before the sun. */
export const mural = () => {
  const landscape = (w: number, h: number) =>
    g([
      rect(0, 0, w, h, fade('#fbe9c4', '#f6d9b0')) + circle(126, 24, 12, '#e8604c'),
      path(`M0 66L26 24L44 48L66 10L96 54L118 32L${w} 70V${h}H0Z`, '#7fb6b0') +
        path('M66 10L56 30L66 26L74 32L80 30Z', '#f6f3e4'),
      path(`M0 70Q34 46 70 66T${w} 58V${h}H0Z`, '#6aa884') + path(`M60 ${h}Q90 62 ${w} 72V${h}Z`, '#9fd8dc'),
      line(`M10 ${h}Q18 56 12 34M14 52Q26 44 34 46M13 42Q4 36 -2 38`, '#7a5140', 4.5),
      ellipse(10, 30, 13, 6.5, '#3f8a68') +
        ellipse(34, 43, 13, 6.5, '#4f9d74') +
        ellipse(0, 36, 13, 6.5, '#3f8a68') +
        ellipse(20, 24, 13, 6.5, '#4f9d74'),
      line('M84 22q6 -6 10 0q4 -6 10 0M104 34q5 -5 8 0q3 -5 8 0', '#5b4a52', 2.4),
      path('M112 76h26l-5 7h-16Z', '#a5543f') + path('M124 74V58L136 72Z', '#fff6e1'),
    ])
  return at(
    ...spot(0, 0, 12),
    framed([196, 112], '#efbb55', landscape, circle(0, 0, 6, '#ffe3a0') + circle(0, 0, 2.4, '#c9503f')),
  )
}

// ---- calendars --------------------------------------------------------------------------------------

/** One leaf a day, with what the day is good for. */
export const almanac = () => {
  const back: Face = w =>
    rect(4, 4, w - 8, 28, '#ffcf6b', 3) + text('黄历', w / 2, 25, 21, '#b8343a', { face: 'heavy', anchor: 'middle' })
  const leaf: Face = (w, h) =>
    g([
      text('宜 安床', w / 2, 12, 8.5, '#7a5a4c', { anchor: 'middle' }) +
        text('初八', w / 2, 36, 25, '#d9473c', { face: 'heavy', anchor: 'middle' }),
      line(`M8 46H${w - 8}M12 53H${w - 12}`, '#a98a72', 2) + path(`M${w} ${h}h-14l14 -14Z`, '#e3cba4'),
    ])
  const edges: Face = (_, h) =>
    line(
      repeat(3, i => `M${2 + i * 3} 0V${h}`),
      '#b59a78',
      1,
    )
  return at(
    ...spot(18, 0, 18),
    hung([
      box([0, 0, 0], [72, 4, 104], '#d9473c', { left: back }),
      box([7, 4, 6], [58, 10, 62], '#fff3d9', { left: leaf, right: edges }),
    ]),
  )
}
/** A carp brings plenty. */
export const wallCalendar = () => {
  const carp =
    path('M22 52C26 28 58 26 68 40L80 30Q76 42 82 52L68 46C58 60 30 62 22 52Z', '#e8604c') +
    line('M38 36q6 8 0 18M48 34q6 9 0 21', '#ffc27a', 3) +
    circle(31, 44, 2.6, '#4c2f2f')
  const month: Face = w =>
    g([
      rect(4, 7, w - 8, 62, fade('#bfe6ee', '#fbe3cf'), 2) +
        carp +
        path('M8 68Q20 54 30 66Q44 56 54 67Q70 56 84 68Z', '#5aa88c'),
      rect(0, 0, w, 6, '#c94b40') + text('八月', 8, 86, 14, '#d9473c', { face: 'heavy' }),
      repeat(18, i => rect(9 + (i % 6) * 13, 92 + Math.floor(i / 6) * 9, 8, 5.6, i === 7 ? '#e0574c' : '#d8c0a0', 1)),
    ])
  const string = along([20, 2, 122], [46, 0, 135], [72, 2, 122])
  return at(
    ...spot(8, 0),
    hung([line(string, '#5b3a3a', 2.2), box([0, 0, 0], [92, 3, 122], '#fff6e1', { left: month })]),
  )
}
export const electricCalendar = () => {
  const middle = { anchor: 'middle' } as const
  const display: Face = (w, h) =>
    g([
      rect(5, 5, w - 10, h - 10, '#2f3b5a', 5, { stroke: BRASS, strokeWidth: 2.6 }),
      text('8:08', w / 2, 38, 30, '#8ff5c4', { face: 'heavy', ...middle }),
      text('九月八日', 36, 58, 13, '#ffd67a', middle) + text('星期六', 88, 58, 12, '#ff9d8a', middle),
      line(`M13 65H${w - 13}`, '#5a6a92', 1.6) + text('26℃ 晴', w / 2, 79, 11, '#a9dcf2', middle),
      path('M8 8H52L24 84H8Z', '#ffffff', { opacity: 0.09 }),
    ])
  return at(...spot(0, 0, 18), hung(box([0, 0, 0], [120, 10, 92], '#c9503f', { left: display })))
}

// ---- clocks: (0, 0, 0) is the middle of the dial ------------------------------------------------------

function dial(radius: number) {
  const mark = (i: number) => turned(i * 30, line(`M0 -.84V${i % 3 ? -0.76 : -0.66}`, '#5b3a3a', i % 3 ? 0.05 : 0.1))
  const hands = line('M0 0V-.62', '#4c3338', 0.09) + line('M0 0L.4 .24', '#4c3338', 0.13) + circle(0, 0, 0.1, '#c9503f')
  const face = circle(0, 0, 1, '#fff8e6') + path('M-1 0A1 1 0 0 1 1 0A1 .82 0 0 0 -1 0Z', SHADE, { opacity: 0.16 })
  return at(0, 0, face + repeat(12, mark) + hands, radius)
}

/** With a pendulum behind glass. */
export const oldClock = () => {
  const [w, h, wood] = [66, 122, '#8f5f42']
  const upright: Face = (w, h) => grain(w, h, wood, 'clock', { upright: true })
  const front: Face = (w, h) =>
    g([
      upright(w, h) + at(w / 2, 35, circle(0, 0, 27, BRASS, { stroke: '#a86a2c', strokeWidth: 1.6 }) + dial(23)),
      rect(12, 68, w - 24, 44, fade('#5c4048', '#7b584e'), 3, { stroke: BRASS, strokeWidth: 2 }),
      line('M33 68L39 96', BRASS, 2.6) +
        circle(39, 98, 8, fade('#fff0b8', '#d9973a')) +
        line('M18 106L34 72', '#ffffff', 5, { opacity: 0.25 }),
    ])
  const crown =
    path('M6 0Q14 -7 18 -5Q24 -19 33 -19T48 -5Q52 -7 60 0Z', lit(wood, 0.16), {
      stroke: dim(wood, 0.4),
      strokeWidth: 1.4,
    }) + circle(33, -8, 4.2, BRASS)
  return at(
    ...spot(-33, 0, -84),
    hung([
      box([-3, 0, -7], [w + 6, 22, 7], wood),
      box([0, 0, 0], [w, 20, h], wood, { left: front, right: upright }),
      box([-5, 0, h], [w + 10, 25, 8], lit(wood, 0.1)) + onLeft(0, 24, h + 8, crown),
    ]),
  )
}

const ring = (radius: number) =>
  `M${-radius} 0a${radius} ${radius} 0 1 1 ${radius * 2} 0a${radius} ${radius} 0 1 1 ${-radius * 2} 0Z`

export const plainClock = () =>
  hung(
    board(
      [0, 12, 0],
      12,
      ring(46),
      '#5fb096',
      dial(37) + line('M-23 -9Q-18 -23 -5 -28', '#ffffff', 5, { opacity: 0.6 }),
    ),
  )

/** Gilded, with scrolls and a flower. */
export const grandClock = () => {
  const scrolls =
    'M0 -64Q10 -52 22 -52Q44 -48 42 -18Q46 -4 34 4Q30 16 22 20Q24 40 12 50Q6 62 0 66Q-6 62 -12 50Q-24 40 -22 20Q-30 16 -34 4Q-46 -4 -42 -18Q-44 -48 -22 -52Q-10 -52 0 -64Z'
  const gold = aslant('#ffe9a8', BRASS, '#d08f34')
  const front = g([
    path(scrolls, gold) + line('M-36 -30Q-34 -44 -20 -46M-18 24Q-18 40 -8 50', '#fff3c8', 3, { opacity: 0.9 }),
    at(0, -14, circle(0, 0, 29, '#fffdf5', { stroke: '#c98a34', strokeWidth: 2 }) + dial(25)),
    path('M-13 22Q0 16 13 22Q14 38 0 48Q-14 38 -13 22Z', '#6b4a4a') +
      line('M0 20V32', BRASS, 2.4) +
      circle(0, 35, 6.5, '#ffe9a8'),
    peony(0, -52, 8),
  ])
  return hung(board([0, 12, 0], 12, scrolls, BRASS, front))
}
