/** Lets a page skip the work of drawing, which without a graphics card takes more time than all else together. */
import type { Page } from 'playwright-core'

export function hideDrawing(page: Page) {
  return page.addInitScript(() => {
    const nothing = () => {}
    const { prototype } = WebGL2RenderingContext
    Object.assign(prototype, { clear: nothing, drawArrays: nothing, drawArraysInstanced: nothing })
    Object.assign(prototype, { drawElements: nothing, drawElementsInstanced: nothing })
    Object.assign(prototype, { texImage2D: nothing, texSubImage2D: nothing, generateMipmap: nothing })
  })
}
