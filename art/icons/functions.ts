/** The buttons of the main screen: one picture for each feature. */
import { at, circle, dim, flip, g, line, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { medallion } from '../people/bust.ts'
import { personBySlug } from '../people/index.ts'
import { tilt } from './arrange.ts'
import { sheet, sign, writing } from './bodies/paper.ts'
import { peony } from './bodies/plants.ts'
import { crease, flat, round } from './bodies/shade.ts'
import { raw } from './emoji.ts'
import { GOODS } from './goods/index.ts'
import type { Icons } from './icon.ts'
import { MATERIALS } from './items/materials.ts'
import { MONEY } from './items/money.ts'

/**
 * An entry is a pair of name and draw function, so index 1 is the drawing and the call runs it
 * afresh. The markup comes back in its own coordinates around (0, 0), and callers place and shrink
 * it with at, as the horn at 0.54. A slug that is not in the list throws a TypeError, but not
 * before the icon is drawn, since the callers here are functions themselves.
 */
const drawn = (list: Icons, slug: string) => list[slug][1]()

/** A canvas bag with a flap, as everybody wears across the shoulder. */
const satchel = () =>
  g([
    line('M-34 -8C-40 -66 40 -66 34 -8', C.woodDim, 8),
    rect(-50, -16, 100, 68, round('#8fae5c'), 14),
    path('M-54 -22Q-54 -30 -46 -30H46Q54 -30 54 -22V6Q54 22 38 22H-38Q-54 22 -54 6Z', flat('#a9c46c')),
    line('M-46 14Q0 20 46 14', '#fff1d0', 2.6, { strokeDasharray: '6 5' }),
    rect(-10, 8, 20, 25, flat(C.gold), 5) + rect(-4, 15, 8, 10, C.woodDim, 2),
  ])

/** A notice on red paper: hands wanted. */
const recruiting = () =>
  g([
    at(
      -8,
      -2,
      sheet(
        84,
        104,
        rect(-34, -44, 68, 88, 'none', 4, { stroke: C.gold, strokeWidth: 3 }) +
          sign('招', 0, -8, 58, '#fff1c8') +
          line('M-24 34H24', C.gold, 4),
        C.red,
      ),
      1,
      -6,
    ),
    at(34, 32, drawn(MATERIALS, 'horn'), 0.54),
  ])

/** Two speech bubbles, one answering the other. */
const chat = () =>
  g([
    path('M-6 -50H40Q58 -50 58 -34V-8Q58 8 42 8L46 24L26 8H-6Z', flat(C.sky)),
    path(
      'M-40 -34H20Q38 -34 38 -16V14Q38 32 20 32H-14L-36 52L-32 32H-40Q-58 32 -58 14V-16Q-58 -34 -40 -34Z',
      flat(C.white),
    ),
    circle(-32, 0, 7, C.terra) + circle(-10, 0, 7, C.gold) + circle(12, 0, 7, C.leaf),
  ])

/** The album, a star on its cover and photographs looking out. */
const album = () =>
  g([
    at(24, -26, sheet(44, 50, rect(-17, -20, 34, 30, C.sky, 2) + path('M-17 10L-4 -4L6 4L17 -6V10Z', C.leaf)), 1, 16),
    at(-14, -30, sheet(44, 50, rect(-17, -20, 34, 30, C.pink, 2) + raw('red-heart', 0, -5, 20)), 1, -10),
    rect(-48, -20, 100, 76, dim(C.plum, 0.3), 9) +
      rect(-52, -24, 100, 76, flat(C.plum), 9) +
      rect(-52, -24, 18, 76, dim(C.plum, 0.22), 7),
    circle(9, 14, 27, C.paper) + raw('star', 9, 13, 46),
  ])

/** A glazed cupboard with old treasures. */
const cabinet = () =>
  g([
    rect(-46, -56, 92, 110, flat(C.wood), 8) +
      rect(-50, -60, 100, 14, flat(C.woodLit), 6) +
      rect(-38, -42, 76, 66, '#fff0c4', 4),
    rect(-38, -12, 76, 7, C.wood),
    raw('radio', -18, -26, 27) +
      raw('teapot', 18, -26, 27) +
      raw('mantelpiece-clock', -18, 8, 28) +
      raw('framed-picture', 18, 8, 28),
    line('M0 -42V24', C.woodDim, 4) + path('M-34 -14L-14 -40H-8L-34 -6Z', '#fff', { opacity: 0.4 }),
    rect(-38, 30, 35, 17, C.woodLit, 4) +
      rect(3, 30, 35, 17, C.woodLit, 4) +
      circle(-20, 38, 3.6, C.gold) +
      circle(20, 38, 3.6, C.gold),
  ])

/** A clay pig that has swallowed many coins. */
const piggyBank = () =>
  raw('pig-face', 0, 12, 96) + at(0, -38, drawn(MONEY, 'coin'), 0.42) + rect(-19, -21, 38, 7, C.ink, 3)

/** The red silk flower that the best workers wear. */
const silkFlower = () =>
  g([
    path('M-12 12L-30 58L-14 50L-4 60L4 18Z', flat(C.red)) + path('M12 12L30 58L14 50L4 60L-4 18Z', flat(C.redDim)),
    peony(0, -12, 48, C.red),
    circle(0, -12, 18, C.gold) + sign('劳', 0, -12, 23, C.redDim),
  ])

/**
 * The mark is finished markup and has to bring its own position, as corner does. It is appended
 * after the parcel because SVG paints later elements on top. The parcel is 104 wide around x = -4,
 * so it ends at x = 48, while a badge of radius 26 around x = 34 reaches 60 and stands out at the
 * side.
 */
const gift = (mark: string) => raw('wrapped-gift', -4, 2, 104) + mark
/** A present from somebody of the village. */
const giftFrom = (slug: string, colour: string) =>
  medallion(personBySlug(slug).look, colour) + raw('wrapped-gift', 36, 34, 58)
/** A badge at the lower right. */
const corner = (content: string, colour: string = C.paper) =>
  at(34, 32, circle(0, 2, 27, C.ink) + circle(0, 0, 26, flat(colour)) + content)
/**
 * Drawn around (0, 0), because corner moves its content to the badge. The ring of radius 19 with a
 * stroke of 5 reaches 21.5, which leaves 4.5 of the badge's disc of 26 visible as a rim; a larger
 * ring would swallow it. This is a plain string made once on import, shared by the timed gift and
 * the timed tasks.
 */
const clockHands = line('M0 -13V0L9 6', C.ink, 5.5) + circle(0, 0, 19, 'none', { stroke: C.red, strokeWidth: 5 })

/**
 * Boxes, writing and ticks share a row pitch of 25, given separately in three places: the boxes
 * start at y = -26, -1 and 24, the writing gets 25 as its last argument, and the second tick is
 * the first one moved from -18 to 7. Change them together. The third box has no tick, so the list
 * looks half done. The inner pieces are joined because sheet is given its content as one string.
 * The clip comes after the sheet so that it lies over the upper edge.
 */
const tasks = () =>
  tilt(5, [
    sheet(
      86,
      104,
      [
        repeat(3, i => rect(-33, -26 + i * 25, 17, 17, C.white, 5, { stroke: C.woodDim, strokeWidth: 3 })),
        writing(-8, -17, [38, 30, 38], 25),
        line('M-30 -18l5 6L-12 -28M-30 7l5 6L-12 -3', C.leafDim, 6.5),
      ].join(''),
    ) +
      rect(-24, -62, 48, 20, round(C.wood), 7) +
      circle(0, -55, 5, C.gold),
  ])

/**
 * The darker page lies 4 lower and is 2 taller, so 6 px of it show below the white one as
 * thickness. The red head repeats the page's corner radius of 12 at the top and is square below.
 * Eight days fill two rows of four: i = 5 gives column 1 and row 1, hence x = -18 and y = 17. The
 * tick is drawn twice, 15 wide and dark, then 10 wide and light, which leaves a rim of 2.5 on both
 * sides.
 */
const signIn = () =>
  g([
    rect(-50, -42, 100, 96, C.paperDim, 12) + rect(-50, -46, 100, 94, flat(C.white), 12),
    path('M-50 -34Q-50 -46 -38 -46H38Q50 -46 50 -34V-18H-50Z', C.red),
    line('M-26 -56V-36M26 -56V-36', C.woodDim, 9),
    repeat(8, i => rect(-40 + (i % 4) * 22, -8 + Math.floor(i / 4) * 25, 15, 15, '#f1dcb2', 4)),
    line('M-14 18L4 36L42 -12', C.leafDim, 15) + line('M-14 18L4 36L42 -12', C.leaf, 10),
  ])

/** A roof with turned-up ends; `width` from tip to tip. */
const eave = (y: number, width: number, height: number, colour: string) => {
  // The right half, closed along x = 0 so that its mirror image meets it without a gap. For y =
  // 22, width = 116, height = 26 it runs from the ridge (0, -4) to the tip (58, 16) and back along
  // the lower edge to (0, 28). The tip lies 12 above the middle of that edge, and this difference
  // between y - 6 and y + 6 makes the end turn up.
  const half = path(
    `M0 ${y - height}Q${width * 0.22} ${y - height * 0.5} ${width / 2} ${y - 6}Q${width * 0.46} ${y + 5} 0 ${y + 6}Z`,
    flat(colour),
  )
  // The ribs are written out for both sides and painted last, or the halves would cover them. With
  // the same numbers the right one runs from (23.2, 18) up to (9.28, 3.8). They are fractions of
  // width and height, so they keep their place on a roof of another size.
  return (
    half +
    flip(half) +
    crease(
      `M${-width * 0.2} ${y - 4}L${-width * 0.08} ${y - height * 0.7}M${width * 0.2} ${y - 4}L${width * 0.08} ${y - height * 0.7}`,
      colour,
      2.2,
    )
  )
}
/**
 * Painted from the ground up, and the order matters: an eave hides the top of the wall below it,
 * and the next wall then stands in front of that eave's ridge. The lowest wall starts at y = 18
 * under an eave that reaches down to 28; the second wall ends at y = 4, in front of the ridge at
 * -4. The eaves narrow by 24 from storey to storey: 116, 92, 68.
 */
const pagoda = () =>
  g([
    rect(-44, 46, 88, 11, flat(C.stone), 4),
    rect(-30, 18, 60, 30, flat(C.plaster)) +
      path('M-9 48V30Q0 20 9 30V48Z', C.red) +
      line('M-26 20V46M26 20V46', C.red, 5),
    eave(22, 116, 26, C.jade),
    rect(-22, -14, 44, 18, flat(C.plaster)) + line('M-18 -12V2M18 -12V2M-6 -10V0M6 -10V0', C.red, 4.4),
    eave(-10, 92, 24, C.jade),
    rect(-14, -38, 28, 13, flat(C.plaster)) + line('M-10 -36V-28M10 -36V-28', C.red, 4),
    eave(-34, 68, 24, C.jade),
    circle(0, -59, 5.5, C.gold),
  ])

/** The pedlars' tea stall under a striped awning. */
const teaBooth = () => {
  // A stripe is 18 wide below and 14 above, so the awning spreads towards the viewer. Stripe 0
  // spans -54 to -36 below and -42 to -28 above, and stripe 5 ends at 54 and 42, which keeps the
  // whole symmetrical. A neighbour begins where the last one ended; the steps 18 and 14 must
  // therefore equal the widths. The curve hangs 6 below y = -20.
  const stripes = repeat(6, i =>
    path(`M${-54 + i * 18} -26L${-42 + i * 14} -54h14L${-36 + i * 18} -26V-20q-9 12 -18 0Z`, i % 2 ? C.white : C.red),
  )
  // From back to front: the counter covers the feet of the posts, and the pot follows the counter
  // because it reaches below the board's upper edge. The awning hides the tops of the posts, which
  // begin at y = -20 while its scallops hang to about -14.
  return g([
    line('M-46 -20V50M46 -20V50', C.woodDim, 8),
    rect(-52, 22, 104, 32, flat(C.wood), 6) + rect(-56, 14, 112, 13, C.woodLit, 6),
    raw('teapot', -8, -2, 48) + at(30, 6, path('M-10 -8H10L7 8H-7Z', C.white) + line('M-10 -8H10', C.slate, 4)),
    stripes,
    circle(0, 39, 11, C.red) + sign('茶', 0, 39, 15, '#fff1c8'),
  ])
}

/** A barn with its door open and sacks inside. */
const storehouse = () =>
  g([
    rect(-46, -18, 92, 72, flat(C.brick), 3) + rect(-26, 0, 52, 54, dim(C.woodDim, 0.35), 3),
    at(-10, 34, drawn(GOODS, 'flour'), 0.36) + at(12, 38, drawn(GOODS, 'soybean'), 0.32),
    path('M-62 -14L-30 -48Q0 -62 30 -48L62 -14Z', flat(C.slate), {
      stroke: C.slate,
      strokeWidth: 5,
      strokeLinejoin: 'round',
    }) + crease('M-30 -44L-42 -16M-10 -52L-14 -16M10 -52L14 -16M30 -44L42 -16', C.slate),
    rect(-42, 0, 15, 54, flat(C.wood), 2) +
      rect(27, 0, 15, 54, flat(C.wood), 2) +
      line('M-39 4L-30 50M30 4L39 50', C.woodDim, 3),
    circle(0, -30, 12, C.gold) + sign('仓', 0, -30, 16, '#8a4a20'),
  ])
/**
 * A function and not a ready string: raw looks its source up in the large emoji file, and this way
 * importing the module does not read it.
 */
const house = () => raw('house-with-garden', 0, 0, 114)

/** Offers that three of the villagers make. */
const FRIENDS_GIFTS: Icons = {
  'gift-herbs': ['采药人的礼包', () => giftFrom('lu2', C.leaf)],
  'gift-home': ['爷爷的礼包', () => giftFrom('grandpa', C.sky)],
  'gift-hands': ['奶奶的礼包', () => giftFrom('grandma', C.pink)],
}

/**
 * Slug, then the name and a function that draws. Nothing is drawn while the table is built;
 * entries without a function of their own above are wrapped in an arrow for that reason. Where a
 * badge or star sits at the lower right, the main picture moves up and to the left and shrinks a
 * little, as the task board does with (-8, -4) and 0.94. A slug repeated further down would
 * silently replace one from FRIENDS_GIFTS.
 */
export const FUNCTIONS: Icons = {
  ...FRIENDS_GIFTS,
  debug: ['调试', () => raw('control-knobs', 0, 0, 108, { hue: 30 })],
  settings: ['设置', () => raw('gear', 0, 0, 110, { sat: 0.6 })],
  build: ['建造', () => raw('hammer', 0, 0, 112)],
  train: ['火车', () => raw('locomotive', 0, 0, 112)],
  truck: ['货运站', () => raw('delivery-truck', 0, 2, 116)],
  bag: ['背包', satchel],
  talents: ['人才', () => at(-8, -2, drawn(MONEY, 'worker'), 0.94) + at(36, 34, raw('star', 0, 0, 54))],
  mail: ['邮件', () => raw('closed-mailbox-with-raised-flag', 0, 0, 114)],
  friends: ['社交', () => raw('handshake', 0, 0, 116)],
  tasks: ['任务', tasks],
  signin: ['签到', signIn],
  timedgift: ['限时礼包', () => gift(corner(clockHands))],
  storehouse: ['仓库', storehouse],
  chat: ['聊天', chat],
  achievements: ['成就', () => raw('trophy', 0, 0, 114)],
  recruiting: ['招募', recruiting],
  album: ['图鉴', album],
  monthcard: ['月卡', () => drawn(MONEY, 'largemonth')],
  firstgift: ['特惠礼包', () => gift(corner(sign('惠', 0, 0, 30, C.white), C.red))],
  cabinet: ['收藏', cabinet],
  piggybank: ['累充', piggyBank],
  harvest: ['通行证', () => drawn(MONEY, 'harvestpass')],
  teabooth: ['货郎茶摊', teaBooth],
  honour: ['劳动光荣', silkFlower],
  limitedgift: ['限购礼包', () => gift(corner(sign('限', 0, 0, 30, C.white), C.leafDim))],
  rarebuilding: ['珍稀建筑', () => raw('ferris-wheel', 0, 0, 116)],
  timedtasks: ['限时任务', () => at(-8, -4, tasks(), 0.94) + corner(clockHands)],
  home: ['回主屋', house],
  wonder: ['奇观建筑', pagoda],
}
