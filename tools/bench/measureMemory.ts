/** What a full village takes of memory, and whether building and destroying it leaves anything behind. */
import type { Page } from 'playwright-core'
import type { Measurement } from './Measurement.ts'

const ROUNDS = 10
/** In these the browser compiles what runs only once a village, and buffers reach their full size. */
const UNCOUNTED_ROUNDS = 4
/** Megabytes. It is meant to be none; compiled code and caches still settle by a little. */
const GROWTH = 1

export async function measureMemory(page: Page): Promise<Measurement[]> {
  const used = await memoryOf(page)
  const rebuild = () => page.evaluate(() => preview.rebuild())
  for (let round = 0; round < UNCOUNTED_ROUNDS; round++) await rebuild()
  const before = await memoryOf(page)
  for (let round = 0; round < ROUNDS; round++) await rebuild()
  const after = await memoryOf(page)
  const growth = after.script + after.textures - before.script - before.textures
  return [
    { what: 'Memory of scripts', value: used.script, unit: 'MB' },
    { what: 'Memory of textures', value: used.textures, unit: 'MB', remark: 'of what has been in view' },
    {
      what: `Growth over ${ROUNDS} villages`,
      value: growth,
      unit: 'MB',
      budget: GROWTH,
      remark: `after ${UNCOUNTED_ROUNDS} to warm up`,
    },
  ]
}

async function memoryOf(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize, backingStorageSize } = await session.send('Runtime.getHeapUsage')
  const textures = await page.evaluate(() =>
    preview.engine.renderer.texture.managedTextures
      .filter(Boolean)
      .reduce((sum, one) => sum + one.pixelWidth * one.pixelHeight * 4 * (one.autoGenerateMipmaps ? 4 / 3 : 1), 0),
  )
  await session.detach()
  return { script: (usedSize + backingStorageSize) / 1e6, textures: textures / 1e6 }
}
