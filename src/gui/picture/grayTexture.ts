/** The grey copy of a texture: made once, drawn in one batch with everything else, and destroyed with its original. */
import type { Texture } from 'pixi.js'
import { Engine, grayCopyOf } from '../../engine/index.ts'

const copies = new WeakMap<Texture, Texture>()

/** A texture whose pixels exist only on the graphics card may change, so it keeps its colours. */
export function grayTexture(texture: Texture) {
  if (!texture.source.resource || !Engine.renderer) return texture

  let copy = copies.get(texture)
  if (!copy) {
    copy = grayCopyOf(texture)
    copies.set(texture, copy)
    texture.once('destroy', () => copies.get(texture)?.destroy(true))
  }
  return copy
}
