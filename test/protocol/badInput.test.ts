/** Clients that don't keep to the protocol. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { PASSWORD } from '../../tools/client/Door.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { handlers as payEachOther } from './payEachOther.ts'
import { startServer } from './startServer.ts'

/**
 * The WebSocket close code for a policy violation.
 */
const MISBEHAVED = 1008
const HEARTBEAT = encodeFrame(CSProtos.SystemTime, {})

test('damaged requests and those of the other service are refused in their turn', async () => {
  const server = await startServer({ handlers: payEachOther })
  const { client, roleId } = await server.play('anna')
  // The first two bytes are the id, which requestRaw takes as an argument of its own.
  const good = encodeFrame(CSProtos.SystemTime, { clientTime: roleId }).subarray(2)
  // Damaged bodies stand between two good ones: one is a byte short, two have bytes added at the
  // end.
  const bodies = [good, good.subarray(0, -1), [...good, 0x0a, 1, 65], [...good, 0xff], good]

  const replies = await Promise.all(bodies.map(body => client.requestRaw(CSProtos.SystemTime, body)))
  // errorText gives undefined for a reply without an error, and then the number in the reply is
  // used.
  const outcomes = replies.map(reply => errorText(SCProtos.SystemTime, reply) ?? reply.systemTime)
  // The count goes from 1 straight to 2, so the three damaged requests ran nothing and the replies
  // kept their order.
  expect(outcomes).toEqual([1, '失败', '失败', '失败', 2])

  const login = await client.request(CSProtos.Login, { account: 'anna', token: PASSWORD })
  const beat = await (await server.loginService()).request(CSProtos.SystemTime, {})
  expect([errorText(SCProtos.Login, login), errorText(SCProtos.SystemTime, beat)]).toEqual([
    '这个功能还没有开放',
    '失败',
  ])
})

// The text frame has the same characters as a valid heartbeat, so it is only the kind of frame
// that makes it wrong.
test.each<[string, string | Uint8Array]>([
  ['text', String.fromCharCode(...HEARTBEAT)],
  ['nothing', Uint8Array.of()],
  ['half an id', Uint8Array.of(4)],
  ['an unknown id', Uint8Array.of(0xff, 0xff, 1)],
  ["a push's id", encodeFrame(SCProtos.ItemChange, {})],
])('a frame with %s is dropped, and a stream of them ends the connection', async (_, frame) => {
  const { client } = await (await startServer()).play('anna')
  client.socket.send(frame)
  // One bad frame is forgiven: the connection still answers. This reply is also the single message
  // expected at the end, so dropped frames get no answer.
  await client.request(CSProtos.SystemTime, {})
  for (let i = 0; i < 50; i++) client.socket.send(frame)
  expect(await client.closed).toBe(MISBEHAVED)
  expect(client.received).toHaveLength(1)
})

test('a huge frame and a broken one end only their own connection', async () => {
  const server = await startServer()
  const [anna, bert, cora] = await Promise.all(['anna', 'bert', 'cora'].map(name => server.play(name)))
  anna.client.socket.send(new Uint8Array(1_000_000))
  // WebSocket clients have to mask their frames. An unmasked one is a protocol error, code 1002,
  // while a message that is too big gives 1009.
  bert.client.socket.send(HEARTBEAT, { mask: false })
  expect([await anna.client.closed, await bert.client.closed]).toEqual([1009, 1002])
  expect((await cora.client.request(CSProtos.SystemTime, {})).errorCode).toBe(0)
})

test('who floods is sent away before most of it has run, while another plays on', async () => {
  const server = await startServer({ handlers: payEachOther })
  const [anna, bert] = [await server.play('anna'), await server.play('bert')]
  const frame = encodeFrame(CSProtos.SystemTime, { clientTime: anna.roleId })
  for (let i = 0; i < 10_000; i++) anna.client.socket.send(frame)

  expect((await bert.client.request(CSProtos.SystemTime, { clientTime: bert.roleId })).systemTime).toBe(1)
  expect(await anna.client.closed).toBe(MISBEHAVED)
  // The connection is gone, so the role is entered again to read how far the count got. Fewer than
  // 1000 of the 10,000 requests may have run.
  expect((await server.enter(anna.login)).info.roleData!.truck!.value).toBeLessThan(1000)
})

test('who never reads is dropped instead of filling the memory', async () => {
  const server = await startServer({ handlers: { SystemTime: () => ({ roleToken: 'x'.repeat(1_000_000) }) } })
  const [anna, bert] = [await server.play('anna'), await server.play('bert')]
  // Anna goes on sending but reads nothing, so replies of a million characters each pile up for
  // her on the server.
  anna.client.socket.pause()
  for (let i = 0; i < 60; i++) {
    anna.client.socket.send(HEARTBEAT)
    // Waiting for Bert in each round paces the loop, and shows that he is served all the while.
    await bert.client.request(CSProtos.SystemTime, {})
  }
  // She has to read again to take in what was already sent and to notice the end of the
  // connection.
  anna.client.socket.resume()
  await anna.client.closed
  expect(anna.client.received.length).toBeLessThan(30)
})

test('guessed passwords hold up neither players nor the next login', async () => {
  // Each check has to be slow enough for the guesses to pile up.
  const server = await startServer({ passwordCost: 14 })
  const anna = await server.play('anna')
  const guessers = await Promise.all(Array.from({ length: 30 }, () => server.loginService()))
  const guess = { account: 'anna', token: 'guess123' }
  const firstGuesses = guessers.map(client => client.request(CSProtos.Login, guess))
  // With the first guess that makes 21 from each of the 30 clients, 630 in all.
  for (const client of guessers) for (let i = 0; i < 20; i++) client.socket.send(encodeFrame(CSProtos.Login, guess))
  // Once everybody has had one answer, the rest of the guesses are waiting and the measurement can
  // begin.
  await Promise.all(firstGuesses)

  // Counted in guesses and not in time, so that it holds on a busy machine too.
  const guessed = () => guessers.reduce((sum, client) => sum + client.received.length, 0)
  const newcomer = await server.loginService()
  const before = guessed()
  await anna.client.request(CSProtos.SystemTime, {})
  expect((await newcomer.request(CSProtos.Login, { account: 'anna', token: PASSWORD })).errorCode).toBe(0)
  // The limit is 24 answers, less than one round of the 30 guessers. A newcomer who had to queue
  // behind all waiting guesses would see hundreds.
  expect(guessed() - before).toBeLessThan(guessers.length * 0.8)
})
