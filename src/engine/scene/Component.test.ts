/** The life of components: the order of their hooks, and what hooks may do to the tree meanwhile. */
import { afterEach, expect, test, vi } from 'vitest'
import { Engine } from '../Engine.ts'
import { Component } from './Component.ts'
import { Node } from './Node.ts'
import { Scene } from './Scene.ts'

/**
 * Builds nodes whose component writes each hook call into one shared log, then compares that log
 * with the expected order. A test puts such nodes into the scene, runs frames by hand and empties
 * the log with each look, so every expectation covers only what happened since the last one. The
 * log and the scene outlive a test, so both are emptied after each.
 */
const HOOKS = ['onLoad', 'onEnable', 'start', 'update', 'lateUpdate', 'onDisable', 'onDestroy'] as const
type Hooks = Partial<Record<(typeof HOOKS)[number], (node: Node) => void>>

const log: string[] = []
const taken = () => log.splice(0).join(' ')
const frame = () => Engine.step(1 / 30)

function spied(name: string, hooks: Hooks = {}) {
  // A new class for each call, because the hooks are put on its prototype and a shared class would
  // take on those of the last node.
  class Spy extends Component {}
  for (const hook of HOOKS) {
    Spy.prototype[hook] = function () {
      log.push(`${name}.${hook}`)
      hooks[hook]?.(this.node)
    }
  }
  const node = new Node(name)
  node.addComponent(Spy)
  return node
}

afterEach(() => {
  // Destroying logs `onDisable` and the frame after it `onDestroy`; the log is emptied last, so
  // neither leaks into the next test.
  for (const root of Scene.children) root.destroy()
  frame()
  taken()
  vi.restoreAllMocks()
})

test('hooks wait for the scene and run in their order', () => {
  const a = spied('a')
  a.addChild(spied('b'))
  frame()
  expect(taken()).toBe('')
  Scene.addChild(a)
  expect(taken()).toBe('a.onLoad b.onLoad a.onEnable b.onEnable')
  frame()
  expect(taken()).toBe('a.start b.start a.update b.update a.lateUpdate b.lateUpdate')
  a.active = false
  frame()
  expect(taken()).toBe('a.onDisable b.onDisable')
  a.active = true
  a.getComponent(Component)!.enabled = false
  frame()
  expect(taken()).toBe('a.onEnable b.onEnable a.onDisable b.update b.lateUpdate')
})

test('a destroyed branch is invalid at once and taken apart at the end of the frame', () => {
  const a = Scene.addChild(spied('a'))
  const b = a.addChild(spied('b'))
  taken()
  a.destroy()
  a.destroy()
  // Until the frame ends the branch is no longer counted, yet can still be found by name.
  expect([a.isValid, b.isValid, Scene.childCount, Scene.getChildByName('a')]).toEqual([false, false, 0, a])
  b.removeFromParent()
  frame()
  expect(taken()).toBe('a.onDisable b.onDisable a.onDestroy b.onDestroy')
  expect([Scene.children, Scene.display.children]).toEqual([[], []])
  expect(() => a.setPosition(1, 1)).not.toThrow()
})

test('what is given to a destroyed node, and so never loads, can still let go', () => {
  const parent = Scene.addChild(new Node())
  parent.destroy()
  parent.addChild(spied('late'))
  frame()
  expect(taken()).toBe('late.onDestroy')
})

test('a node that hides itself while it loads is not enabled, nor are its children loaded', () => {
  const a = spied('a', { onLoad: node => Object.assign(node, { active: false }) })
  a.addChild(spied('b'))
  Scene.addChild(a)
  frame()
  expect(taken()).toBe('a.onLoad')
})

test('a node destroyed in an update gets no more hooks, one made in it begins with the next frame', () => {
  const replace = () => {
    // `a` updates again in the second frame; without this check it would add another node then.
    if (!victim.isValid) return
    victim.destroy()
    Scene.addChild(spied('new'))
  }
  Scene.addChild(spied('a', { update: replace }))
  const victim = Scene.addChild(spied('b'))
  taken()
  frame()
  expect(taken()).toBe('a.start b.start a.update b.onDisable new.onLoad new.onEnable a.lateUpdate b.onDestroy')
  frame()
  expect(taken()).toBe('new.start a.update new.update a.lateUpdate new.lateUpdate')
})

test.each(HOOKS)('an error in %s is logged and stops nothing', hook => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const a = spied('a', { [hook]: () => JSON.parse('') })
  a.addChild(spied('b'))
  Scene.addChild(a)
  frame()
  a.destroy()
  frame()
  // A hook is logged before it throws, so the failing one counts too: seven hooks on two nodes
  // make 14 entries.
  expect(log).toHaveLength(2 * HOOKS.length)
  expect(logged).toHaveBeenCalledOnce()
})

test('a schedule keeps its rhythm and rests with its node', () => {
  const node = Scene.addChild(new Node())
  const frames: number[] = []
  let count = 0
  node.addComponent(Component).schedule(() => frames.push(count), 5)
  for (count = 1; count <= 500; count++) {
    // Five seconds are 150 frames of 1/30. The node rests for the 40 frames from 311 to 350, which
    // moves the third call from 450 to 490.
    node.active = count <= 310 || count > 350
    frame()
  }
  expect(frames).toEqual([150, 300, 490])
})
