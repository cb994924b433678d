/** What the pictures take of a phone's graphics memory: a browser that runs short of it loads the page anew. */
import type { Page } from 'playwright-core'
import type { Player } from '../browser/Player.ts'
import { fillVillage } from './fillVillage.ts'
import type { Measurement } from './Measurement.ts'
import { mainWindows } from './mainWindows.ts'
import { memoryOf } from './memoryOf.ts'
import { planVillage } from './planVillage.ts'
import { prepareVillage } from './prepareVillage.ts'
import { timeOpening } from './timeOpening.ts'

const FULL = 300
const PEOPLE = 100
/** From the farthest to the closest view. */
const SCALES = [0.35, 0.8, 1.1, 3]
const MINUTE = 60_000

/** The player is new, and has just come into the game. The page is of no use afterwards. */
export async function measureTextures({ page }: Player): Promise<Measurement[]> {
  const young = await largestOf(page)
  const openings = mainWindows(await page.evaluate(prepareVillage))
  const before = await texturesOf(page)
  for (const opening of openings) {
    await page.evaluate(timeOpening, opening)
    await page.evaluate(closeAll)
  }
  const open = await texturesOf(page)
  await page.waitForTimeout(MINUTE)
  const after = await texturesOf(page)
  await page.evaluate(fillVillage, { plan: planVillage(FULL), people: PEOPLE })
  const full = await largestOf(page)
  return [
    { what: 'Textures of a new village', budget: 110, ...young },
    { what: `Textures of ${FULL} buildings`, budget: 190, ...full },
    {
      what: 'Textures left a minute after windows have closed',
      value: after - before,
      unit: 'MB',
      budget: 5,
      remark: `${openings.length} windows, ${(open - before).toFixed(1)} MB when the last one closes; grey pictures stay`,
    },
  ]
}

/** Nobody waits between two looks, so what has been in view before counts as well. */
async function largestOf(page: Page) {
  const seen: number[] = []
  for (const scale of SCALES) {
    await page.evaluate(lookFrom, scale)
    seen.push(await texturesOf(page))
  }
  const remark = `the most of ${SCALES.map((scale, i) => `${seen[i].toFixed(0)} at scale ${scale}`).join(', ')}`
  return { value: Math.max(...seen), unit: 'MB' as const, remark }
}

const texturesOf = async (page: Page) => (await memoryOf(page)).textures

/** Runs in the page. */
async function lookFrom(scale: number) {
  const { Engine } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  Engine.resume()
  mapMgr.camera.scaleMap(scale)
  mapMgr.camera.moveMapToTile(58, 68)
  Engine.step(0)
  await new Promise<void>(drawn => mapMgr.whenVillageIsDrawn(drawn))
  Engine.step(0)
}

/** Runs in the page. */
async function closeAll() {
  ;(await import('/src/map/mapMgr.ts')).mapMgr.modes.abandonLayout()
  ;(await import('/src/core/UIManager.ts')).UIManager.closeAllDialogBut([])
}
