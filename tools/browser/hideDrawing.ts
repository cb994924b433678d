/** Lets a page skip the drawing on its canvas, which without a graphics card takes more time than all else together. */
import type { Page } from 'playwright-core'

declare global {
  /** While a picture of such a page is taken. */
  var isDrawing: boolean | undefined
}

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
          if (!isCanvas || globalThis.isDrawing) draw.apply(this, args)
        },
      })
    }
  })
}

/** A page whose drawing is hidden shows itself for this picture. */
export async function takePicture(page: Page) {
  await page.evaluate(async () => {
    globalThis.isDrawing = true
    await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  })
  const picture = await page.screenshot()
  await page.evaluate(() => {
    globalThis.isDrawing = false
  })
  return picture
}
