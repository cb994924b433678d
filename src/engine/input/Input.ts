/** Hands fingers and the mouse to nodes and screens. The page feeds it; so can a test. Points are in the world. */

import type { Point } from '../geometry.ts'
import { distance } from '../geometry.ts'
import type { Node } from '../scene/Node.ts'
import { Scene } from '../scene/Scene.ts'
import { ViewLayer } from '../scene/ViewLayer.ts'
import { nodesAt } from './nodesAt.ts'
import { Touch } from './Touch.ts'

/** Design pixels that a finger may wander and still click. */
const CLICK_RADIUS = 24

type TouchEvent = 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel' | 'click'

interface Finger {
  touch: Touch
  /** The nodes that took its start, front to back. They keep it wherever it goes. */
  targets: Node[]
  /** Not after it has wandered, nor as one finger of a pinch. */
  canClick: boolean
}

class InputDispatcher {
  private readonly fingers = new Map<number, Finger>()
  private lastUse = Number.NEGATIVE_INFINITY

  /** Milliseconds since the last finger was lifted or the wheel was turned. */
  get restsFor() {
    return this.fingers.size > 0 ? 0 : performance.now() - this.lastUse
  }

  press(id: number, point: Point, isMouse = false) {
    this.cancel(id)
    const finger: Finger = { touch: new Touch(id, point, isMouse), targets: [], canClick: true }
    this.fingers.set(id, finger)
    this.moveTo(finger, point)
    const bubbling: Node[] = []
    for (const node of nodesAt(point)) {
      if (!node.activeInHierarchy) continue
      finger.targets.push(node)
      finger.touch.swallow = node.swallowsTouches
      if (this.tell(finger, 'touchStart', node)) bubbling.push(node)
      if (finger.touch.swallow) break
    }
    this.bubble(finger, 'touchStart', bubbling)
    for (const other of this.fingers.values()) {
      if (other !== finger && other.targets.at(-1) === finger.targets.at(-1)) other.canClick = finger.canClick = false
    }
  }

  move(id: number, point: Point) {
    const finger = this.fingers.get(id)
    if (!finger || distance(point, finger.touch.point) === 0) return
    this.moveTo(finger, point)
    this.send(finger, 'touchMove', finger.targets.filter(isAwake))
    finger.touch.events.emit('move')
  }

  release(id: number, point: Point) {
    const finger = this.fingers.get(id)
    if (!finger) return
    this.moveTo(finger, point)
    const inside = finger.targets.filter(node => isAwake(node) && (node instanceof ViewLayer || node.contains(point)))
    const outside = finger.targets.filter(node => !inside.includes(node))
    this.send(finger, 'touchEnd', inside)
    this.send(finger, 'touchCancel', outside)
    if (finger.canClick) this.send(finger, 'click', inside)
    this.fingers.delete(id)
    finger.touch.events.emit('end', true)
  }

  cancel(id: number) {
    const finger = this.fingers.get(id)
    if (finger) this.send(finger, 'touchCancel', finger.targets)
    this.fingers.delete(id)
    finger?.touch.events.emit('end', false)
  }

  cancelAll() {
    for (const id of this.fingers.keys()) this.cancel(id)
  }

  /** A mouse that moves with no button down: only screens care. */
  hover(id: number, point: Point) {
    for (const root of Scene.children) if (root instanceof ViewLayer && isAwake(root)) root.pointer.hover(id, point)
  }

  /** Goes where a touch would go, and to the parents. */
  wheel(point: Point, delta: number) {
    this.lastUse = performance.now()
    const heard = new Set<Node>()
    for (const node of nodesAt(point)) {
      for (let link: Node | null = node; link; link = link.parent) heard.add(link)
      if (node.swallowsTouches) break
    }
    for (const node of heard) {
      node.emit('wheel', { point, delta })
      if (node instanceof ViewLayer) node.pointer.wheel(point, delta)
    }
  }

  private moveTo(finger: Finger, point: Point) {
    this.lastUse = performance.now()
    const { touch } = finger
    for (const other of this.fingers.values()) other.touch.delta = { x: 0, y: 0 }
    touch.delta = { x: point.x - touch.point.x, y: point.y - touch.point.y }
    touch.point = point
    finger.canClick &&= distance(point, touch.startPoint) <= CLICK_RADIUS
  }

  private send(finger: Finger, event: TouchEvent, targets: Node[]) {
    const bubbling = targets.filter(target => this.tell(finger, event, target))
    this.bubble(finger, event, bubbling)
  }

  /** Every node hears an event once; a parent that took the touch itself hears it as its target. */
  private bubble(finger: Finger, event: TouchEvent, targets: Node[]) {
    const heard = new Set(finger.targets)
    for (const target of targets) {
      for (let parent = target.parent; parent && !heard.has(parent); parent = parent.parent) {
        heard.add(parent)
        if (!this.tell(finger, event, target, parent)) break
      }
    }
  }

  /** Answers whether the event goes on to the parents. */
  private tell({ touch }: Finger, event: TouchEvent, target: Node, listener = target) {
    touch.target = target
    touch.bubbles = true
    touch.all = [...this.fingers.values()].filter(other => other.targets.includes(target)).map(other => other.touch)
    if (listener.isValid) listener.emit(event, touch)
    if (listener === target && target instanceof ViewLayer && event !== 'click') target.pointer[event](touch)
    return touch.bubbles
  }
}

const isAwake = (node: Node) => node.activeInHierarchy

export const Input = new InputDispatcher()
