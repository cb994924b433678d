/** A walk through all windows of the game, in a village where each has something to show. */
import { expect, test } from 'vitest'
import { Player } from '../tools/browser/Player.ts'
import { staging } from '../tools/client/staging.ts'
import { settleGrownVillage } from '../tools/tour/grownVillage.ts'
import { tour } from '../tools/tour/Tour.ts'
import { openPage } from './browser/openPage.ts'
import { startServer } from './protocol/startServer.ts'

test('every window opens whole, and can be left again', async () => {
  const server = await startServer({ features: [staging], development: true })
  const login = await settleGrownVillage(server)
  const page = await openPage('/', { paused: true, blind: true })
  const player = await Player.enter(page, login)
  const problems = []
  for await (const sight of tour(player)) if (sight.problems.length > 0) problems.push(sight)
  expect(problems).toEqual([])
}, 600_000)
