/** Finds a view by a path such as "panel.list.[2].btn". In a list, "[2]" counts items, shown or not. */
import type { Container } from 'pixi.js'
import { List } from '../list/List.ts'
import { View } from '../view/View.ts'
import { Component } from './Component.ts'

export function findView(start: View, path: string) {
  return path.split('.').reduce<View | undefined>((view, step) => view && childOf(view, step), start)
}

function childOf(view: View, step: string) {
  const index = /^\[(\d+)\]$/.exec(step)?.[1]
  if (index === undefined) return (view instanceof Component && view.child(step)) || namedIn(view, step)
  return view instanceof List ? view.itemAt(Number(index)) : viewsIn(view)[Number(index)]
}

const viewsIn = (parent: Container) => parent.children.filter(child => child instanceof View)

/** Looks through boxes, but not into other components. */
function namedIn(parent: View, name: string): View | undefined {
  for (const child of viewsIn(parent)) {
    const found = child.label === name ? child : !(child instanceof Component) && namedIn(child, name)
    if (found) return found
  }
  return undefined
}
