/** Accounts, tokens and the way into the game. */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { START } from '../../tables/data/start.ts'
import { PASSWORD } from '../../tools/client/Door.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { TestClient } from '../../tools/client/TestClient.ts'
import { startServer } from './startServer.ts'

/**
 * Compared with everything a client has received, so it also rules out a second notice or any
 * other message.
 */
const KICKED = [{ id: SCProtos.KickPlayerOffline, message: { errorCode: 1 } }]

test('a new player enters with a whole role record and the start items', async () => {
  const server = await startServer()
  const { client, roleId, login, info } = await server.play('anna')

  expect(String(roleId)).toHaveLength(6)
  // A field that was never filled would arrive as null, so this covers the whole record without
  // naming its fields.
  expect(Object.values(info.roleData!)).not.toContain(null)
  expect(info.roleData).toMatchObject({ level: { value: START.level }, icon: { value: START.icon }, exp: { value: 0 } })
  expect(info.roleData!.photos).toHaveLength(5)
  const held = [...info.itemData, ...info.bankItemData].map(stack => ({ id: stack.itemNo, num: stack.itemNum }))
  // The start items may lie in the bag or in the bank. Comparing sets leaves the order and the
  // split between the two out of account.
  expect(new Set(held)).toEqual(new Set(START.items))

  server.clock.time += 90
  const beat = await client.request(CSProtos.SystemTime, {})
  expect(beat).toEqual({ errorCode: 0, systemTime: info.openTime + 90, roleToken: login.roleToken })
})

test('accounts, tokens and the opening time outlast a restart, and no secret is on disk', async () => {
  const first = await startServer()
  const { login, info } = await first.play('anna')
  await first.close()
  // Latin-1 turns each byte into one character, so binary files can be searched for plain text
  // without decoding errors.
  const files = readdirSync(first.dataFolder).map(file => readFileSync(join(first.dataFolder, file), 'latin1'))
  // The account name is expected to be found, which proves that the search works. The password and
  // the token must not be.
  expect(['anna', PASSWORD, login.roleToken].map(text => files.join().includes(text))).toEqual([true, false, false])

  // The second server starts with its clock 1000 seconds later, so equal player info means that
  // the opening time was read from disk and not set anew.
  const second = await startServer({ dataFolder: first.dataFolder, clock: { now: () => info.openTime + 1000 } })
  expect((await second.enter(login)).info).toEqual(info)
  expect((await second.logIn('anna')).roleId).toBe(login.roleId)
  // The numbering of roles goes on after the restart instead of beginning again and giving out a
  // number twice.
  expect((await second.logIn('bert')).roleId).toBe(login.roleId + 1)
})

test('the game address follows the address by which the client came', async () => {
  const server = await startServer()
  await server.logIn('anna')
  // These are the headers that a proxy passes on. The game address takes its host from the first,
  // and https in the second turns ws into wss.
  const headers = { Host: 'village.example', 'X-Forwarded-Proto': 'https' }
  const client = await TestClient.connect(`ws://127.0.0.1:${server.port}/test_websocket`, headers)
  const { url } = await client.request(CSProtos.Login, { account: 'anna', token: PASSWORD })
  expect(url).toBe('wss://village.example/game_websocket')
})

test.each([
  ['anna', 'another1', '该账号已注册'],
  ['', PASSWORD, '失败'],
  ['an na', PASSWORD, '失败'],
  ['a'.repeat(5000), PASSWORD, '失败'],
  ['bert', '12345', '失败'],
  ['bert', 'x'.repeat(21), '失败'],
  ['bert', 'pass:word', '失败'],
])('registration %# is refused, and its password opens nothing', async (account, password, text) => {
  const server = await startServer()
  // Anna exists before each row, which makes the first row a clash of names rather than a new
  // account.
  await server.logIn('anna')
  const client = await server.loginService()
  const registered = await client.request(CSProtos.RegisterAccount, { account, password })
  // Logging in with the refused password must fail too. For the row with anna's name this shows
  // that the attempt did not replace her password.
  const login = await client.request(CSProtos.Login, { account, token: password })
  expect(errorText(SCProtos.RegisterAccount, registered)).toBe(text)
  expect(login).toMatchObject({ errorCode: 1, roleId: 0, roleToken: '' })
})

test('of many who register one name at the same moment, one gets it', async () => {
  const server = await startServer()
  const clients = await Promise.all(Array.from({ length: 8 }, () => server.loginService()))
  // All eight use different passwords, so it can be told afterwards whose registration was really
  // stored.
  const replies = await Promise.all(
    clients.map((client, i) => client.request(CSProtos.RegisterAccount, { account: 'anna', password: `secret${i}` })),
  )
  expect(replies.map(reply => reply.errorCode).sort()).toEqual([0, 1, 1, 1, 1, 1, 1, 1])
  // Finds the client that was told it had succeeded. Its password must be the one that works, and
  // not that of a later request which overwrote it.
  const token = `secret${replies.findIndex(reply => reply.errorCode === 0)}`
  expect((await clients[0].request(CSProtos.Login, { account: 'anna', token })).errorCode).toBe(0)
})

test("only a role's own latest token opens it, and a failed try kicks nobody", async () => {
  const server = await startServer()
  // This token is out of date as soon as the next line logs anna in again.
  const stale = await server.logIn('anna')
  const anna = await server.play('anna')
  const bert = await server.logIn('bert')
  const intruder = await TestClient.connect(bert.url)
  // All four are tried on anna's role: her replaced token, a valid token of another role, an
  // invented one and none.
  const tries = [stale.roleToken, bert.roleToken, 'forged', ''].map(roleToken => ({ roleId: anna.roleId, roleToken }))

  for (const attempt of [...tries, { roleId: -1, roleToken: bert.roleToken }]) {
    expect(await intruder.request(CSProtos.PlayerInfo, attempt)).toMatchObject({ errorCode: 1, roleData: null })
    // After each failed try the connection is still outside the game, so even a request for the
    // time is refused.
    expect(errorText(SCProtos.SystemTime, await intruder.request(CSProtos.SystemTime, {}))).toBe('失败')
  }
  // Anna is connected throughout, and her connection must have survived every failed try.
  expect((await anna.client.request(CSProtos.SystemTime, {})).errorCode).toBe(0)
})

test('a second login kicks the first, and so does a reconnection', async () => {
  const server = await startServer()
  const first = await server.play('anna')
  const second = await server.play('anna')
  // Enters with the token that the second connection is using, as a client does after losing its
  // line. The newer connection wins, though the token is the same.
  const third = await server.enter(second.login)
  // Waits until both are closed, so that their lists of messages are complete when compared.
  await Promise.all([first.client.closed, second.client.closed])
  expect([first.client.received, second.client.received]).toEqual([KICKED, KICKED])

  const { roleId, roleToken } = third.login
  // Entering again on the same connection must not make the player kick himself; the request after
  // it still gets its answer.
  await third.client.request(CSProtos.PlayerInfo, { roleId, roleToken })
  expect((await third.client.request(CSProtos.SystemTime, {})).errorCode).toBe(0)
})

test('a connection whose token has been replaced does nothing more', async () => {
  const server = await startServer()
  const { client } = await server.play('anna')
  // Only logs in and does not enter the game. The new token alone is enough to shut out the old
  // connection, whose next request gets no reply, just the notice and the end of the connection.
  await server.logIn('anna')
  await expect(client.request(CSProtos.SystemTime, {})).rejects.toThrow('closed')
  expect(client.received).toEqual(KICKED)
})
