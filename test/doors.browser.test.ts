/** From each window by each button that leads elsewhere, and back: in a village that lacks whatever can be lacking. */
import { expect, test } from 'vitest'
import type { Feature } from '../server/game/Feature.ts'
import type { Player as ServerPlayer } from '../server/game/Player.ts'
import { Player } from '../tools/browser/Player.ts'
import { staging } from '../tools/client/staging.ts'
import { settleGrownVillage } from '../tools/tour/grownVillage.ts'
import { STOPS } from '../tools/tour/stops.ts'
import { openPage } from './browser/openPage.ts'
import { startServer } from './protocol/startServer.ts'

const FUR_COAT = 10031145
/** Whoever has nothing can't sell it; and the developers' workbench changes what the others show. */
const LEFT_OUT = ['ItemSell', 'GMWin']

test('whoever goes through a door and comes back finds the window that he has left', async () => {
  let isPoor = false
  const poverty: Feature = { afterRequest: player => void (isPoor && impoverish(player)) }
  const server = await startServer({ features: [staging, poverty], development: true, purchases: 'off' })
  const login = await settleGrownVillage(server)
  isPoor = true
  await (await server.enter(login)).client.close()

  const page = await openPage('/', { paused: true, blind: true })
  await Player.enter(page, login)
  const exits = Object.fromEntries(Object.entries(STOPS).map(([name, { exit }]) => [name, exit]))
  const faults = [await page.evaluate(exploreFrom, { window: 'MainWin', exits })]
  for (const [window, { reach, passes, make, params }] of Object.entries(STOPS)) {
    if (reach || passes || LEFT_OUT.includes(window)) continue
    faults.push(await page.evaluate(exploreFrom, { window, params, make: make && String(make), exits }))
  }
  expect(faults.flat()).toEqual([])
}, 900_000)

/** Nothing to pay with, nobody free to work, and no room left: whatever comes in goes again. */
function impoverish({ role, take, give }: ServerPlayer) {
  const { [FUR_COAT]: coats = 0, ...rest } = role.items
  const missing = role.record.bank + 1000 - coats
  if (missing > 0) give([{ itemNo: FUR_COAT, itemNum: missing }])
  take(Object.entries(rest).map(([itemNo, itemNum]) => ({ itemNo: Number(itemNo), itemNum })))
  role.record.curHuman = role.record.humanLimit
}

interface Start {
  window: string
  params?: unknown
  make?: string
  exits: Record<string, string | undefined>
}

/** Runs in the page. */
async function exploreFrom({ window, params, make, exits }: Start) {
  const { explore } = await import('/tools/browser/page/doors.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const given = make ? await new Function(`return (${make})()`)() : params
  const start = () => UIManager.openWin(WinType[window as 'Bag'], given)
  return explore({ start: window === 'MainWin' ? () => {} : start, exits })
}
