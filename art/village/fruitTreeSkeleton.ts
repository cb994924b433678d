/** A tree that bears coins: "click" shakes it, and "flop", played over it by a second copy, is what falls out. */
import type { Keys } from '../../src/engine/formats/Keys.ts'
import type { BoneTrack, SkeletonAnimation } from '../../src/engine/formats/SkeletonData.ts'
import type { Art } from '../buildings/art.ts'
import { coin, LEAF } from '../buildings/fruit-trees.ts'
import { sprite } from '../house/sprite.ts'
import { at, points } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { boundsOf, type Rigged, rounded } from '../skeletons/Rigged.ts'
import { measure } from '../sprites/measure.ts'
import { addSprite, ON_MAP, type Sprites } from '../sprites/Sprite.ts'
import { BUILDING_ENLARGE } from './buildingSkeleton.ts'

/** How large each is drawn. */
export const FRUIT_TREES: Record<string, number> = { fruittree: 1.15, fruittree_small: 0.62 }

/** Where things leave the crown, from the foot of the trunk: coins and leaves in turn. */
const FALLING = points('-40 -62, 20 -100, 44 -66, -24 -92, 6 -58, 52 -80, -12 -76')
const FALL = 0.9

// biome-ignore format: one track a line
const SHAKE: BoneTrack = {
  scaleX: [[0, 1, 'out'], [0.08, 1.1, 'smooth'], [0.2, 0.95, 'smooth'], [0.32, 1.03, 'smooth'], [0.45, 1]],
  scaleY: [[0, 1, 'out'], [0.08, 0.88, 'smooth'], [0.2, 1.07, 'smooth'], [0.32, 0.97, 'smooth'], [0.45, 1]],
  rotation: [[0, 0, 'out'], [0.1, -2.5, 'smooth'], [0.24, 2, 'smooth'], [0.45, 0]],
}

export function fruitTreeSkeleton({ w, l, still }: Art, size: number, scale = ON_MAP): Rigged {
  const sprites: Sprites = {}
  const tree = addSprite(sprites, 'still', { svg: still, scale })
  const things = [
    addSprite(sprites, 'coin', { svg: sprite(coin([0, 0], 9.5)), scale }),
    addSprite(sprites, 'leaf', { svg: sprite(at(-8, 4, LEAF, 0.7)), scale }),
  ]
  const [, foot] = frame(w, l)(w / 2, l / 2)
  const falling = FALLING.map(([x, y], i) => ({ name: `falling${i}`, x, y, picture: things[i % 2] }))
  return {
    sprites,
    data: {
      bounds: boundsOf(measure(still), BUILDING_ENLARGE),
      bones: [
        { name: 'root', scaleX: BUILDING_ENLARGE, scaleY: BUILDING_ENLARGE },
        { name: 'trunk', parent: 'root', y: foot },
        { name: 'tree', parent: 'trunk', y: -foot },
        { name: 'crown', parent: 'root', y: foot, scaleX: size, scaleY: size },
        ...falling.map(({ name, x, y }) => ({ name, parent: 'crown', x, y })),
      ],
      slots: [
        { name: 'tree', bone: 'tree', picture: tree },
        ...falling.map(({ name, picture }) => ({ name, bone: name, picture, alpha: 0 })),
      ],
      animations: {
        normal: { seconds: 1, order: ['tree'] },
        click: { seconds: 0.45, order: ['tree'], bones: { trunk: SHAKE } },
        flop: flop(falling),
      },
    },
  }
}

function flop(falling: { name: string; x: number; y: number }[]): SkeletonAnimation {
  const each = <T>(track: (i: number, start: number) => T) =>
    Object.fromEntries(falling.map(({ name }, i) => [name, track(i, rounded(i * 0.03))]))
  // biome-ignore format: one track a line
  const fall = (i: number, start: number): BoneTrack => {
    const ground = 6 + (i % 3) * 6 - falling[i].y
    const leafy: Keys = [[start, 0, 'smooth'], [FALL, ground * 0.8]]
    const bouncing: Keys = [[start, 0, 'out'], [rounded(start + 0.1), -10, 'in'], [rounded(start + 0.42), ground, 'out'], [rounded(start + 0.53), ground - 10, 'in'], [rounded(start + 0.64), ground]]
    return {
      x: [[start, 0, 'out'], [FALL, rounded(falling[i].x * 0.6)]],
      y: i % 2 ? leafy : bouncing,
      rotation: [[start, 0], [FALL, Math.sign(falling[i].x) * 160]],
    }
  }
  return {
    seconds: FALL,
    order: falling.map(({ name }) => name),
    bones: each(fall),
    // biome-ignore format: one track a line
    slots: each((_, start) => ({ alpha: [[start, 0], [rounded(start + 0.05), 1], [0.72, 1], [FALL, 0]] as Keys })),
  }
}
