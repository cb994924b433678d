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
/**
 * Seconds until the rice is ripe: after 49 it is still in the queue, after 50 it is finished.
 */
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

  // Adjusting sets the clock without any time having passed, while adding to clock.time lets time
  // pass. The test depends on this difference.
  clock.adjust(-jump)
  // Although the clock may now show an earlier date, the day already signed for stays signed.
  expect(await sign()).toBe(1)
  clock.time += GROWING - 1
  expect((await queues()).productQueueList).toHaveLength(1)
  clock.time += 1
  expect((await queues()).finishProductList).toHaveLength(1)

  clock.adjust(jump)
  expect(await sign()).toBe(1)
  clock.time += DAY
  // A real day later one signature is due, and just one.
  expect([await sign(), await sign()]).toEqual([0, 1])
})

type Step = [restart: '' | 'server' | 'machine', pause: number, set: number, passed: number]
/**
 * The clock goes back eight hours, and time in the game stands still instead of running backwards.
 */
const PUT_BACK: Step = ['', 0, -8 * HOUR, 0]
/**
 * Eight hours pass and the clock is put right by eight. It then shows sixteen hours more than
 * before the night, but the game may count only the eight that passed.
 */
const A_NIGHT = [8 * HOUR, 0, 8 * HOUR] as const

/** In each step the server may start anew, some time passes and the clock is set; then so much has passed in the game. */
test.each<[string, Step[]]>([
  ['a night as long as the clock was put back', [PUT_BACK, ['', ...A_NIGHT]]],
  ['the same over a restart', [PUT_BACK, ['server', ...A_NIGHT]]],
  ['the same over a restart of the machine', [PUT_BACK, ['machine', ...A_NIGHT]]],
  ['put back by less than a pause', [['', 5 * HOUR, -3 * HOUR, 5 * HOUR]]],
  ['put right a little, then wholly', [PUT_BACK, ['', HOUR, HOUR, HOUR], ['', HOUR, 7 * HOUR, HOUR], ['', ...A_NIGHT]]],
  ['put right while the server was off', [PUT_BACK, ['server', HOUR, 8 * HOUR, HOUR], ['machine', ...A_NIGHT]]],
  [
    'wrong from the start of the machine',
    [
      ['machine', HOUR, -YEAR, MINUTE],
      ['', HOUR, YEAR, 2 * HOUR - MINUTE],
    ],
  ],
  [
    'a leap ahead counts as time',
    [
      ['', MINUTE, DAY, DAY + MINUTE],
      ['', MINUTE, -DAY, MINUTE],
    ],
  ],
])('%s', async (_, steps) => {
  let server = await startServer()
  const { clock, dataFolder } = server
  const { login } = await server.play('anna')
  let { client } = await server.enter(login)
  const time = async () => (await client.request(CSProtos.SystemTime, {})).systemTime
  // The server is closed before the pause and started after the clock is set, so a restart step
  // covers time during which no server was watching.
  for (const [restart, pause, set, passed] of steps) {
    const before = await time()
    if (restart) await server.close()
    clock.time += pause
    clock.adjust(set)
    if (restart === 'machine') clock.restartMachine()
    if (restart) {
      server = await startServer({ dataFolder, clock })
      // The old connection ended with its server, and the time helper reads this variable on each
      // call.
      client = (await server.enter(login)).client
    }
    // With the clock wrong from the start of the machine, the first hour counts as one minute. The
    // next step makes up for it with two hours less a minute, so both together give the two hours
    // that really passed.
    expect((await time()) - before).toBe(passed)
  }
})

test('after a year too far ahead, each day brings its own again, on a restarted server too', async () => {
  const wrong = await startServer({ features: [staging] })
  const { time } = wrong.clock
  // The year is added as time that passes, so the server takes it for real and the signature below
  // belongs to a day a year ahead.
  wrong.clock.time += YEAR
  const { client: before, login } = await wrong.play('anna')
  await stage(before, player => {
    player.role.record.level = 4
  })
  expect((await before.request(CSProtos.SignDay, {})).errorCode).toBe(0)
  await wrong.close()

  const server = await startServer({ dataFolder: wrong.dataFolder })
  // The new server gets no clock from the old one and starts at the time noted before the leap.
  expect(server.clock.time).toBe(time)
  const { client } = await server.enter(login)
  const sign = async () => (await client.request(CSProtos.SignDay, {})).errorCode
  const codes = []
  for (let day = 0; day < 3; day++, server.clock.time += DAY) codes.push(await sign(), await sign())
  // The signature made a year ahead uses up the first day; after that each day accepts one and
  // refuses the second.
  expect(codes).toEqual([1, 1, 0, 1, 0, 1])
  await server.play('ben')
})

test('a village can be played in the past of a folder', async () => {
  const present = await startServer()
  await present.play('anna')
  const { dataFolder, clock } = present
  // The past server derives its time from the present clock on each call, so it stays forty days
  // behind while both use one folder.
  const past = await startServer({ dataFolder, isPast: true, clock: { now: () => clock.time - 40 * DAY } })
  const ben = await past.play('ben')
  expect((await ben.client.request(CSProtos.SystemTime, {})).systemTime).toBe(clock.time - 40 * DAY)
  const later = await present.play('ben')
  const { closeTime } = await later.client.request(CSProtos.PassData, {})
  // The pass of a role made in the past must have been brought up to the present, or it would
  // already be closed.
  expect(closeTime).toBeGreaterThan(clock.time)
})

test('rich villages lose and gain nothing by a clock that jumps', { timeout: 300_000 }, async () => {
  // The spy records the errors that are logged, and comparing the calls with an empty list at the
  // end prints them if there are some.
  const faults = vi.spyOn(console, 'error')
  onTestFinished(() => faults.mockRestore())
  const match = new Match(3)
  await match.open()
  await growVillages(match)
  // The jumps do not cancel out: together they leave the clock a year ahead, less an hour and a
  // minute.
  for (const jump of [-DAY, DAY, YEAR, -YEAR, -YEAR, 2 * YEAR, -HOUR, -MINUTE]) {
    match.clock.adjust(jump)
    await match.step([])
    await playRandomly(match, 60)
  }
  expect(faults.mock.calls).toEqual([])
})
