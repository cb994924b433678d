/** One component of the screens with its samples, and a button for each of its pages and transitions. */
import { type Component, create, Graph, Packages, ProgressBar, Root } from '../../src/gui/index.ts'
import { partsOf } from '../../src/gui/shared/addresses.ts'
import { SAMPLES } from '../screens/generated/SAMPLES.ts'
import { element } from './element.ts'
import { fillSamples } from './fillSamples.ts'

/** Windows stand on the game's shade; their parts are made for paper. */
const SHADE = { color: '#000000', alpha: 0.6 }
const PAPER = { color: '#f3dfb8' }

export async function listScreens() {
  return Object.keys(SAMPLES).map(address => address.replace('://', '/'))
}

export async function showScreen(name: string, controls: HTMLElement) {
  const address = name.replace('ui/', 'ui://')
  // The whole package is loaded before `create` asks for one of its components.
  await Packages.loadWhole(partsOf(address)[0])
  const component = create(address)
  fillSamples(component)
  // Set after the samples, so that the bar stands at 60 whatever they have put there.
  if (component instanceof ProgressBar) component.value = 60

  // `MailWin` gets the shade and `MailRow` the paper. A component with a `screen` gets a ground
  // too, but an invisible one, so that the clearing below is the same for both.
  const ground = Object.assign(new Graph(), name.endsWith('Win') ? SHADE : PAPER, { visible: !component.screen })
  ground.followSize()
  Root.instance.open(ground)
  Root.instance.open(component)

  const rows = [...pageRows(component), ...transitionRows(component)]
  controls.append(...rows)
  return () => {
    for (const row of rows) row.remove()
    ground.destroy()
    component.destroy()
  }
}

function pageRows({ controllers }: Component) {
  return controllers.map(controller => {
    const buttons = controller.pages.map(page => element('button', { onclick: () => controller.select(page) }, page))
    const mark = () => {
      for (const [index, button] of buttons.entries()) button.ariaPressed = String(index === controller.selectedIndex)
    }
    controller.follow(mark)
    // Marks the page that is selected already, without waiting for a change. Later marks come
    // through `follow`, also when something other than these buttons selects the page.
    mark()
    return element('div', {}, `${controller.name} `, ...buttons)
  })
}

function transitionRows({ transitions }: Component) {
  return [...transitions].map(([name, transition]) =>
    element('div', {}, `${name} `, element('button', { onclick: () => transition.play() }, 'play')),
  )
}
