/** What is measured inside the game, with new players on a development site. */
import type { Browser } from 'playwright-core'
import { Player } from '../browser/Player.ts'
import { startTrialSite } from '../site/startSite.ts'
import { measureLogin } from './measureLogin.ts'
import { measureOpenings } from './measureOpenings.ts'
import { measureVillage } from './measureVillage.ts'
import { visit } from './visit.ts'

export async function measurePlay(browser: Browser) {
  const site = await startTrialSite({ development: true })
  await site.workshop.bakeAhead()

  async function playAs<Result>(account: string, measure: (player: Player) => Promise<Result>) {
    const page = await visit(browser, site.address)
    try {
      const player = await Player.at(page)
      await player.register(account)
      await player.isInGame()
      // What comes in idle time would be taken for a slow window, or for memory that a login leaves behind.
      await page.evaluate(async () => (await import('/src/module/main/ctrl/preloadWindows.ts')).preloadWindows())
      return await measure(player)
    } finally {
      await page.close()
    }
  }

  try {
    return [
      ...(await playAs('bench', async one => [...(await measureLogin(one, 'bench')), ...(await measureVillage(one))])),
      ...(await playAs('windows', measureOpenings)),
    ]
  } finally {
    await site.close()
  }
}
