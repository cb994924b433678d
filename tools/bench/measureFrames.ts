/** What a frame costs the processor while the map is dragged, zoomed and left alone. */
import type { Page } from 'playwright-core'
import type { Measurement } from './Measurement.ts'

interface Gesture {
  what: string
  /** The scale swings between these two. */
  scales: [number, number]
  /** The view circles round the village's middle at this distance, in design pixels. */
  radius: number
  budget: number
  /** Frame on frame. After a pause the processor's caches are cold, which on a shared machine doubles the time. */
  withoutPauses?: boolean
}

export const GESTURES: Gesture[] = [
  { what: 'dragged at scale 1.1', scales: [1.1, 1.1], radius: 500, budget: 8 },
  { what: 'dragged at scale 0.8', scales: [0.8, 0.8], radius: 500, budget: 8 },
  { what: 'dragged at scale 0.35', scales: [0.35, 0.35], radius: 300, budget: 8 },
  { what: 'zooming from 0.35 to 3', scales: [0.35, 3], radius: 0, budget: 8 },
  { what: 'at rest at scale 1.1', scales: [1.1, 1.1], radius: 0, budget: 2 },
  { what: 'at rest, without pauses', scales: [1.1, 1.1], radius: 0, budget: 2, withoutPauses: true },
]

export async function measureFrames(page: Page, buildings: number, gestures: Gesture[]) {
  const measurements: Measurement[] = []
  // Once unmeasured: the first sight of a picture uploads it.
  await page.evaluate(play, gestures[0])
  for (const gesture of gestures) {
    const { times, shown } = await page.evaluate(play, gesture)
    const slow = times.toSorted((a, b) => a - b)[Math.floor(times.length * 0.95)]
    measurements.push({
      what: `A frame, ${buildings} buildings, ${gesture.what}`,
      value: times.reduce((sum, time) => sum + time) / times.length,
      unit: 'ms',
      budget: gesture.budget,
      remark: `19 of 20 under ${slow.toFixed(1)} ms; up to ${shown} standing things in view`,
    })
  }
  return measurements
}

/** Runs in the page. */
async function play({ scales: [least, most], radius, withoutPauses }: Gesture) {
  const FRAMES = 60
  const { Engine } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { gl } = Engine.renderer
  const times: number[] = []
  let shown = 0
  for (let frame = -1; frame < FRAMES; frame++) {
    const angle = (frame / FRAMES) * 2 * Math.PI
    const scale = least * (most / least) ** ((1 - Math.cos(angle)) / 2)
    const target = { x: 9750 + (Math.cos(angle) * radius) / scale, y: 5700 + (Math.sin(angle) * radius) / scale }
    const before = performance.now()
    if (frame < 0 || least !== most) mapMgr.camera.scaleMap(scale)
    const { x, y } = mapMgr.camera.calViewCenterPixelPos()
    if (frame < 0 || radius > 0) mapMgr.camera.moveMap({ x: (x - target.x) * scale, y: (y - target.y) * scale })
    Engine.step(1 / 30)
    if (frame >= 0) times.push(performance.now() - before)
    shown = Math.max(
      shown,
      mapMgr.layers.TiledMap!.getLayer('object')!.node.children.filter(node => node.active).length,
    )
    if (withoutPauses && frame < FRAMES - 1) continue
    // Waits for the painting, which the processor does here too, so that it does not hold up the next frame.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4))
    await new Promise(resolve => setTimeout(resolve))
  }
  return { times, shown }
}
