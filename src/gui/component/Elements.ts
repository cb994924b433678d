/** The elements of one component: makes them from their data, finds them by name and lets them follow the pages. */
import type { ElementData } from '../shared/data.ts'
import { isOnPage, settingsOn } from '../shared/elements.ts'
import type { View } from '../view/View.ts'
import type { Button } from './Button.ts'
import type { Controller } from './Controller.ts'

export type Settings = Record<string, unknown>
export type CreateElement = (data: ElementData, settings: Settings) => View

export class Elements {
  readonly named = new Map<string, View>()

  constructor(
    private readonly controllers: Controller[],
    private readonly create: CreateElement,
  ) {}

  get pages() {
    return this.controllers.map(controller => controller.selectedIndex)
  }

  /** Gives a view the children that its data names, and ties it to the pages. */
  fill(view: View, data: ElementData) {
    for (const child of data.children ?? []) view.addArranged(this.make(child))

    if (data.show) view.onPage = isOnPage(data, this.pages)
    for (const of of Object.keys(data.show ?? {})) {
      this.follow(Number(of), view, () => ({ onPage: isOnPage(data, this.pages) }))
    }
    for (const [property, { of, values }] of Object.entries(data.pages ?? {})) {
      this.follow(of, view, page => ((values[page] ?? null) === null ? {} : { [property]: values[page] }))
    }
    if (data.selects) {
      const controller = this.controllers[data.selects.of]
      ;(view as Button).tieTo(controller, ...data.selects.pages.map(page => controller.pages[page]))
    }
  }

  private make(data: ElementData) {
    const view = this.create(data, settingsOn(data, this.pages))
    if (data.name) {
      view.label = data.name
      this.named.set(data.name, view)
    }
    this.fill(view, data)
    return view
  }

  private follow(of: number, view: View, settingsOf: (page: number) => Settings) {
    const controller = this.controllers[of]
    controller.follow(() => view.destroyed || Object.assign(view, settingsOf(controller.selectedIndex)))
  }
}
