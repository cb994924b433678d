/** Requests against a real HTTP server. */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { type HttpCallback, HttpUtil } from './HttpUtil.ts'

/** Says back what it got; a path that is a number is the status, and /never is not answered. */
const server = createServer(async (request, response) => {
  const { url = '', headers } = request
  if (url === '/never') return
  response.statusCode = Number(url.slice(1)) || 200
  response.end([url, headers['content-type'], headers['content-length'], await text(request)].join(' ').trim())
})
const at = (path: string) => `http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`

beforeAll(() => new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve)))
afterAll(() => {
  server.closeAllConnections()
  server.close()
})

test.each<[string, (callback: HttpCallback) => void, unknown[]]>([
  ['a query', done => HttpUtil.httpGet(at('/'), done, { b: 18, a: '村 &' }), [true, '/?b=18&a=%E6%9D%91%20%26']],
  ['an empty query', done => HttpUtil.httpGet(at('/'), done, {}), [true, '/']],
  ['a form', done => HttpUtil.httpPost(at('/'), done, 'a=村'), [true, '/ application/x-www-form-urlencoded 5 a=村']],
  ['no content', done => HttpUtil.httpGet(at('/204'), done), [true, '']],
  ['not found', done => HttpUtil.httpGet(at('/404'), done), [false]],
  ['no answer in time', done => HttpUtil.httpGet(at('/never'), done), [false]],
  ['a malformed address', done => HttpUtil.httpGet('http://[', done), [false]],
])('%s', async (_, request, answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const timeout = AbortSignal.timeout.bind(AbortSignal)
  const hurried = vi.spyOn(AbortSignal, 'timeout').mockImplementation(milliseconds => timeout(milliseconds / 5))
  const callback = vi.fn()
  request(callback)
  hurried.mockRestore()
  expect(callback).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(callback.mock.calls).toEqual([answer]), 3000)
})
