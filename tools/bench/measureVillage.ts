/** The running game's village, from 50 to 600 buildings. It takes a development site, where modules can be reached. */
import type { Page } from 'playwright-core'
import type { Player } from '../browser/Player.ts'
import { againstBareScene } from './againstBareScene.ts'
import { fillVillage } from './fillVillage.ts'
import type { Measurement } from './Measurement.ts'
import { GESTURES, measureFrames } from './measureFrames.ts'
import { memoryOf } from './memoryOf.ts'
import { planVillage } from './planVillage.ts'

const SIZES = [50, 150, 300, 600]
const FULL = 300
const PEOPLE = 100

export async function measureVillage({ page }: Player) {
  const measurements: Measurement[] = []
  for (const size of SIZES) {
    await page.evaluate(fillVillage, { plan: planVillage(size), people: PEOPLE })
    await loadAllInRange(page)
    measurements.push(...(await measureFrames(page, size, size === FULL ? GESTURES : GESTURES.slice(0, 1))))
    if (size !== FULL) continue
    measurements.push(await againstBareScene(page))
    const { script } = await memoryOf(page)
    measurements.push({ what: `Memory of scripts, ${FULL} buildings`, value: script, unit: 'MB' })
  }
  return measurements
}

/** Buildings and people load when they are first seen, the people only from nearby. */
function loadAllInRange(page: Page) {
  return page.evaluate(async () => {
    const { Engine } = await import('/src/engine/index.ts')
    const { mapMgr } = await import('/src/map/mapMgr.ts')
    Engine.resume()
    for (const scale of [0.35, 0.35, 0.8]) {
      mapMgr.camera.scaleMap(scale)
      mapMgr.camera.moveMapToTile(58, 68)
      Engine.step(0)
      await new Promise<void>(drawn => mapMgr.whenVillageIsDrawn(drawn))
    }
    Engine.pause()
  })
}
