/** The notice, usage reports and complaints. */
import { readdirSync, readFileSync, statSync, truncateSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { TestClient } from '../../tools/client/TestClient.ts'
import { startServer } from './startServer.ts'

async function start() {
  const server = await startServer()
  const file = (name: string) => join(server.dataFolder, name)
  // The body decides the method: leaving it out makes a GET, while an empty string still makes a
  // POST. The rows for 400 and 405 below differ in just this.
  const ask = (path: string, body?: string) =>
    fetch(`http://127.0.0.1:${server.port}${path}`, { method: body === undefined ? 'GET' : 'POST', body })
  return { server, file, ask }
}

test('the notice is a greeting until the data folder has one', async () => {
  const { file, ask } = await start()
  expect(await (await ask('/getNotice')).text()).toContain('欢迎')
  // The file is written while the server runs, so it must take effect without a restart, and its
  // Windows line ends must arrive as plain ones.
  writeFileSync(file('notice.txt'), '今晚赶集\r\n别迟到')
  expect(await (await ask('/getNotice')).text()).toBe('今晚赶集\n别迟到')
})

test('reports and complaints are kept, a line each', async () => {
  const { server, file, ask } = await start()
  const { time } = server.clock
  // The name ends in an encoded line break. It has to be escaped in the file, or one report would
  // take up two lines.
  await ask('/testAddUserLog?logType=11&time=3&roleName=%E6%9D%91%0A')
  // A complaint is plain text: its percent and plus signs must not be decoded as a form would be.
  await ask('/api/fcm/feedback', '鹅太凶\n100%+a=b')
  const read = (name: string) => readFileSync(file(name), 'utf8').trimEnd().split('\n')
  expect([...read('reports.jsonl'), ...read('complaints.jsonl')].map(line => JSON.parse(line))).toEqual([
    { time, report: { logType: '11', time: '3', roleName: '村\n' } },
    { time, text: '鹅太凶\n100%+a=b' },
  ])
})

test('a full file is put aside', async () => {
  const { file, ask } = await start()
  await ask('/testAddUserLog?logType=1')
  // Stretches the file to 16,777,216 bytes without writing that much. The next report then starts
  // a new file, and the old one keeps exactly this size.
  truncateSync(file('reports.jsonl'), 2 ** 24)
  await ask('/testAddUserLog?logType=1')
  expect(statSync(file('reports.jsonl')).size).toBeLessThan(100)
  expect(statSync(file('reports.jsonl.old')).size).toBe(2 ** 24)
})

// The complaint for 413 has 3000 characters of three bytes each, which makes 9000 bytes.
test.each([
  [414, `/testAddUserLog?a=${'x'.repeat(3000)}`, undefined],
  [413, '/api/fcm/feedback', '鹅'.repeat(3000)],
  [400, '/api/fcm/feedback', ''],
  [405, '/api/fcm/feedback', undefined],
  [404, '/getNotice/more', undefined],
])('nothing is kept of a request that gets %i', async (status, path, body) => {
  const { server, ask } = await start()
  expect((await ask(path, body)).status).toBe(status)
  expect(readdirSync(server.dataFolder).filter(name => name.endsWith('.jsonl'))).toEqual([])
})

test('other sockets are left to the site', async () => {
  const { server } = await start()
  // The connection is dropped without an answer, which Node reports to the client as a socket hang
  // up.
  await expect(TestClient.connect(`ws://127.0.0.1:${server.port}/?token=reload`)).rejects.toThrow('hang up')
})
