/** The server's rules and the tables' balance agree: a player who only sends requests grows as fast as promised. */
import { expect, test } from 'vitest'
import { COINS } from '../../rules/ids.ts'
import { days, type Evening } from '../../tables/sim/days.ts'
import { SteadyPlayer } from '../../tools/village/SteadyPlayer.ts'
import { startServer } from './startServer.ts'

const MILESTONES = [7, 15, 22, 30]

test('the first thirty levels take about as long as the tables say, and no request is refused', async () => {
  const server = await startServer()
  const player = new SteadyPlayer(await server.play('anna'), server.clock)
  const promised = days()
  let evening = promised.next().value

  for (const level of MILESTONES) {
    while (evening.village.level < level) evening = promised.next().value
    // The tables also count the greetings and the shop's free offer, which this player doesn't take.
    const latest = 1.3 * (evening.day + 1) + 2
    await player.playUntil(level, latest)
    const { standing, refusals } = player.sight
    expect(refusals.slice(0, 5)).toEqual([])
    expect(standing.level, `after ${latest} days`).toBeGreaterThanOrEqual(level)
    expect(player.days, `level ${level}`).toBeGreaterThan(0.6 * evening.day)
    expect(Math.abs(standing.houseLevel - evening.village.house), `main house at level ${level}`).toBeLessThanOrEqual(4)
  }
}, 1_200_000)

test('two days on sales alone, up to main house 4, build the very village that the tables promise', async () => {
  const server = await startServer()
  const player = new SteadyPlayer(await server.play('anna'), server.clock, 'sales')
  const promised = days('sales')
  const { sight } = player

  for (const day of [1, 2]) {
    await player.playUntil(Number.POSITIVE_INFINITY, day)
    const { village }: Evening = promised.next().value
    expect(sight.refusals).toEqual([])
    expect(sight.sites.map(site => site.row.id)).toEqual(village.sites.map(site => site.row.id))
    expect([sight.record('level'), sight.record('humanLimit')]).toEqual([village.level, village.workers])
    // A job may fall on the other side of a visit's end.
    expect(Math.abs(sight.record('exp') - village.exp)).toBeLessThanOrEqual(3)
    expect(Math.abs(sight.count(COINS) - village.has(COINS))).toBeLessThan(0.03 * village.today.coins)
  }
  expect(sight.standing.houseLevel).toBe(4)
}, 120_000)
