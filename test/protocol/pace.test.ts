/** The server's rules and the tables' balance agree: a player who only sends requests grows as fast as promised. */
import { expect, test } from 'vitest'
import { days } from '../../tables/sim/days.ts'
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
}, 600_000)
