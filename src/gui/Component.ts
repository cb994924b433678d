/** A component made from its data: finds its elements by name, follows its controllers, plays its transitions. */

import { Controller } from './Controller.ts'
import { componentData, createElement } from './packages.ts'
import type { ComponentData, ElementData } from './shared/data.ts'
import { isOnPage, rulesOf, settingsOn } from './shared/elements.ts'
import { Transition } from './Transition.ts'
import { View } from './View.ts'

type Selectable = View & { selected: boolean }

/** An element that looks different from page to page. */
interface Follower {
  view: View
  data: ElementData
}

export class Component extends View {
  /** Address without "ui://": "Package/Name". */
  address = ''
  /** True for components that fill the whole screen. */
  screen = false
  readonly controllers: Controller[] = []

  private readonly named = new Map<string, View>()
  private readonly followers: Follower[] = []
  private readonly pages: number[] = []

  /** Called by `create`; `pick` holds the first pages that the surrounding component asked for. */
  build(address: string, data: ComponentData, pick: Record<string, number> = {}) {
    this.address = address
    this.rules = rulesOf(data)

    for (const controllerData of data.controllers ?? []) {
      const index = this.controllers.length
      const first = pick[controllerData.name] ?? 0
      const controller = new Controller(controllerData, first, () => this.applyPage(index))
      this.controllers.push(controller)
      this.pages.push(first)
      this.bind(controllerData.name, controller)
    }

    this.addElements(this, data.children)

    for (const name in data.transitions) this.bind(name, new Transition(this, data.transitions[name]))
    Object.assign(this, data.set)
    if (data.noTouch) this.touch = false
    this.onBuilt()
  }

  /** All members `m_…` are there now. Logic classes begin here. */
  protected onBuilt() {}

  /** Any element of this component's file, however deep it stands. */
  child<T extends View = View>(name: string) {
    return this.named.get(name) as T | undefined
  }

  controller(name: string) {
    return this.controllers.find(controller => controller.name === name)
  }

  private bind(name: string, member: unknown) {
    ;(this as Record<string, unknown>)[`m_${name}`] = member
  }

  private addElements(parent: View, children: ElementData[] = []) {
    for (const data of children) {
      const view = createElement(data)
      const embedded = view instanceof Component ? componentData(view.address) : undefined

      view.rules = rulesOf(data, embedded)
      if (!embedded) this.addElements(view, data.children)
      this.equip(view, data)
      parent.addChild(view)
      parent.items.push(view)
    }
  }

  private equip(view: View, data: ElementData) {
    Object.assign(view, settingsOn(data, this.pages))

    if (data.name) {
      view.label = data.name
      this.named.set(data.name, view)
      this.bind(data.name, view)
    }
    if (data.hidden) view.visible = false
    if (data.noTouch) view.touch = false
    if (data.show) view.onPage = isOnPage(data, this.pages)
    if (data.selects) this.connect(view as Selectable, data.selects)
    if (data.show || data.pages || data.selects) this.followers.push({ view, data })
  }

  /** A tap on the button opens the page, and the button looks selected while the page is open. */
  private connect(button: Selectable, { of, pages }: NonNullable<ElementData['selects']>) {
    button.on('pointertap', () => {
      this.controllers[of].selectedIndex = pages[0]
    })
    button.selected = pages.includes(this.pages[of])
  }

  private applyPage(controller: number) {
    this.pages[controller] = this.controllers[controller].selectedIndex

    for (const { view, data } of this.followers) {
      if (data.show?.[controller]) view.onPage = isOnPage(data, this.pages)
      if (data.selects?.of === controller) {
        ;(view as Selectable).selected = data.selects.pages.includes(this.pages[controller])
      }

      for (const property in data.pages) {
        const { of, values } = data.pages[property]
        if (of === controller) Object.assign(view, { [property]: values[this.pages[controller]] })
      }
    }
  }
}
