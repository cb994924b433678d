/** `npm start` as a newcomer runs it: one address, and behind it the compiled client, its assets and the server. */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync, statSync } from 'node:fs'
import { get } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { inProject } from '../tools/common/files.ts'
import { openPage } from './browser/openPage.ts'

const folder = mkdtempSync(join(tmpdir(), 'village-'))
let address: URL

function start(port: string, players = join(folder, 'players')) {
  const options = ['--port', port, '--data', players]
  const env = { ...process.env, NODE_ENV: undefined }
  const child = spawn(process.execPath, ['--import', 'tsx', 'tools/start.ts', ...options], { cwd: inProject(), env })
  const run = { child, output: '', ended: once(child, 'close') }
  for (const stream of [child.stdout, child.stderr]) stream.on('data', text => (run.output += text))
  return run
}

const site = start('0')

beforeAll(async () => {
  while (!site.output.includes('Open') && site.child.exitCode === null) await new Promise(done => setTimeout(done, 100))
  address = new URL(/http:\S+/.exec(site.output)?.[0] ?? site.output)
})

afterAll(async () => {
  site.child.kill()
  await site.ended
  rmSync(folder, { recursive: true })
})

test('the printed address shows the login window, and the server answers on the same port', async () => {
  expect(address.hostname).toBe('127.0.0.1')
  const page = await openPage(address.href, { live: true })
  await page.waitForSelector('body[data-ready=all]', { state: 'attached' })
  // A canvas of one colour would be a picture of a few kilobytes.
  expect((await page.screenshot()).length).toBeGreaterThan(100_000)

  const greeting = await page.evaluate(async () => {
    const socket = new WebSocket(`ws://${location.host}/test_websocket`)
    await new Promise((resolve, reject) => Object.assign(socket, { onopen: resolve, onerror: reject }))
    return (await fetch('/getNotice')).text()
  })
  expect(greeting).not.toBe('')
  // Other users of the machine can't read what players write.
  expect(statSync(join(folder, 'players')).mode & 0o777).toBe(0o700)
})

test.each(['/assets/../../package.json', '/assets/..%2f..%2fpackage.json', '/assets/.notes/a.json', '/package.json'])(
  'nothing is served outside the client: %s',
  async path => {
    const [response] = await once(get({ host: address.hostname, port: address.port, path }), 'response')
    expect(response.resume().statusCode).toBe(404)
  },
)

test('a second start on the same port says how to choose another', async () => {
  const second = start(address.port)
  expect((await second.ended)[0]).toBe(1)
  expect(second.output).toContain(`Port ${address.port} is taken`)
})

test("a start says when it can't keep players in the folder", async () => {
  const other = start('0', inProject('package.json'))
  expect((await other.ended)[0]).toBe(1)
  expect(other.output).toContain("package.json can't be written")
})
