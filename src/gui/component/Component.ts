/** A view made from a screen file. Its named elements, controllers and transitions are its members `m_…`. */
import { guarded } from '../../engine/index.ts'
import { Transition } from '../motion/Transition.ts'
import type { Picture } from '../picture/Picture.ts'
import type { ComponentData, ElementData } from '../shared/data.ts'
import { settingsOn } from '../shared/elements.ts'
import type { TextValues, TextView } from '../text/TextView.ts'
import { View } from '../view/View.ts'
import { Controller } from './Controller.ts'
import { type CreateElement, Elements, type Settings } from './Elements.ts'
import { keepInSafeArea } from './keepInSafeArea.ts'

interface Plan {
  data: ComponentData
  /** What the file around it says of it, and the properties that follow from that. */
  use: ElementData
  settings: Settings
  createElement: CreateElement
}

export class Component extends View {
  /** "ui://Package/Name". */
  address = ''
  /** True for components that fill the whole screen. */
  screen = false
  readonly controllers: Controller[] = []
  readonly transitions = new Map<string, Transition>()

  #named = new Map<string, View>()
  #selected = false

  /** For `create`. */
  build({ data, use, settings, createElement }: Plan) {
    this.address = use.is
    this.label = use.is.slice(use.is.lastIndexOf('/') + 1)
    for (const one of data.controllers ?? []) this.controllers.push(new Controller(one, use.pick?.[one.name]))

    const elements = new Elements(this.controllers, createElement)
    this.#named = elements.named
    elements.fill(this, data)
    for (const name in data.transitions) this.transitions.set(name, new Transition(this, data.transitions[name]))

    const members = [...this.#named, ...this.transitions, ...this.controllers.map(one => [one.name, one] as const)]
    for (const [name, member] of members) Reflect.set(this, `m_${name}`, member)
    Object.assign(this, settingsOn(data, elements.pages), settings)

    const safeArea = this.child('safeArea')
    if (safeArea) keepInSafeArea(safeArea, this)
    guarded(this.onBuilt, this)
  }

  /** An element of this component's file, however deep it stands. */
  child<Kind extends View = View>(name: string) {
    return this.#named.get(name) as Kind | undefined
  }

  controller(name: string) {
    return this.controllers.find(controller => controller.name === name)
  }

  /** The words of its element `title`. */
  get title(): string {
    return this.child<TextView>('title')?.text ?? ''
  }
  set title(words: string | number) {
    const title = this.child<TextView>('title')
    if (title) title.text = words
  }

  /** Fills the places of a title such as "{cost} 元". */
  setValues(values: TextValues) {
    this.child<TextView>('title')?.setValues(values)
  }

  /** The picture of its element `icon`. */
  get icon() {
    return this.child<Picture>('icon')?.url ?? ''
  }
  set icon(url) {
    const icon = this.child<Picture>('icon')
    if (icon) icon.url = url
  }

  /** A controller named `selected`, with the pages off and on, shows it. */
  get selected() {
    return this.#selected
  }
  set selected(selected) {
    this.#selected = selected
    const controller = this.controller('selected')
    if (controller) controller.selectedIndex = Number(selected)
  }

  /** All members `m_…` are there now. Logic classes begin here. */
  protected onBuilt() {}
}
