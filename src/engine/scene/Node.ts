/** One thing in the scene: a box in a tree, with components that draw it and make it behave. */
import type { Container } from 'pixi.js'
import type { Rect } from '../geometry.ts'
import { enclose } from '../geometry.ts'
import { ChildList } from './ChildList.ts'
import type { Component, ComponentClass } from './Component.ts'
import { DrawnBox } from './DrawnBox.ts'
import { guarded } from './guarded.ts'

const destroyed = new Set<Node>()
/** Written on a node's `display`: a map of all would grow with every village and never shrink. */
const OWNER = Symbol('node')

export class Node extends DrawnBox {
  /** Whether a touch that begins on it is kept from the nodes below. */
  swallowsTouches = true
  /** For the parent: of two children with the same `zIndex`, the later one lies in front. */
  arrival = 0
  readonly #children = new ChildList()
  readonly #components: Component[] = []
  #parent: Node | null = null
  #zIndex = 0
  #active = true
  #activeInHierarchy = false
  #isValid = true

  constructor(
    public name = '',
    display?: Container,
  ) {
    super(display)
    Reflect.set(this.display, OWNER, this)
  }

  /** The node whose `display` this is. */
  static of(display: Container): Node | undefined {
    return Reflect.get(display, OWNER)
  }

  /** For the engine, at the end of a frame. */
  static removeDestroyed() {
    for (const node of destroyed) {
      node.dismantle()
      node.removeFromParent()
    }
  }

  get parent() {
    return this.#parent
  }

  /** Back to front. A destroyed child stays until the end of the frame. */
  get children() {
    return this.#children.sorted
  }

  /** Without the destroyed ones. */
  get childCount() {
    return this.children.filter(child => child.isValid).length
  }

  /** Takes it from its former parent. A child given to a destroyed node is destroyed too. */
  addChild<Child extends Node>(child: Child, zIndex = child.zIndex): Child {
    if (this.isWithin(child)) throw new Error(`Node "${child.name}" cannot lie within itself`)
    if (!this.isValid) child.destroy()
    if (!child.isValid) return child
    if (child.#parent) child.#parent.#children.remove(child)
    child.#parent = this
    child.#zIndex = zIndex
    this.#children.add(child)
    this.display.addChild(child.display)
    child.refreshActivity()
    return child
  }

  removeFromParent() {
    if (!this.#parent) return
    this.#parent.#children.remove(this)
    this.#parent = null
    this.display.removeFromParent()
    this.refreshActivity()
  }

  /** Whether it is that node or one of its descendants. */
  isWithin(other: Node): boolean {
    return other === this || !!this.#parent?.isWithin(other)
  }

  /** A destroyed child is found until the end of the frame, unless a living one has its name. */
  getChildByName(name: string) {
    const named = this.children.filter(child => child.name === name)
    return named.find(child => child.isValid) ?? named.at(0)
  }

  /** By names with slashes between them: 'doing/progress'. */
  find(path: string) {
    return path.split('/').reduce<Node | undefined>((node, name) => node?.getChildByName(name), this)
  }

  get zIndex() {
    return this.#zIndex
  }
  set zIndex(zIndex) {
    if (zIndex === this.#zIndex) return
    this.#zIndex = zIndex
    if (this.#parent) this.#parent.#children.orderChanged()
  }

  /** The upright box in the world around its rectangle and those of its active descendants. */
  getWorldBounds(): Rect {
    const shown = this.children.filter(child => child.active && child.isValid)
    const own = this.getOwnWorldBounds()
    const boxes = [own, ...shown.map(child => child.getWorldBounds())].filter(box => box.width || box.height)
    return boxes.length ? boxes.reduce(enclose) : own
  }

  /** On a node that is active in the scene, `onLoad` and `onEnable` run at once. */
  addComponent<Kind extends Component>(kind: ComponentClass<Kind>): Kind {
    const component = new kind(this)
    this.#components.push(component)
    component.loadWithNode()
    component.followNode()
    return component
  }

  getComponent<Kind extends Component>(kind: abstract new (node: Node) => Kind) {
    return this.#components.find((component): component is Kind => component instanceof kind)
  }

  get active() {
    return this.#active
  }
  set active(active) {
    if (active === this.#active) return
    this.#active = active
    this.display.visible = active && this.#isValid
    if (this.#parent) this.#parent.#children.activeChanged()
    this.refreshActivity()
  }

  /** It lies in the scene, and it and all its parents are active. */
  get activeInHierarchy() {
    return this.#activeInHierarchy
  }

  get isValid() {
    return this.#isValid
  }

  /** It and its descendants are invalid, hidden and disabled at once, and taken apart at the end of the frame. */
  destroy() {
    if (!this.#isValid) return
    this.invalidate()
    this.display.visible = false
    this.refreshActivity()
  }

  protected isPlaceActive() {
    return this.#parent?.activeInHierarchy ?? false
  }

  /** Flags first, then every `onLoad`, then the other hooks: each finds the whole branch ready, and may change it. */
  protected refreshActivity() {
    const components: Component[] = []
    this.spreadActivity(components)
    for (const component of components) component.loadWithNode()
    for (const component of components) component.followNode()
  }

  private spreadActivity(affected: Component[]) {
    const isActive = this.#active && this.#isValid && this.isPlaceActive()
    if (isActive === this.#activeInHierarchy) return
    this.#activeInHierarchy = isActive
    affected.push(...this.#components)
    for (const child of this.children) child.spreadActivity(affected)
  }

  private invalidate() {
    this.#isValid = false
    destroyed.add(this)
    for (const child of this.children) child.invalidate()
  }

  protected dismantle() {
    destroyed.delete(this)
    const children = this.children
    for (const child of children) child.dismantle()
    for (const component of this.#components.splice(0)) guarded(component.onDestroy, component)
    for (const child of children) child.#parent = null
    this.#children.clear()
    this.removeAllListeners()
    this.clearDisplay()
  }
}
