/** A player in a village that is just as the test wants it, on a server of the test's own whose clock stands still. */

import type { GameServerOptions } from '../../server/createGameServer.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import { Player } from '../../tools/browser/Player.ts'
import { commandFor, settle, staging, type VillagePlan } from '../../tools/client/staging.ts'
import { startServer } from '../protocol/startServer.ts'
import { openPage, type PageOptions } from './openPage.ts'

type VillageOptions = PageOptions & Pick<GameServerOptions, 'purchases' | 'payments'>

export async function enterVillage(
  plan: VillagePlan = {},
  { purchases = 'free', payments, ...options }: VillageOptions = {},
) {
  const server = await startServer({ features: [staging], development: true, purchases, payments })
  const login = await settle(server, plan)
  const page = await openPage('/', { paused: true, blind: true, ...options })
  const player = await Player.enter(page, login)

  /** Reads or changes what the server has stored, once it has answered all that the page has asked. */
  async function role<Result>(act: (player: ServerPlayer) => Result): Promise<Result> {
    let result: Result
    const command = commandFor(each => {
      result = act(each)
    })
    await player.command(command)
    return result!
  }

  /** Lets time pass for server and page. */
  function pass(seconds: number) {
    return role(() => {
      server.clock.time += seconds
    })
  }

  /** As after closing the page and coming back. */
  async function reload() {
    await page.reload()
    await Player.enter(page, login)
  }
  return { page, player, role, pass, reload, server }
}
