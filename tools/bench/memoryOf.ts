/** Megabytes that a page of the development site holds, after its garbage has been collected. */
import type { Page } from 'playwright-core'

export async function memoryOf(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize, backingStorageSize } = await session.send('Runtime.getHeapUsage')
  const textures = await page.evaluate(async () => {
    const { Engine } = await import('/src/engine/index.ts')
    return Engine.renderer.texture.managedTextures
      .filter(Boolean)
      .reduce((sum, one) => sum + one.pixelWidth * one.pixelHeight * 4 * (one.autoGenerateMipmaps ? 4 / 3 : 1), 0)
  })
  await session.detach()
  return { script: (usedSize + backingStorageSize) / 1e6, textures: textures / 1e6 }
}
