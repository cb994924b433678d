/** What is measured inside the game, with one player on a development site. */
import type { Browser } from 'playwright-core'
import { Player } from '../../test/browser/Player.ts'
import { startTrialSite } from '../site/startTrialSite.ts'
import { measureLogin } from './measureLogin.ts'
import { measureVillage } from './measureVillage.ts'
import { visit } from './visit.ts'

const ACCOUNT = 'bench'

export async function measurePlay(browser: Browser) {
  const site = await startTrialSite({ development: true })
  await site.workshop.bakeAhead()
  const page = await visit(browser, site.address)
  try {
    const player = await Player.at(page)
    await player.register(ACCOUNT)
    await player.isInGame()
    return [...(await measureLogin(player, ACCOUNT)), ...(await measureVillage(player))]
  } finally {
    await Promise.all([page.close(), site.close()])
  }
}
