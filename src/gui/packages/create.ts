/** Creates components from the data of their packages, each with the class that is registered for it. */
import type { Component } from '../component/Component.ts'
import type { Settings } from '../component/Elements.ts'
import type { Loader } from '../picture/Loader.ts'
import { addressOf, isAddress, partsOf } from '../shared/addresses.ts'
import type { ElementData } from '../shared/data.ts'
import { rulesOf } from '../shared/elements.ts'
import { arrangeView } from '../view/arranging.ts'
import type { View } from '../view/View.ts'
import { hooks } from './hooks.ts'
import { Packages } from './Packages.ts'

/** By address, or by tag. */
const classes = new Map<string, new () => View>()

/** Lists and combo boxes create components: so the classes come to this file, which imports none of them. */
export function registerTags(types: Record<string, new () => View>) {
  for (const [tag, type] of Object.entries(types)) classes.set(tag, type)
}

/** From now on every instance of the component has this class, also inside lists and other components. */
export function register(type: (new () => Component) & { URL: string }) {
  classes.set(type.URL, type)
}

/** From now on every <loader> has this class. */
export function registerLoader(type: new () => Loader) {
  classes.set('loader', type)
}

/** "ui://Common/NotifyWin" → a finished, arranged component. It is opaque unless it is a full screen. */
export function create<Made extends Component = Component>(address: string): Made {
  const is = Packages.resolve(address)
  const { screen, opaque = !screen } = Packages.componentAt(is).set ?? {}
  const component = createComponent({ is }, { opaque })
  arrangeView(component)
  return component as Made
}

export function createByName<Made extends Component = Component>(pack: string, name: string): Made {
  const address = addressOf(pack, name)
  // What cannot be made must not be counted.
  Packages.componentAt(address)
  hooks.creatingByName?.(address, pack)
  return create(address)
}

function createElement(data: ElementData, settings: Settings): View {
  if (isAddress(data.is)) return createComponent(data, settings)
  const view = new (classes.get(data.is)!)()
  view.rules = rulesOf(data)
  return Object.assign(view, settings)
}

function createComponent(use: ElementData, settings: Settings) {
  const data = Packages.componentAt(use.is)
  const pack = Packages.get(partsOf(use.is)[0])!
  const component = new (classes.get(use.is) ?? classes.get(data.is)!)() as Component

  component.rules = rulesOf(use, data)
  component.build({ data, use, settings, createElement })
  pack.liveViews++
  component.once('destroyed', () => {
    pack.liveViews--
    hooks.destroyed?.(component)
  })
  return component
}
