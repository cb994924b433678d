/** Stamps for the album: people who belong together, in a moment of their story. 440 x 340 with the perforated edge. */
import { animal } from '../../animals/animal.ts'
import { dog } from '../../animals/dog.ts'
import { ox } from '../../animals/ox.ts'
import { at, circle, clip, ellipse, flip, g, line, lit, path, rect, rng } from '../../kit/index.ts'
import { bush, field, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { haystack, lantern, signpost } from '../../props/index.ts'
import { truck } from '../../vehicles/index.ts'
import { acting } from '../figure.ts'
import type { Look } from '../look.ts'
import { type ClipName, clipsOf } from '../motions/index.ts'
import { personBySlug } from '../portraits.ts'
import { cloudlet, dish, far, glow, kite, lattice, meadow, petals, ridge, room, sky, steam, sun } from './backdrop.ts'
import { brickKiln, cottage, waterMill } from './smallBuildings.ts'

/**
 * The picture without its paper edge: 20 on each side make 440 x 340. Many scenes write 400 out or
 * reach slightly past it, so changing this number alone would leave gaps at the right.
 */
const WIDTH = 400
/**
 * Things may stand lower than this, like the rice field at 316; stamp cuts them off.
 */
const HEIGHT = 300

// ---- actors and stage --------------------------------------------------------------------------

interface Role {
  /**
   * In units of the picture, not of the narrower backdrops.
   */
  spot: [x: number, y: number]
  /**
   * A clip that this look does not have falls back to idle.
   */
  clip?: ClipName
  /**
   * The point of the clip at which the figure is held still.
   */
  moment?: number
  /** What is different from everyday. */
  look?: Partial<Look>
  /**
   * Those who are mirrored stand to the right of their companions, so that a group does not repeat
   * one pose.
   */
  mirrored?: boolean
  /**
   * Applied around the spot, so a smaller figure stays in its place. The three in the boat use 0.8
   * to fit side by side.
   */
  scale?: number
}
/**
 * The look for the stamp is spread over the everyday one into a new object, so the person's own
 * look stays as it is. A key set to undefined takes something away: tool: undefined leaves the
 * hands empty, while a missing key keeps the usual tool. The clips are worked out from the merged
 * look, not from the everyday one. Flipping comes before placing, so the figure is mirrored on the
 * spot.
 */
function actor(slug: string, { spot: [x, y], clip = 'idle', moment = 0, look: today, mirrored, scale = 0.86 }: Role) {
  const look = { ...personBySlug(slug).look, ...today }
  const clips = clipsOf(look, 'front')
  const figure = acting(look, 'front', clips[clip] ?? clips.idle, moment, 3.6)
  return at(x, y, mirrored ? flip(figure) : figure, scale)
}
/** The window backdrops are narrower: enlarge them and keep their middle. */
const wide = (backdrop: string) => far(at(0, -92, backdrop, WIDTH / 272), 0.5)
/**
 * The heights are those of the backdrop, which wide enlarges by 400 / 272 and lifts by 92. The
 * meadow at 226 therefore begins at 226 * 1.47 - 92, about 240 in the picture, and the ridges lie
 * at about 196 and 223. The further ridge is a lighter tone of the same hill.
 */
const outdoors = (top: string, low: string, hill: string, ground: string = C.grass) =>
  wide(sky(top, low) + ridge(196, 40, lit(hill, 0.3), 4) + ridge(214, 30, hill, 9) + meadow(226, ground))

/**
 * The seed fixes the flakes, so a stamp looks the same each time it is drawn. Scenes add the snow
 * last, so that it falls in front of the people too.
 */
const snow = (count: number, seed: number) => {
  const random = rng(seed)
  // Each flake takes three numbers in the order x, y, radius. One more draw in between would move
  // all flakes after it.
  return Array.from({ length: count }, () =>
    circle(random.range(0, WIDTH), random.range(0, HEIGHT), random.range(1.6, 3.6), '#fffdf8', { opacity: 0.9 }),
  ).join('')
}
/**
 * Made for one place in the picture. The deck starts at 262 with its control at 176 and is highest
 * halfway, at 219; near x 132 and 268 it lies at about 223, so the two people stand on it with a
 * spot at 222. The scene adds the bridge after them, and the railing runs in front of their legs.
 */
const bridge = () =>
  path('M-10 262Q200 176 410 262V286Q200 204 -10 286Z', C.wood) +
  path('M-10 256Q200 170 410 256V264Q200 178 -10 264Z', lit(C.wood, 0.45)) +
  line('M20 250V216M90 226V190M165 212V176M240 212V176M312 227V192M380 250V216', C.woodDim, 7) +
  line('M-4 224Q200 142 404 224', C.woodLit, 7)
/**
 * The rim is at 208 and the three people stand at 256 to 258. Because the hull is added after
 * them, it hides the lowest 50 units or so and they seem to stand inside.
 */
const boatHull = () =>
  path('M40 214H372Q356 284 306 288H104Q56 284 40 214Z', C.wood) +
  path('M34 208H378V222H34Z', lit(C.wood, 0.35)) +
  line('M58 242H354M72 264H338', C.woodDim, 3) +
  circle(336, 240, 8, C.gold)
/**
 * Fixed at (200, 232) and without a contour, unlike the wok in rooms.ts, which can be placed. The
 * cook stands at y 244 and is drawn earlier, so the pan covers the feet. The pieces lie in turn at
 * 228 and 232, so that they do not form a straight row.
 */
const wok = () =>
  glow(200, 276, 130, '#ff9a3c', 0.7) +
  path('M100 232Q200 330 300 232Z', '#5a5468') +
  ellipse(200, 232, 100, 18, '#7d768c') +
  ellipse(200, 230, 88, 13, '#f2b45c') +
  [150, 182, 214, 246].map((x, i) => circle(x, 228 + (i % 2) * 4, 8, [C.leaf, C.red, C.leafLit, '#f59b3c'][i])).join('')
/**
 * Drawn in units of the picture, while the one in scenes.ts starts from the middle of its base.
 * Its scene enlarges it by 1.2 from the upper left, so it is moved by -44 to bring the floor from
 * 214 to about 213. Each bush also takes its x as its first argument, so no two get the same
 * number.
 */
const greenhouse = () =>
  path('M40 214V140Q110 84 180 140V214Z', '#cdeee6', { opacity: 0.9 }) +
  line('M40 214V140Q110 84 180 140V214M110 112V214M75 122V214M145 122V214M40 176H180', '#6fa8a0', 4) +
  [60, 92, 126, 160].map(x => at(x, 212, bush(x, C.leaf), 0.5)).join('')

// ---- scenes ------------------------------------------------------------------------------------

const SCENES: (() => string)[] = [
  // One sits at the village entrance, one passes by, and a chair is kept free.
  () =>
    outdoors('#ffc07a', '#fff0c0', '#c9c466') +
    at(318, 226, cottage(false), 0.62) +
    at(52, 246, tree('round', 5), 2.1) +
    at(232, 250, signpost('house'), 1.2) +
    actor('grandpa', { spot: [118, 268], look: { seat: 'stool', tool: undefined, expression: 'laugh' } }) +
    at(
      196,
      272,
      line('M-16 -22L-18 0M10 -22L12 2', C.woodDim, 5) +
        path('M-22 -26L-2 -31L18 -26L-2 -19Z', lit(C.wood, 0.3)) +
        path('M-22 -26L-2 -19L18 -26V-22L-2 -14L-22 -22Z', C.wood),
    ) +
    actor('qian', { spot: [306, 276], clip: 'walk', moment: 0.1, mirrored: true, look: { expression: 'laugh' } }) +
    at(48, 288, animal(dog, 'front', 'idle'), 0.5),
  // The carpenter brings the herbalist a new basket.
  () =>
    wide(
      sky('#7fb0c0', '#e2f2e0') + ridge(180, 90, '#9cc4b8', 3) + ridge(206, 60, '#7fb49a', 7) + meadow(228, '#a8cf7a'),
    ) +
    at(36, 232, tree('pine', 4), 1.5) +
    at(366, 226, tree('pine', 7), 1.3) +
    actor('lu2', { spot: [136, 278], clip: 'talk', moment: 0.25, look: { tool: 'herb', back: undefined } }) +
    actor('zhang', {
      spot: [268, 278],
      mirrored: true,
      clip: 'idle',
      look: { tool: 'vegetables', expression: 'smile', over: 'overall' },
    }) +
    cloudlet(330, 62, 1.2) +
    at(44, 292, bush(5, '#6fb47c', C.red), 1.1),
  // Rice, sauce and flowers on one table.
  () =>
    wide(room('#f6cf9a')) +
    lattice(30, 30, 90, 84) +
    at(350, 34, lantern(1.8)) +
    actor('tao', { spot: [92, 270] }) +
    actor('mi', { spot: [202, 262], clip: 'talk', moment: 0.3 }) +
    actor('miao', { spot: [312, 270], mirrored: true, look: { expression: 'laugh' } }) +
    rect(-8, 246, 416, 62, C.wood) +
    rect(-8, 242, 416, 12, lit(C.wood, 0.4)) +
    [70, 140, 200, 262, 330].map((x, i) => dish(x, 240, ['#e8883c', C.leaf, '#f6e0a8', C.red, C.leafLit][i])).join('') +
    steam(262, 226, 0.7),
  // A bridge that was first a drawing.
  () =>
    outdoors('#86cbee', '#eaf7ec', '#a4d284') +
    ellipse(200, 300, 260, 56, C.water) +
    line('M60 286H120M270 290H340M180 296H226', C.waterLit, 4) +
    kite(70, 60, 1.2, C.red) +
    kite(338, 48, 0.9, C.gold) +
    kite(226, 40, 0.7, '#9a86dc') +
    actor('song', { spot: [132, 222], clip: 'talk', moment: 0.3, look: { back: undefined } }) +
    actor('lu', { spot: [268, 222], mirrored: true }) +
    at(200, 222, animal(dog, 'front', 'walk', 0.3), 0.46) +
    bridge(),
  // Peaches, jars and a good wind.
  () =>
    wide(sky('#ffb27a', '#ffeab8') + sun(196, 146, 26, '#fff0a8') + ridge(206, 26, '#d99a92', 6)) +
    rect(0, 206, WIDTH, 100, '#6fc0c8') +
    path('M204 214V26Q300 70 304 190Z', '#fff3dc') +
    path('M196 40Q130 90 132 186L196 190Z', '#f7dcae') +
    line('M200 214V16', C.woodDim, 7) +
    path('M200 16l30 9l-30 10Z', C.red) +
    actor('meng', { spot: [112, 258], scale: 0.8 }) +
    actor('liu', { spot: [204, 256], scale: 0.8 }) +
    actor('jiang', { spot: [302, 258], scale: 0.8, mirrored: true }) +
    boatHull() +
    line('M10 292H70M150 296H240M320 290H392', C.waterLit, 5),
  // Two men of few words.
  () =>
    outdoors('#ffd58a', '#fff6d8', '#c4cf6a') +
    at(96, 232, waterMill(), 0.7) +
    at(300, 316, field(2, 2, 'rice', 3), 0.9) +
    at(372, 232, haystack(1.2)) +
    actor('hu', { spot: [142, 276] }) +
    actor('tian', { spot: [258, 276], mirrored: true, look: { expression: 'calm' } }),
  // Every evening she leaves a light on for the platform.
  () =>
    wide(sky('#3f4a86', '#c890a8') + ridge(214, 30, '#5f6a9a', 6)) +
    circle(330, 54, 22, '#fff6d0') +
    rect(0, 226, WIDTH, 80, '#a89ab0') +
    rect(0, 222, WIDTH, 10, '#cbbccc') +
    line('M0 290H400', '#5a5468', 6) +
    [20, 80, 140, 200, 260, 320, 380].map(x => line(`M${x} 284V298`, C.woodDim, 8)).join('') +
    line('M200 226V110', '#4a4a6a', 8) +
    glow(200, 104, 96, '#ffd277', 0.8) +
    at(200, 110, lantern(2.2)) +
    actor('grandma', { spot: [118, 272], look: { tool: 'needles' } }) +
    actor('luo', { spot: [288, 272], mirrored: true, look: { expression: 'smile' } }) +
    snow(34, 5),
  // A hundred and one bowls a day.
  () =>
    wide(room('#d4e6dc', '#c98a6a')) +
    line('M20 26H380', C.woodDim, 7) +
    [60, 110, 290, 340]
      .map((x, i) => line(`M${x} 28v${22 + i * 3}`, '#8a8298', 4) + circle(x, 64 + i * 3, 16, '#a9a2b8'))
      .join('') +
    actor('fang', { spot: [76, 276] }) +
    actor('du', { spot: [200, 244], clip: 'cheer', moment: 0.02, look: { tool: undefined } }) +
    actor('suan', { spot: [324, 276], mirrored: true }) +
    wok() +
    steam(150, 214, 1.1) +
    steam(240, 214, 1.1),
  // The eighteenth bend.
  () =>
    outdoors('#8fd3ee', '#f0f7dc', '#9fd07a') +
    path(
      'M250 226Q150 214 190 200Q230 190 180 182H196Q262 192 226 204Q204 214 330 232Q420 260 300 310H60Q260 250 250 226Z',
      C.road,
    ) +
    at(34, 238, tree('blossom', 4), 1.5) +
    at(318, 262, truck('py', '#e5604f'), 1.05) +
    actor('ma', { spot: [198, 280] }) +
    actor('he', { spot: [92, 278], look: { expression: 'smile' } }) +
    petals([C.pink, '#fffaf0'], 12, 4),
  // A good word in every wrapper.
  () =>
    wide(rect(0, 0, 272, 308, '#ffdfe4') + rect(0, 232, 272, 80, '#f2a6ba')) +
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map(i =>
        path(`M${i * 52 - 8} 0H${i * 52 + 44}V34Q${i * 52 + 18} 56 ${i * 52 - 8} 34Z`, i % 2 ? '#fffaf0' : '#ef7f9a'),
      )
      .join('') +
    actor('tang', { spot: [132, 278] }) +
    actor('mo', { spot: [270, 278], mirrored: true, look: { tool: 'book', expression: 'smile' } }) +
    [
      [44, 110, -20, C.gold],
      [200, 92, 12, '#8fd0c0'],
      [352, 120, 24, '#b99af0'],
      [206, 164, -14, C.pink],
      [62, 204, 18, '#9fd0f0'],
    ]
      .map(([x, y, turn, color]) =>
        g(
          path('M-14 -8L-26 -14V14L-14 8ZM14 -8L26 -14V14L14 8Z', lit(color as string, 0.3)) +
            rect(-14, -10, 28, 20, color as string, 8),
          { transform: `translate(${x} ${y}) rotate(${turn})` },
        ),
      )
      .join(''),
  // Fresh green in the middle of winter.
  () =>
    wide(sky('#9fc4dc', '#f2f4f0') + ridge(206, 40, '#dfe9ee', 4) + meadow(226, '#f4f6f4')) +
    at(332, 230, brickKiln(), 0.62) +
    at(-4, -44, greenhouse(), 1.2) +
    at(306, 268, animal(ox, 'front', 'idle'), 0.62) +
    actor('bai', { spot: [70, 282], look: { over: 'scarf', overColor: C.red } }) +
    actor('shi', { spot: [160, 284], look: { top: 'sweater', topColor: '#f0793c', trim: '#fff2da' } }) +
    actor('niu', { spot: [246, 288], mirrored: true, look: { hat: 'beanie', hatColor: C.red, ribbon: '#fff2da' } }) +
    snow(40, 8),
]

// ---- the stamp ---------------------------------------------------------------------------------

/** White paper with half circles bitten out of its edge; width and height in steps of 20. */
function paper(width: number, height: number) {
  // Each step is 4 straight, a bite of 12 and 4 straight, 20 in all: 440 gives 22 steps, 340 gives
  // 17. Width and height must be multiples of 20, since repeat drops the fraction: 450 would still
  // give 22 steps. The sides run right, down, left and up; in that direction a sweep flag of 0
  // bends the arcs into the paper, and 1 would make bumps.
  const edge = [
    'h4a6 6 0 0 0 12 0h4'.repeat(width / 20),
    'v4a6 6 0 0 0 0 12v4'.repeat(height / 20),
    'h-4a6 6 0 0 0 -12 0h-4'.repeat(width / 20),
    'v-4a6 6 0 0 0 0 -12v-4'.repeat(height / 20),
  ]
  // All steps are relative, so the four sides have to stay in this order to end at the start
  // again.
  const outline = `M0 0${edge.join('')}Z`
  // The shadow is the same outline moved by 4 and 6, so it reaches to 444 x 346, a little beyond
  // the paper.
  return path(outline, C.shadow, { opacity: 0.25, transform: 'translate(4 6)' }) + path(outline, '#fffdf5')
}

/**
 * Grows with the list. A new scene belongs at its end, because the place in the list is the number
 * of the set, and one put in between would shift all stamps after it.
 */
export const STAMPS = SCENES.length
/** Stamp of a set, 1 to 11. */
export function stamp(set: number) {
  // Used twice, to cut the picture and to frame it, so both always have the same size.
  const window = `M0 0H${WIDTH}V${HEIGHT}H0Z`
  // Sets count from 1, the list from 0. Set 0 or 12 finds no scene, and the call throws. The cut
  // is needed because scenes reach past the edges: the bridge runs from -10 to 410.
  const picture = g(SCENES[set - 1](), { clipPath: clip(window) })
  // The frame is added outside the group that is cut, otherwise the outer half of its stroke would
  // be missing. Moved by 20 the picture sits in the middle of the paper; the bites are 6 deep, so
  // 14 units of white remain between them and the picture.
  return paper(440, 340) + at(20, 20, picture + path(window, 'none', { stroke: '#d9b783', strokeWidth: 3 }))
}
