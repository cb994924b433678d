/** What hangs on the wall or stands on the desk: each piece in three levels. */
import { at, circle, dim, ellipse, g, line, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { sign } from '../bodies/paper.ts'
import { flower } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round } from '../bodies/shade.ts'
import { raw } from '../emoji.ts'
import type { Icons } from '../icon.ts'

/**
 * The worn brown shared by the first-level photo frame, clock and television.
 */
const OLD = '#96745c'
const TIN = '#a9bccb'

// ---- on the wall ------------------------------------------------------------------------------------

const frame = (colour: string, picture: string, width = 96, height = 112) =>
  g([
    line(`M-20 ${-height / 2}L0 ${-height / 2 - 14}L20 ${-height / 2}`, C.ink, 3),
    rect(-width / 2, -height / 2, width, height, dim(colour, 0.35), 6) +
      rect(-width / 2, -height / 2 - 3, width, height, flat(colour), 6) +
      rect(-width / 2 + 10, -height / 2 + 7, width - 20, height - 20, C.paper, 3),
    picture,
  ])
/** Grandparents, as they sat for the photographer. */
const couple = (coat: string, dress: string, skin: string) => {
  // x is the middle of the person. T mirrors the control point before it, so the right shoulder
  // matches the left without being spelled out. The hair covers the top of the head but ends above
  // y 0, where the eyes are.
  const sitter = (x: number, clothes: string, hair: string) =>
    path(`M${x - 19} 40Q${x - 17} 14 ${x} 14T${x + 19} 40Z`, clothes) +
    circle(x, -2, 14, skin) +
    path(`M${x - 15} -2C${x - 16} -22 ${x + 16} -22 ${x + 15} -2Q${x} -14 ${x - 15} -2Z`, hair) +
    circle(x - 5, 0, 2, C.ink) +
    circle(x + 5, 0, 2, C.ink)
  // Shoulders are 19 to each side, so places 17 from the middle overlap by 4, and the second
  // sitter is in front. Together they reach 36 either way, just inside the photo.
  return sitter(-17, coat, '#5f5560') + sitter(17, dress, '#5f5560')
}
/**
 * The default frame leaves a paper window of 76 by 92. This background of 74 by 90 keeps a rim of
 * 1 around it.
 */
const greyPhoto = () => frame(OLD, rect(-37, -48, 74, 90, '#d9cfc2') + couple('#8a8088', '#a89da0', '#efe4d6'))
const colourPhoto = () =>
  frame(C.woodLit, rect(-37, -48, 74, 90, '#bfe6ee') + circle(20, -32, 9, C.gold) + couple(C.slate, C.red, '#ffdcb8'))
/**
 * A landscape needs its own size: 118 minus a border of 10 on both sides gives the width of 98
 * that sky and hills use. Change the width and these paths must follow.
 */
const mural = () =>
  frame(
    C.gold,
    [
      rect(-49, -32, 98, 62, '#cfeaf0'),
      path('M-49 30V4L-24 -22L-2 4L14 -10L49 22V30Z', C.jade) + path('M-49 30Q-16 10 6 22T49 20V30Z', C.leaf),
      circle(28, -18, 9, C.red),
      line('M-34 -20q6 -6 10 0M-20 -26q6 -6 10 0', C.ink, 2.6),
    ].join(''),
    118,
    80,
  )

/**
 * Each of the four sheets lies 1 further right and 2 lower than the one before, in alternating
 * tones, so thin edges show at the top and left like a block of pages. The sign goes on the last
 * one.
 */
const almanac = () =>
  g([
    rect(-40, -58, 80, 116, flat(C.red), 6) + rect(-34, -52, 68, 30, C.gold, 4) + sign('黄历', 0, -37, 24, C.redDim),
    repeat(4, i => rect(-32 + i, -16 + i * 2, 64, 66, i % 2 ? C.paperDim : C.paper, 3)),
    sign('八', 2, 16, 46, C.red),
  ])
/**
 * Twelve days in rows of four, 20 apart across and 15 down. Day 5 falls in column 1 of row 1, at
 * (-20, 23), and is marked red. The picture fills the half above y 0.
 */
const wallCalendar = () =>
  g([
    line('M-30 -50L0 -62L30 -50', C.ink, 3.4) +
      rect(-46, -54, 92, 112, C.paperDim, 4) +
      rect(-48, -56, 92, 112, C.paper, 4),
    rect(-48, -56, 92, 56, '#f9c6c0', 4) +
      raw('hibiscus', -2, -28, 50) +
      repeat(12, i => rect(-40 + (i % 4) * 20, 8 + Math.floor(i / 4) * 15, 14, 10, i === 5 ? C.red : '#e5cda2', 3)),
  ])
/**
 * The dimmed case lies 4 lower than the bright one, and the strip left visible below reads as
 * thickness.
 */
const electricCalendar = () =>
  g([
    rect(-56, -44, 112, 90, dim(C.slate, 0.4), 12) +
      rect(-56, -48, 112, 90, flat(C.slate), 12) +
      rect(-46, -38, 92, 70, '#3b4560', 7),
    sign('8:08', 0, -17, 33, '#9bf0c8') + sign('九月八日', 0, 15, 19, '#ffe08a'),
  ])

/**
 * Sizes are taken from r, so the same dial serves as a whole clock at 58 and as a face in a case
 * at 27 or 31. Both hands are one stroke bent at the centre. A tick is drawn around (0, 0) first
 * and then moved and turned in quarters; at r 58 it runs from 39.4 to 33.6 from the centre.
 */
const dial = (x: number, y: number, r: number, rim: string) =>
  g([
    circle(x, y, r, dim(rim, 0.3)),
    circle(x - 0.5, y - 1, r - 2, flat(rim)),
    circle(x, y, r * 0.78, C.paper),
    line(`M${x} ${y - r * 0.45}V${y}L${x + r * 0.36} ${y + r * 0.2}`, C.ink, r * 0.12),
    repeat(4, i => at(x, y, line(`M0 ${-r * 0.68}v${r * 0.1}`, C.ink, r * 0.1), 1, i * 90)),
  ])
/**
 * The place is fixed, not passed in: rod from y 12, bob down to 47. A case that uses it needs its
 * window there, and has to draw the window first.
 */
const pendulum = (colour: string) => line('M0 12V34', C.goldDim, 4) + circle(0, 38, 9, ball(colour))
const oldClock = () =>
  g([
    path('M-30 -46Q0 -70 30 -46Z', OLD) +
      rect(-34, -50, 68, 108, flat(OLD), 8) +
      rect(-24, 6, 48, 44, '#f1dcb0', 4) +
      pendulum(C.gold),
    dial(0, -18, 27, C.goldDim),
  ])
const plainClock = () => dial(0, 0, 58, C.jade)
/**
 * The dial comes after the pendulum and hides the top of the rod, as its rim reaches y 15 while
 * the rod starts at 12.
 */
const grandClock = () =>
  g([
    path('M-40 -34C-50 -62 -18 -64 0 -58C18 -64 50 -62 40 -34L34 30Q30 56 0 62Q-30 56 -34 30Z', flat(C.gold)) +
      crease('M-34 -40C-38 -54 -18 -56 -6 -50M34 -40C38 -54 18 -56 6 -50', C.gold, 4),
    rect(-18, 12, 36, 34, '#fff1cc', 12) + pendulum(C.red),
    dial(0, -16, 31, C.white),
    circle(0, -56, 7, C.red),
  ])

/**
 * shape is called three times, for dark edge, rim and glass, with the inset growing from 0 to 3 to
 * 12. It must shrink evenly around a fixed middle, or the rim turns lopsided. The streak of light
 * lies on the glass, and more is painted above everything else.
 */
const looking = (rim: string, shape: (inset: number, fill: string) => string, more = '') =>
  g([
    shape(0, dim(rim, 0.25)),
    shape(3, flat(rim)),
    shape(12, flat('#c6eef0')),
    path('M-18 14L8 -30L16 -24L-14 26Z', '#fff', { opacity: 0.6 }),
    more,
  ])
/**
 * The inset moves the corner in and is taken twice from width and height, once for each side: at
 * 12 the glass starts at x -22 and is 44 wide. The legs start at y 40, on the rim that ends at 44.
 */
const oldMirror = () =>
  looking(
    C.red,
    (inset, fill) => rect(-34 + inset, -44 + inset, 68 - 2 * inset, 88 - 2 * inset, fill, 8),
    line('M-22 58L-14 40M22 58L14 40', TIN, 6) + sign('囍', 0, 34, 15, '#fff1c8'),
  )
/**
 * The foot starts at y 32 and the rim ends at 34, so no gap opens between them.
 */
const bronzeMirror = () =>
  looking(
    C.goldDim,
    (inset, fill) => circle(0, -10, 44 - inset, fill),
    path('M-6 32H6L10 56H-10Z', round(C.goldDim)) + ellipse(0, 57, 24, 6, C.goldDim),
  )
/**
 * Taking the inset from both radii keeps the middle in place. The largest flower sits right on the
 * top edge, 2 - 54 = -52.
 */
const grandMirror = () =>
  looking(
    '#f7d98c',
    (inset, fill) => ellipse(0, 2, 42 - inset, 54 - inset, fill),
    flower(0, -52, 13, C.pink) +
      flower(-38, -14, 8, C.pink) +
      flower(38, -14, 8, C.pink) +
      flower(-30, 40, 8, C.pink) +
      flower(30, 40, 8, C.pink),
  )

// ---- on the desk ------------------------------------------------------------------------------------

const tube = (body: string, screen: string, picture: string) =>
  g([
    line('M-6 -40L-28 -62M4 -40L24 -60', TIN, 4.5) + line('M-30 50L-36 58M30 50L36 58', C.woodDim, 7),
    rect(-56, -42, 112, 94, dim(body, 0.35), 12) +
      rect(-56, -45, 112, 94, flat(body), 12) +
      rect(-46, -35, 70, 62, '#4c4257', 12) +
      rect(-42, -31, 62, 54, screen, 9),
    picture,
    circle(40, -22, 8, C.gold) +
      circle(40, 0, 8, C.gold) +
      line('M33 18h14M33 26h14M33 34h14', dim(body, 0.4), 3) +
      gloss('M-34 -12Q-34 -22 -24 -24', 4, 0.6),
  ])
/**
 * Nothing clips the picture, so its coordinates must stay within the screen, x -42 to 20 and y -31
 * to 23. The figure stands at -11, the middle of that width, with its lower edge on that of the
 * screen.
 */
const greyTv = () => tube(OLD, '#d5d9d6', circle(-11, -8, 11, '#8f9499') + path('M-30 23Q-28 4 -11 4T8 23Z', '#8f9499'))
/**
 * The meadow's lower corners are rounded by 9, like those of the screen; square ones would stick
 * out over the casing.
 */
const colourTv = () =>
  tube(
    C.red,
    '#9fdcf0',
    path('M-42 14L-22 -6L-6 8L6 -2L20 12V15Q20 23 11 23H-33Q-42 23 -42 15Z', C.leaf) + circle(4, -16, 8, C.gold),
  )
/**
 * The meadow is painted after the rainbow and covers its foot. The neck starts at y 36, where the
 * case ends, and runs 2 into the base.
 */
const flatTv = () =>
  g([
    rect(-60, -42, 120, 78, '#4c4257', 7) + rect(-54, -36, 108, 64, flat('#7fc9ec'), 3),
    raw('rainbow', -14, -2, 52) + raw('sun', 32, -16, 28),
    path('M-54 16Q-20 4 10 16T54 14V28H-54Z', C.leaf),
    path('M-10 36H10L14 50H-14Z', '#6f6478') + rect(-30, 48, 60, 8, '#8d8296', 4),
  ])

const dialPhone = () => raw('telephone', 0, 0, 112, { hue: 20, sat: 0.35 })
/**
 * Earpiece and mouthpiece reach down to y -18, while the grip between them ends at -26.
 */
const handset = (colour: string) =>
  path('M-52 -26Q-52 -46 -30 -46H30Q52 -46 52 -26V-18H28V-26H-28V-18H-52Z', flat(colour))
/**
 * Nine keys in rows of three, 15 apart across and 14 down: key 4 is the middle one, at (19, 8).
 */
const officePhone = () =>
  g([
    path('M-46 -14H46L56 42Q56 50 48 50H-48Q-56 50 -56 42Z', flat('#5f6f8a')) + rect(-38, -6, 34, 18, '#b9ecd0', 4),
    repeat(9, i => rect(4 + (i % 3) * 15, -6 + Math.floor(i / 3) * 14, 11, 10, C.paper, 3)),
    line('M-38 22h34M-38 32h34', '#8fa0ba', 5),
    handset('#46536e'),
  ])
const cordless = () => {
  // Drawn around (0, 0) so that it can be placed twice, the second time at 0.7 of its size. The
  // cradles come first and are centred at x -22 and 37 like the phones, whose lower ends overlap
  // them and so seem to stand inside.
  const phone = (colour: string) =>
    rect(-15, -44, 30, 84, flat(colour), 11) +
    rect(-10, -34, 20, 19, '#b9ecd0', 4) +
    repeat(9, i => circle(-7 + (i % 3) * 7, -5 + Math.floor(i / 3) * 10, 2.8, C.paper)) +
    line('M10 -44V-56', colour, 6)
  return g([
    rect(-54, 30, 64, 22, flat(C.white), 8) + rect(18, 36, 38, 16, flat(C.white), 7),
    at(-22, -2, phone(C.red)),
    at(37, 12, phone(C.slate), 0.7),
  ])
}

/**
 * The two flames share nearly the same foot, the smaller drawn over the larger. The burner follows
 * the glass and hides its lower edge.
 */
const oilLamp = () =>
  g([
    path('M-16 -18C-30 -34 -12 -46 -12 -58H12C12 -46 30 -34 16 -18Z', '#fff3c4') +
      path('M0 -44Q14 -28 0 -20Q-14 -28 0 -44Z', C.terra) +
      path('M0 -34Q7 -26 0 -21Q-7 -26 0 -34Z', C.gold),
    rect(-18, -20, 36, 10, C.goldDim, 4),
    path('M-14 -10C-38 -4 -44 30 -28 44H28C44 30 38 -4 14 -10Z', round(C.jade)) + gloss('M-24 8Q-30 22 -22 34', 5),
    rect(-34, 42, 68, 11, C.goldDim, 5),
    line('M32 4C54 4 52 34 32 32', C.goldDim, 6),
  ])
const shaded = (shade: string, stand: string, trim: string, more = '') =>
  g([
    path('M-6 -4H6V40H-6Z', round(stand)) +
      ellipse(0, 46, 30, 10, dim(stand, 0.2)) +
      ellipse(0, 42, 30, 10, flat(stand)),
    path('M-48 2L-28 -50Q0 -58 28 -50L48 2Q0 18 -48 2Z', flat(shade)) +
      crease('M-12 -52L-20 9M12 -52L20 9', shade) +
      line('M-48 2Q0 18 48 2', trim, 6) +
      line('M-28 -50Q0 -58 28 -50', trim, 4),
    more,
  ])
/**
 * The pull cord is passed as more, so it hangs in front of the shade.
 */
const retroLamp = () => shaded('#6fb98f', C.goldDim, C.gold, line('M30 8V28', C.gold, 3) + circle(30, 31, 4.5, C.gold))
/**
 * The sine gives the string of beads the sag of the shade's lower edge: the outer beads, 0 and 6,
 * lie at y 14, and bead 3 in the middle at 14 + 7 = 21. The step of 14 spreads seven beads from
 * -42 to 42.
 */
const grandLamp = () =>
  shaded(
    '#f7c3b4',
    '#f4ead8',
    C.red,
    repeat(7, i => circle(-42 + i * 14, 14 + Math.sin((i / 6) * Math.PI) * 7, 4, C.gold)) + flower(0, -22, 14, C.red),
  )

/**
 * The outer bars of the grille start lower, at -34 instead of -37, because the panel's corners are
 * rounded. The plank comes last and covers the bottom of the case.
 */
const oldRadio = () =>
  g([
    path('M-52 -18Q-52 -48 -22 -48H22Q52 -48 52 -18V46H-52Z', flat(C.wood)) +
      path('M-42 -14Q-42 -38 -18 -38H18Q42 -38 42 -14V8H-42Z', '#f1d59c') +
      crease('M-30 -34V6M-18 -37V6M-6 -37V6M6 -37V6M18 -37V6M30 -34V6', '#f1d59c', 3),
    rect(-42, 14, 84, 12, C.paper, 4) + line('M8 14V26', C.red, 3.4),
    circle(-30, 36, 7, C.gold) + circle(30, 36, 7, C.gold) + rect(-56, 44, 112, 9, C.woodDim, 4),
  ])
/**
 * The handle is drawn first, so the case hides its ends. Of the five buttons, i is 0 for the first
 * alone, which makes it gold and the others tin.
 */
const recorder = () =>
  g([
    line('M-40 -30V-50H40V-30', TIN, 6) +
      rect(-60, -34, 120, 80, dim(C.red, 0.35), 9) +
      rect(-60, -37, 120, 80, flat(C.red), 9),
    [-38, 38].map(x => circle(x, 8, 19, '#4c4257') + circle(x, 8, 14, '#6f6478') + circle(x, 8, 6, TIN)).join(''),
    rect(-16, -8, 32, 24, C.paper, 4) +
      circle(-7, 4, 4.4, '#4c4257') +
      circle(7, 4, 4.4, '#4c4257') +
      line('M-7 4H7', '#4c4257', 2),
    repeat(5, i => rect(-15 + i * 6.4, 24, 5, 9, i ? TIN : C.gold, 1.5)) +
      rect(-50, -29, 100, 9, '#cfeaf0', 3) +
      line('M10 -29V-20', C.ink, 3),
  ])
const stereo = () => {
  // x is the middle of a box 34 wide. Boxes at -42 and 42 end 25 from the centre, which leaves 3
  // free beside the player of 44. The notes use the space above the player.
  const speaker = (x: number) =>
    rect(x - 17, -44, 34, 98, flat(C.woodDim), 6) +
    circle(x, -22, 10, '#4c4257') +
    circle(x, -22, 4.4, C.gold) +
    circle(x, 20, 14, '#4c4257') +
    circle(x, 20, 6, C.gold)
  return g([
    speaker(-42),
    speaker(42),
    rect(-22, -14, 44, 68, flat('#5f6f8a'), 5) +
      rect(-17, -8, 34, 14, '#9bf0c8', 3) +
      circle(-8, 20, 6, TIN) +
      circle(8, 20, 6, TIN) +
      line('M-14 36H14M-14 44H14', TIN, 4),
    line('M-8 -30V-52L12 -56V-34', C.red, 5) + ellipse(-12, -29, 7, 5.4, C.red) + ellipse(8, -33, 7, 5.4, C.red),
  ])
}

/**
 * The kind before the dash decides in room.ts whether a piece hangs on a wall or stands on the
 * desk. There these drawings pass through fitToFrame before they are scaled, unlike the standing
 * furniture, whose own units count.
 */
export const SMALL: Icons = {
  'decoration-1': ['黑白照片', greyPhoto],
  'decoration-2': ['彩色照片', colourPhoto],
  'decoration-3': ['壁画', mural],
  'calendar-1': ['老黄历', almanac],
  'calendar-2': ['挂历', wallCalendar],
  'calendar-3': ['电子日历', electricCalendar],
  'clock-1': ['老式挂钟', oldClock],
  'clock-2': ['简约挂钟', plainClock],
  'clock-3': ['欧式挂钟', grandClock],
  'tv-1': ['黑白电视', greyTv],
  'tv-2': ['彩色电视', colourTv],
  'tv-3': ['液晶电视', flatTv],
  'phone-1': ['老式电话', dialPhone],
  'phone-2': ['商务机', officePhone],
  'phone-3': ['子母机', cordless],
  'lamp-1': ['煤油灯', oilLamp],
  'lamp-2': ['复古台灯', retroLamp],
  'lamp-3': ['欧式台灯', grandLamp],
  'mirror-1': ['老式镜子', oldMirror],
  'mirror-2': ['复古镜', bronzeMirror],
  'mirror-3': ['欧式镜', grandMirror],
  'radio-1': ['老式收音机', oldRadio],
  'radio-2': ['录音机', recorder],
  'radio-3': ['音响', stereo],
}
