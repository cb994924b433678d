/** Bars that fill: while something is built or upgraded, and while a finger rests on a building. */
import type { NodeData } from '../../../src/engine/formats/PrefabData.ts'
import { good } from '../../icons/index.ts'
import { circle, fade, line, lit, repeat, sized, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { COUNTDOWN } from '../letters.ts'
import { bar, label, node, picture } from '../nodes.ts'
import { barPictures, drawn, outlined } from '../pictures.ts'
import { upArrow } from '../signs.ts'

export const BAR_HEIGHT = 40

/** A bar with the time in it, and at its left end a picture of the work. */
export const countdown = (work: string, ...more: NodeData[]) =>
  node(
    'doing',
    { y: 30, size: [260, 104], button: true },
    bar('progress', { x: 22, size: [196, BAR_HEIGHT] }),
    picture('work', work, { x: -100 }),
    label('time', COUNTDOWN, { x: 26 }),
    ...more,
  )

export const COUNTDOWNS = {
  'prefab/buildprogress/buildprogressui': () => node('ui', {}, countdown('work-build')),
  'prefab/upprogress/upprogressui': () => node('ui', {}, countdown('work-upgrade')),
  // High above the building's front corner, or the finger would hide it.
  'prefab/layoutprogress/layoutprogressui': () =>
    node(
      'ui',
      {},
      bar('progress', { x: 22, y: 220, size: [170, BAR_HEIGHT] }),
      picture('work', 'work-move', { x: -87, y: 220 }),
    ),
}

/** `content` may be 46 across. */
export const medal = (content: string) =>
  drawn(outlined(circle(0, 0, 30, fade(lit(C.woodLit), C.wood))) + circle(0, 0, 25, C.paper) + content)

export const countdownPictures = () => ({
  ...barPictures(BAR_HEIGHT),
  'work-build': medal(good('build', 0, 0, 46)),
  'work-upgrade': medal(sized(1.6, upArrow(C.leafDim))),
  'work-move': medal(repeat(4, i => turned(i * 90, line('M0 0V-18M-5 -13L0 -18.5L5 -13', C.terra, 4.4)))),
})
