/** Draws one container with its children into a texture, and leaves it in its tree as it was. */
import { Color, Container, type Matrix, type RenderTexture, UPDATE_BLEND, UPDATE_COLOR, UPDATE_VISIBLE } from 'pixi.js'
import { ChildList } from '../scene/ChildList.ts'
import { Painter } from './Painter.ts'

const nothing = new Container({ isRenderGroup: true })

interface Pass {
  target: RenderTexture
  transform: Matrix
  background?: number
}

export function renderAlone(subject: Container, { target, transform, background }: Pass) {
  const clearColor = background === undefined ? [0, 0, 0, 0] : new Color(background).toArray()
  ChildList.sortAll()
  // Pixi does not even clear the target for a hidden container.
  const container = subject.visible ? subject : nothing
  const wasRenderGroup = container.isRenderGroup
  try {
    Painter.renderer!.render({ container, target, transform, clear: true, clearColor })
  } finally {
    // Pixi has made it a render group, which would split the village's batch at everything that was ever tapped,
    // and has worked out its children's colours without its parents'.
    container.isRenderGroup = wasRenderGroup
    container._updateFlags |= UPDATE_COLOR | UPDATE_BLEND | UPDATE_VISIBLE
    Painter.invalidate()
  }
}
