/** Asks a question on the panel of the loading view. Who says no leaves the game. */
import { Label, type Node, Platform } from '../../engine/index.ts'

export function showPrompt(panel: Node, question: string, confirm: () => void) {
  panel.find('desc')!.getComponent(Label)!.text = question
  panel.find('btnCancel/Background/Label')!.getComponent(Label)!.text = '退出'
  bind(panel, 'btnOk', confirm)
  bind(panel, 'btnCancel', () => Platform.exit())
  panel.active = true
}

function bind(panel: Node, name: string, action: () => void) {
  const button = panel.find(name)!
  button.off('click')
  button.on('click', () => {
    panel.active = false
    action()
  })
}
