/** Bubbles that wait for a tap, over people and buildings. */
import { good } from '../../icons/index.ts'
import { at, bumpy, circle, dim, fade, line, path, rect, repeat, rng, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { FLOATING } from '../clips.ts'
import { holder, node, picture } from '../nodes.ts'
import { drawn, outlined } from '../pictures.ts'
import { disc, exclamation, heart, tick, upArrow } from '../signs.ts'
import { BALLOON_MIDDLE, balloon, onRim, TAPPABLE } from './balloon.ts'

const CALLING = { ...TAPPABLE, animation: FLOATING }
const icon = (side: number) => holder('icon', side, { y: BALLOON_MIDDLE })

export const BUBBLES = {
  'prefab/buildRepairReady/buildRepairReadyUI': () => node('ui', CALLING, picture('bg', 'repair')),
  // It is made anew whenever the coins change, so a motion would jump.
  'prefab/buildearning/BuildEarningUI': () => node('ui', TAPPABLE, picture('bg', 'earning'), icon(66)),
  'prefab/speak/BuildNoticeUI': () => node('ui', CALLING, picture('bg', 'notice')),
  'prefab/speak/Speakui': () =>
    node(
      'ui',
      CALLING,
      picture('randomBg', 'story-random', { hidden: true }),
      picture('singleBg', 'story-single'),
      picture('multiBg', 'story-multi', { hidden: true }),
    ),
  'prefab/speak/DealUI': () =>
    node(
      'ui',
      CALLING,
      picture('disable_speak', 'deal-short'),
      picture('enable_speak', 'deal-enough', { hidden: true }),
      icon(62),
    ),
  'prefab/speak/NpcTaskUI': () =>
    node('ui', CALLING, node('bg', {}, picture('tips', 'task'), picture('finished', 'task-done', { hidden: true }))),
}

const dots = (colour: string, step: number) => repeat(3, i => circle((i - 1) * step, 0, step * 0.33, colour))

/** Something has happened on the way: a thought with a question in it. */
function randomStory() {
  const paper = fade(C.white, C.paperDim)
  const thought =
    path(bumpy(0, -66, 45, 36, 9, rng(4)), paper) + circle(-9, -17, 7.5, C.paper) + circle(0, -4, 4, C.paper)
  const question = line('M-12 -11C-12 -27 14 -27 13 -11C12 -2 0 -3 0 7', C.terra, 9) + circle(0, 21, 5.4, C.terra)
  return outlined(thought) + at(0, -66, question)
}

/** Two who talk with each other. */
function sharedStory() {
  const behind = outlined(rect(-6, -112, 62, 52, fade(C.pink, dim(C.pink, 0.1)), 22))
  const tail = path('M-18 -26Q-8 -12 -2 -2Q0 0 1 -3Q2 -14 8 -26Z', C.paper)
  const front = outlined(tail + rect(-52, -88, 86, 68, fade(C.white, C.paper), 28))
  return behind + at(28, -97, dots(C.white, 12)) + front + at(-9, -54, heart(), 1.25)
}

export const bubblePictures = () => ({
  repair: drawn(balloon(good('build', 0, 0, 66) + onRim(disc(C.leaf, upArrow())))),
  earning: drawn(balloon('', C.gold)),
  notice: drawn(balloon(good('horn', 0, 0, 66) + onRim(disc(C.red, exclamation())))),
  'story-random': drawn(randomStory()),
  'story-single': drawn(balloon(sized(2.3, exclamation(C.red)), C.gold)),
  'story-multi': drawn(sharedStory()),
  'deal-short': drawn(balloon(onRim(disc(C.stoneDim, dots(C.white, 8))), C.stone)),
  'deal-enough': drawn(balloon(onRim(disc(C.leaf, tick())), C.leaf)),
  task: drawn(balloon(good('tasks', 0, 0, 64) + onRim(disc(C.terra, exclamation())), C.terra)),
  'task-done': drawn(balloon(good('tasks', 0, 0, 64) + onRim(disc(C.leaf, tick())), C.leaf)),
})
