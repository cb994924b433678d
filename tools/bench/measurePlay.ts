/** What is measured inside the game, with new players on a development site. */
import type { Browser, BrowserContextOptions } from 'playwright-core'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { friendNotice, HOME_SHARE } from '../../rules/chat.ts'
import { Player } from '../browser/Player.ts'
import { Door } from '../client/Door.ts'
import { startTrialSite } from '../site/startSite.ts'
import type { Measurement } from './Measurement.ts'
import { measureLogin } from './measureLogin.ts'
import { measureHandling, measureOpenings } from './measureOpenings.ts'
import { measureTextures } from './measureTextures.ts'
import { measureVillage } from './measureVillage.ts'
import { measureVisits } from './measureVisits.ts'
import { visit } from './visit.ts'

/** What `Player` types into the login form. */
const PASSWORD = 'secret1'
/** As sharp as phones are: texts take the more memory. */
const SHARP: BrowserContextOptions = { viewport: { width: 375, height: 667 }, deviceScaleFactor: 3 }

export async function measurePlay(browser: Browser) {
  const site = await startTrialSite({ development: true })
  await site.workshop.bakeAhead()
  const door = new Door(Number(new URL(site.address).port), PASSWORD)

  async function playAs<Result>(
    account: string,
    measure: (player: Player) => Promise<Result>,
    phone?: BrowserContextOptions,
  ) {
    // A player of the protocol has the tutorial behind him, which would lie over what is measured.
    await (await door.play(account)).client.close()
    const page = await visit(browser, site.address, { phone })
    try {
      const player = await Player.at(page)
      await player.logIn(account)
      await player.isInGame()
      // What comes in idle time would be taken for a slow window, or for memory that a login leaves behind.
      await page.evaluate(async () =>
        (await import('/src/module/main/ctrl/preloadWindows.ts')).preloadWindows(async () => {}),
      )
      return await measure(player)
    } finally {
      await page.close()
    }
  }

  /** A window opens for the first time once a visit, and what the machine does just then is not its fault. */
  async function measureWindows() {
    const earlier = await playAs('windows', measureOpenings)
    const better = (one: Measurement, i: number) => (one.value <= earlier[i].value ? one : earlier[i])
    return playAs('windows2', async one => [
      ...(await measureOpenings(one)).map(better),
      ...(await measureHandling(one)),
    ])
  }

  try {
    await fillChat(door)
    return [
      ...(await playAs('bench', async one => [...(await measureLogin(one, 'bench')), ...(await measureVillage(one))])),
      ...(await measureVisits(browser, site.address)),
      ...(await measureWindows()),
      ...(await playAs('textures', measureTextures, SHARP)),
    ]
  } finally {
    await site.close()
  }
}

/** As many lines as a channel keeps, from players who don't speak too fast. */
async function fillChat(door: Door) {
  const typed = '今天的麦子熟了，有人想换鸡蛋吗？晚上八点以前我都在村口的茶摊，带上篮子来就行'
  for (let i = 0; i < 10; i++) {
    const { client } = await door.play(`talker${i}`)
    for (const text of [typed, HOME_SHARE, friendNotice(12), HOME_SHARE, friendNotice(13)]) {
      const { errorCode } = await client.request(CSProtos.SendChannelChat, { text })
      if (errorCode) throw new Error(`"${text}" was refused`)
    }
    await client.close()
  }
}
