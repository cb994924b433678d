/** The node over all windows that carries the entry component, the loading view and the cover of the map. */
import { Align, Node, Scene } from '../engine/index.ts'
import { SceneOrder } from './Define.ts'

/** As large as the screen, with (0, 0) in its middle. It is made on first use. */
export function getCanvas() {
  return Scene.getChildByName('Canvas') ?? createCanvas()
}

function createCanvas() {
  const canvas = Scene.addChild(new Node('Canvas'), SceneOrder.Canvas)
  canvas.addComponent(Align)
  return canvas
}
