/** The nodes that listen for fingers at a point, front to back. */
import type { Container } from 'pixi.js'
import type { Point } from '../geometry.ts'
import { ChildList } from '../scene/ChildList.ts'
import { Node } from '../scene/Node.ts'
import { stage } from '../scene/stage.ts'
import { ViewLayer } from '../scene/ViewLayer.ts'

const EVENTS = ['touchStart', 'touchMove', 'touchEnd', 'touchCancel', 'click', 'wheel'] as const

/** It walks Pixi's tree and not the nodes', because nodes lie in screens and screens lie in nodes. */
export function nodesAt(point: Point) {
  const found: Node[] = []
  const hitViews = new Map<Container | undefined, ViewLayer>()

  function visit(container: Container) {
    if (!container.visible || container.eventMode === 'none') return
    const node = Node.of(container)
    if (node && !node.activeInHierarchy) return
    if (node instanceof ViewLayer) hitViews.set(node.pointer.viewAt(point), node)
    container.sortChildren()
    if (container.interactiveChildren) for (const child of container.children.toReversed()) visit(child)
    if (node && EVENTS.some(event => node.hasListener(event)) && node.contains(point)) found.push(node)
    if (hitViews.has(container)) found.push(hitViews.get(container)!)
  }

  ChildList.sortAll()
  visit(stage)
  return [...new Set(found)]
}
