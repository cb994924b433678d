/** One picture, skeleton, sequence or prefab, large, with a button for each animation. */
import { Engine } from '../../src/engine/index.ts'
import { element } from './element.ts'
import { boxOfExhibit, loadExhibit } from './exhibits.ts'
import { Table } from './Table.ts'

/**
 * Puts the loaded exhibit on a table of its own and frames it. The first animation is started by a
 * click on its button, so that the button is marked too, and the box is measured only after that
 * and a step of the engine.
 */
export async function showExhibit(path: string, controls: HTMLElement) {
  const exhibit = await loadExhibit(path)
  const table = new Table()
  table.top.addChild(exhibit.node)
  const buttons = (exhibit.animations ?? []).map(({ name, play }) => {
    const onclick = () => {
      for (const other of buttons) other.ariaPressed = String(other === button)
      play(true)
    }
    const button = element('button', { onclick }, name)
    return button
  })
  buttons[0]?.click()
  Engine.step(0)
  const box = boxOfExhibit(exhibit)
  table.frame(box)
  controls.append(`${path}, ${Math.round(box.width)} × ${Math.round(box.height)} `, ...buttons)
  return () => table.node.destroy()
}
