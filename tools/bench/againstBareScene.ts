/**
 * What a frame of the village costs beside a bare scene of Pixi with as many moving sprites. Both run in turns on the same
 * machine, each turn many frames in one timing: a single bare frame is shorter than a browser's clock can tell.
 */
import type { Page } from 'playwright-core'
import type { Measurement } from './Measurement.ts'

const TURNS = 9

/** The village is loaded, and the engine paused. */
export async function againstBareScene(page: Page): Promise<Measurement> {
  const bare = await page.context().browser()!.newPage({ viewport: page.viewportSize() })
  try {
    // A page of its own: two renderers share what Pixi keeps, and one would take it from the other.
    await bare.goto(new URL('/tools/browser/blank.html', page.url()).href)
    const count = await page.evaluate(async () => (await import('/tools/bench/bareScene.ts')).countSprites())
    await bare.evaluate(async count => (await import('/tools/bench/bareScene.ts')).setUpBareScene(count), count)
    const turns: { whole: number; drawing: number; scene: number }[] = []
    // The first warms up.
    for (let turn = 0; turn <= TURNS; turn++) {
      const village = await page.evaluate(async () => (await import('/tools/bench/bareScene.ts')).timeVillage())
      const scene = await bare.evaluate(async () => (await import('/tools/bench/bareScene.ts')).timeBareScene())
      turns.push({ ...village, scene })
    }
    const median = (part: 'whole' | 'drawing' | 'scene') =>
      turns
        .slice(1)
        .map(turn => turn[part])
        .sort((a, b) => a - b)[TURNS >> 1]
    const [whole, drawing, scene] = [median('whole'), median('drawing'), median('scene')]
    const remark = `${whole.toFixed(2)} ms, ${drawing.toFixed(2)} ms of it Pixi's; ${count} moving sprites take ${scene.toFixed(2)} ms`
    return { what: 'The same frame against a bare scene', value: whole / scene, unit: '×', remark }
  } finally {
    await bare.close()
  }
}
