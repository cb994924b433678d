/** A server whose clock was wrong and is put right, or the other way round. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { dayAt } from '../../rules/days.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { FIELD, GROW_RICE, playProducer } from './playProducer.ts'
import { growVillages } from './randomPlay/growVillages.ts'
import { Match } from './randomPlay/Match.ts'
import { playRandomly } from './randomPlay/playRandomly.ts'
import { startServer } from './startServer.ts'

const [MINUTE, HOUR, DAY, YEAR] = [60, 3600, 86400, 365 * 86400]
const GROWING = 50

test.each([
  ['an hour', HOUR],
  ['a day', DAY],
  ['a year', YEAR],
])('%s back and forth again: work goes on, and no day pays twice', async (_, jump) => {
  const { client, clock, add, queues } = await playProducer([FIELD], player => {
    player.role.record.level = 4
  })
  const sign = async () => (await client.request(CSProtos.SignDay, {})).errorCode
  // Noon, so that an hour leads into no other day.
  clock.time = dayAt(clock.time, 'Asia/Shanghai').end + DAY / 2
  await add(101, GROW_RICE)
  expect(await sign()).toBe(0)

  clock.time -= jump
  expect(await sign()).toBe(1)
  clock.time += GROWING - 1
  expect((await queues()).productQueueList).toHaveLength(1)
  clock.time += 1
  expect((await queues()).finishProductList).toHaveLength(1)

  clock.time += jump
  expect(await sign()).toBe(1)
  clock.time += DAY
  expect([await sign(), await sign()]).toEqual([0, 1])
})

test('after a year too far ahead, each day brings its own again, on a restarted server too', async () => {
  const wrong = await startServer({ features: [staging] })
  const { time } = wrong.clock
  wrong.clock.time += YEAR
  const { client: before, login } = await wrong.play('anna')
  await stage(before, player => {
    player.role.record.level = 4
  })
  expect((await before.request(CSProtos.SignDay, {})).errorCode).toBe(0)
  await wrong.close()

  const server = await startServer({ dataFolder: wrong.dataFolder })
  expect(server.clock.time).toBe(time)
  const { client } = await server.enter(login)
  const sign = async () => (await client.request(CSProtos.SignDay, {})).errorCode
  const codes = []
  for (let day = 0; day < 3; day++, server.clock.time += DAY) codes.push(await sign(), await sign())
  expect(codes).toEqual([1, 1, 0, 1, 0, 1])
  await server.play('ben')
})

test('a village can be played in the past of a folder', async () => {
  const present = await startServer()
  await present.play('anna')
  const { dataFolder, clock } = present
  const past = await startServer({ dataFolder, isPast: true, clock: { now: () => clock.time - 40 * DAY } })
  const ben = await past.play('ben')
  expect((await ben.client.request(CSProtos.SystemTime, {})).systemTime).toBe(clock.time - 40 * DAY)
  const later = await present.play('ben')
  const { closeTime } = await later.client.request(CSProtos.PassData, {})
  expect(closeTime).toBeGreaterThan(clock.time)
})

test('rich villages lose and gain nothing by a clock that jumps', { timeout: 300_000 }, async () => {
  const faults = vi.spyOn(console, 'error')
  onTestFinished(() => faults.mockRestore())
  const match = new Match(3)
  await match.open()
  await growVillages(match)
  for (const jump of [-DAY, DAY, YEAR, -YEAR, -YEAR, 2 * YEAR, -HOUR, -MINUTE]) {
    match.clock.time += jump
    await match.step([])
    await playRandomly(match, 60)
  }
  expect(faults.mock.calls).toEqual([])
})
