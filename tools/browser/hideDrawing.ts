/** Lets a page skip the drawing on its canvas, which without a graphics card takes more time than all else together. */
import type { Page } from 'playwright-core'

export function hideDrawing(page: Page) {
  return page.addInitScript(() => {
    const { prototype } = WebGL2RenderingContext
    const { bindFramebuffer } = prototype
    // What is drawn into a texture is read back, such as the shapes that a finger can hit.
    let isCanvas = true
    prototype.bindFramebuffer = function (target, buffer) {
      isCanvas = buffer === null
      bindFramebuffer.call(this, target, buffer)
    }
    for (const name of [
      'clear',
      'drawArrays',
      'drawArraysInstanced',
      'drawElements',
      'drawElementsInstanced',
    ] as const) {
      const draw = prototype[name] as (...args: unknown[]) => void
      Object.assign(prototype, {
        [name](...args: unknown[]) {
          if (!isCanvas) draw.apply(this, args)
        },
      })
    }
  })
}
