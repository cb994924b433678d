/** Ten visits to the village of a player of level 30: how long they take, and what they leave behind. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { AreaStatus } from '../../rules/area.ts'
import { areasOf } from '../../server/features/area.ts'
import { Player } from '../browser/Player.ts'
import { Door } from '../client/Door.ts'
import { listen } from '../client/listen.ts'
import { settle, staging, type VillagePlan } from '../client/staging.ts'
import { leftBehind } from './leftBehind.ts'
import type { Measurement } from './Measurement.ts'
import { stopPainting } from './measureOpenings.ts'
import { planVillage } from './planVillage.ts'

const ROUNDS = 10
const LEVEL = 30
/** What a steady player has by then. */
const BUILDINGS = 85
const AREAS = 13
/** Megabytes, as for logins. */
const GROWTH = 1

/** `address` is a development site's; the villages lie on a server of their own, where one can be staged. */
export async function measureVisits(browser: Browser, address: string): Promise<Measurement[]> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const server = await listen({ dataFolder, features: [staging] })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  try {
    const door = new Door(server.port)
    const { roleId } = await settle(door, villageToSee(), 'host')
    // tsx names the functions that are sent to the page with a helper of its own.
    await page.addInitScript('globalThis.__name = named => named')
    await page.goto(`${address}/?paused`)
    await Player.enter(page, await settle(door, { level: 10 }, 'visitor'))
    await page.evaluate(stopPainting)
    const times: number[] = []
    const kept: number[] = []
    while (times.length < ROUNDS) {
      times.push(await page.evaluate(visitAndReturn, roleId))
      if (times.length === 1 || times.length === ROUNDS) kept.push(await leftBehind(page))
    }
    const median = times.toSorted((a, b) => a - b)[ROUNDS >> 1]
    const remark = `median of ${ROUNDS}; the first takes ${(times[0] / 1000).toFixed(1)} s`
    return [
      { what: `A visit to a village of level ${LEVEL}`, value: median / 1000, unit: 's', budget: 2, remark },
      {
        what: `Data left behind by ${ROUNDS - 1} further visits`,
        value: kept[1] - kept[0],
        unit: 'MB',
        budget: GROWTH,
      },
    ]
  } finally {
    await page.close()
    await server.close()
    rmSync(dataFolder, { recursive: true, force: true })
  }
}

const villageToSee = (): VillagePlan => ({
  level: LEVEL,
  buildings: planVillage(BUILDINGS).map(({ record }) => record),
  arrange(host) {
    const done = { status: AreaStatus.finish, unlockEnd: 0, areaNo: 0 }
    areasOf(host).splice(0, Infinity, ...Array.from({ length: AREAS }, (_, i) => ({ areaId: i + 1, ...done })))
  },
})

/** Runs in the page: milliseconds until the village stands. */
async function visitAndReturn(roleId: number) {
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType } = await import('/src/core/Define.ts')
  const { getCanvas } = await import('/src/core/getCanvas.ts')
  const { friendManorCtrl } = await import('/src/module/friendManor/friendManorCtrl.ts')
  const start = performance.now()
  const visitor = {}
  await new Promise<void>(arrived => {
    EventManager.regEvent(EventType.EnterManorFinish, arrived, visitor)
    friendManorCtrl.enterToOtherManor(roleId)
  })
  const time = performance.now() - start
  EventManager.unregAllEvent(visitor)
  friendManorCtrl.backToSelfManor()
  while (getCanvas().children.length > 0) await new Promise(resolve => setTimeout(resolve, 30))
  return time
}
