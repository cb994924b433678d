/*
 * Checks skeletons from the outside: each scene test puts a small figure into the real `Scene`,
 * moves time on with `Engine.step` and reads bones, mounts or reported events. The figure has two
 * bones and no slots, so no pictures are needed. Most expected numbers are those of the hand,
 * because its place shows what the arm passes on. Nodes are cleared away after each test, since
 * the scene is shared.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { Engine } from '../Engine.ts'
import type { Keys } from '../formats/Keys.ts'
import type { BoneData, BoneTrack, SkeletonData } from '../formats/SkeletonData.ts'
import { Node } from '../scene/Node.ts'
import { Scene } from '../scene/Scene.ts'
import { Skeleton } from './Skeleton.ts'
import { SkeletonAsset } from './SkeletonAsset.ts'

/**
 * Keys over one second, so that a step of 0.5 lands halfway between the two values.
 */
const ramp = (from: number, to: number): Keys => [
  [0, from],
  [1, to],
]
/**
 * Sines and cosines leave small rounding errors, so the numbers are compared with a tolerance.
 */
const near = (values: Record<string, number>) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, expect.closeTo(value)]))

/** A hand that hangs 10 to the right of an arm and 20 below it. */
function assetOf(animations: SkeletonData['animations'], arm: Partial<BoneData> = {}) {
  const bones = [
    { name: 'arm', ...arm },
    { name: 'hand', parent: 'arm', x: 10, y: 20 },
  ]
  // The bounds are x, y, width and height with y down: from -90 to 10 here, which makes -10 the
  // lower edge once y points up.
  return new SkeletonAsset('figure', { atlases: [], bounds: [-10, -90, 40, 100], bones, slots: [], animations }, [])
}

function show(...data: Parameters<typeof assetOf>) {
  const skeleton = Scene.addChild(new Node()).addComponent(Skeleton)
  skeleton.asset = assetOf(...data)
  return skeleton
}

afterEach(() => {
  // `destroy` only marks and hides the nodes; the step after the loop ends a frame and takes them
  // out.
  for (const node of Scene.children) node.destroy()
  Engine.step(0)
})

describe('bones', () => {
  // Each row gives the arm's set-up, the arm's keys and the hand expected halfway. For 'keyed
  // places add up', x is 5 + 2 + 10 = 17 and y is 1 + 20 = 21 downwards, so -21. For 'turned
  // within its plane', the arm's axes become (0, 1) and (-1, -0.5), which puts the hand at 10
  // times the first plus 20 times the second: (-20, 0).
  test.each<[string, Partial<BoneData>, BoneTrack, Record<string, number>]>([
    ['y of the data points down', {}, {}, { x: 10, y: -20, rotation: 0, scaleX: 1, scaleY: 1 }],
    ['keyed places add up', { x: 5 }, { x: ramp(0, 4), y: ramp(0, 2) }, { x: 17, y: -21 }],
    ['turns are clockwise', { rotation: 60 }, { rotation: ramp(0, 60) }, { x: -20, y: -10, rotation: 90 }],
    ['scales multiply', { scaleX: 2 }, { scaleX: ramp(1, 2), scaleY: ramp(1, 0) }, { x: 30, y: -10, scaleX: 3 }],
    ['scaled before turned', { rotation: 90, scaleX: 2 }, {}, { x: -20, y: -20 }],
    ['mirrored', { scaleX: -1 }, {}, { x: -10, rotation: 0, scaleX: -1, scaleY: 1 }],
    ['turned within its plane', { plane: [1, 0.5, 0, 1], rotation: 90 }, {}, { x: -20, y: 0 }],
    ['a stretch moves the child, undistorted', {}, { stretch: ramp(1, 3) }, { x: 10, y: -40, scaleY: 1 }],
  ])('%s', (_, arm, track, hand) => {
    const skeleton = show({ move: { seconds: 1, bones: { arm: track } } }, arm)
    skeleton.play('move')
    Engine.step(0.5)
    expect(skeleton.bone('hand')).toMatchObject(near(hand))
  })

  test('track 1 holds over track 0 only in what it keys, and a new animation leaves nothing of the old', () => {
    const skeleton = show({
      walk: { seconds: 1, bones: { arm: { x: ramp(0, 100), y: ramp(0, 100) } } },
      wave: { seconds: 1, bones: { arm: { x: ramp(0, -10) } } },
      rest: { seconds: 0 },
    })
    skeleton.play('walk')
    skeleton.play('wave', { track: 1 })
    Engine.step(0.5)
    // Track 1 sets the arm's x to -5 in place of 50, while y stays at 50 from track 0: the hand is
    // at -5 + 10 and 50 + 20 down.
    expect(skeleton.bone('hand')).toMatchObject({ x: 5, y: -70 })
    skeleton.play('rest', { loop: true })
    Engine.step(0.5)
    // The wave has reached its end and holds x at -10. The walk's y is gone, so only the hand's
    // own 20 is left.
    expect(skeleton.bone('hand')).toMatchObject({ x: 0, y: -20 })
    skeleton.setToSetupPose()
    expect(skeleton.bone('hand')).toMatchObject({ x: 10, y: -20 })
  })

  test('a mount follows its bone at the speed of the skeleton, and rests with an inactive node', () => {
    const skeleton = show({ move: { seconds: 1, bones: { arm: { x: ramp(0, 100), scaleY: ramp(1, 3) } } } })
    const mount = skeleton.mount('hand')!
    skeleton.speed = 2
    skeleton.play('move')
    Engine.step(0.25)
    skeleton.node.active = false
    Engine.step(0.25)
    // A quarter of a second at double speed is the middle of the clip: 50 + 10 across, and 20
    // scaled by 2 down. Had the second step counted, x would be 110.
    expect([mount.x, mount.y, mount.scaleY]).toEqual([60, -40, 2])
    expect(skeleton.mount('hand')).toBe(mount)
    expect(skeleton.mount('tail')).toBeUndefined()
  })
})

describe('events and completion', () => {
  // Collects all reports in one list, so that their order can be checked too: an event as its
  // name, with any text after a colon, and a completion with an exclamation mark. The events are
  // listed out of order; the clip sorts them by time.
  function listen() {
    const heard: string[] = []
    const skeleton = show({
      work: {
        seconds: 1,
        events: [
          [1, 'end'],
          [0, 'begin'],
          [0.5, 'hit', 'hard'],
        ],
      },
      rest: { seconds: 0 },
    })
    skeleton.events.on('event', (name, text) => heard.push(name + (text && `:${text}`)))
    return { skeleton, heard, onComplete: (name: string) => heard.push(`${name}!`) }
  }
  const ROUND = 'begin hit:hard end work!'

  // With frames of 0, 0.5, 0, 0.5 and 0, the fourth reaches 1 exactly: it reports the end,
  // completes the round and begins the next at 0, all in one step. The last frame must not repeat
  // that 'begin'.
  test.each([
    ['once', false, [0.4, 0.4, 0.4, 0.4], ROUND],
    ['frames that end on the events', true, [0, 0.5, 0, 0.5, 0], `${ROUND} begin`],
    ['a frame across the end of a loop', true, [0.9, 0.7], `${ROUND} begin hit:hard`],
    ['a frame longer than two rounds', true, [2.25], `${ROUND} ${ROUND} begin`],
  ])('%s', (_, loop, frames, expected) => {
    const { skeleton, heard, onComplete } = listen()
    skeleton.play('work', { loop, onComplete })
    for (const seconds of frames) Engine.step(seconds)
    expect(heard.join(' ')).toBe(expected)
  })

  test('an animation replaced by a listener reports nothing more', () => {
    const { skeleton, heard, onComplete } = listen()
    skeleton.events.on('event', name => name === 'hit' && skeleton.play('rest'))
    skeleton.play('work', { loop: true, onComplete })
    // One step of three rounds: the replacement at 'hit' has to stop the loop in the middle of it.
    Engine.step(3)
    Engine.step(3)
    expect(heard).toEqual(['begin', 'hit:hard'])
  })

  test('seeking passes over events, and a finished animation can be wound back', () => {
    const { skeleton, heard, onComplete } = listen()
    skeleton.play('work', { onComplete })
    skeleton.seek(0.75)
    Engine.step(1)
    // This time lies exactly on 'hit', which is therefore still to come, and winding back sets the
    // finished clip running again.
    skeleton.seek(0.5)
    Engine.step(0.1)
    expect(heard).toEqual(['end', 'work!', 'hit:hard'])
  })

  test('an unknown animation is logged and completes once, in the next frame', () => {
    const { skeleton, heard, onComplete } = listen()
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
    skeleton.play('dance', { loop: true, onComplete })
    // Nothing may be called from within `play` itself. The second step below shows that `loop`
    // does not repeat the completion.
    expect(heard).toEqual([])
    Engine.step(0.1)
    Engine.step(0.1)
    expect(heard).toEqual(['dance!'])
    expect(warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('"dance"'))
  })
})

test('the asset gives the node its rectangle, and is let go with its mounts when another comes', () => {
  const skeleton = show({})
  const [first, second, mount] = [skeleton.asset!, assetOf({}), skeleton.mount('hand')!]
  expect(skeleton.node.getWorldBounds()).toEqual({ x: -10, y: -10, width: 40, height: 100 })
  skeleton.asset = second
  // The old asset and its mount are let go at once, but a destroyed node releases its asset only
  // when the frame ends, hence the step below.
  expect([first.refCount, second.refCount, mount.isValid]).toEqual([0, 1, false])
  skeleton.node.destroy()
  Engine.step(0)
  expect(second.refCount).toBe(0)
})

test('data that names what is not there is refused', () => {
  // Even a track without keys is refused, because the bone is looked up before its channels are
  // read.
  expect(() => assetOf({ move: { seconds: 1, bones: { leg: {} } } })).toThrow('no bone "leg"')
})
