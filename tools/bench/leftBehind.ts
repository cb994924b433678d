/**
 * Megabytes of objects that a page keeps for good, without the assets that only wait in the cache. What the browser keeps
 * for itself is no matter of the game: compiled code, the text of scripts, its notes of requests and touches, and the
 * content of buffers, which grow once to the largest scene.
 */
import type { Page } from 'playwright-core'

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } }
  nodes: number[]
}

export async function leftBehind(page: Page) {
  await page.evaluate(emptyCache)
  const { snapshot, nodes } = await takeSnapshot(page)
  const { node_fields: fields, node_types: types } = snapshot.meta
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')]
  const ofTheBrowser = ['code', 'native'].map(name => types[0].indexOf(name))
  let bytes = 0
  for (let at = 0; at < nodes.length; at += fields.length) {
    if (!ofTheBrowser.includes(nodes[at + type])) bytes += nodes[at + size]
  }
  return bytes / 1e6
}

async function takeSnapshot(page: Page): Promise<HeapSnapshot> {
  const session = await page.context().newCDPSession(page)
  const chunks: string[] = []
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk))
  await session.send('Runtime.discardConsoleEntries')
  await session.send('HeapProfiler.takeHeapSnapshot')
  await session.detach()
  return JSON.parse(chunks.join(''))
}

/** Runs in the page: the cache's clean-up, as it would be an hour later. Every login brings other villagers. */
async function emptyCache() {
  const { ResManager } = await import('/src/core/ResManager.ts')
  const { Engine } = await import('/src/engine/index.ts')
  const { now } = Date
  Date.now = () => now() + 3_600_000
  ResManager.clearCache()
  Date.now = now
  Engine.step(0)
}
