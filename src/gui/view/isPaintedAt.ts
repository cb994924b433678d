/** Whether a view, drawn alone, has a pixel that is not fully transparent at a point of the screen. */
import { Matrix, type PointData, RenderTexture } from 'pixi.js'
import { Engine } from '../../engine/index.ts'
import { arrangeNow } from './arranging.ts'
import type { View } from './View.ts'

export function isPaintedAt(view: View, point: PointData) {
  arrangeNow()
  const { renderer } = Engine
  const { x, y } = view.toLocal(point)
  const target = RenderTexture.create({ width: 1, height: 1, resolution: 1 })
  const { isRenderGroup } = view

  renderer.render({ container: view, target, transform: new Matrix().translate(-x, -y), clearColor: [0, 0, 0, 0] })
  const alpha = renderer.texture.getPixels(target).pixels[3]
  target.destroy(true)
  view.isRenderGroup = isRenderGroup
  return alpha > 0
}
