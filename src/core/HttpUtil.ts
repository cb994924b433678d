/** Plain HTTP requests beside the game connection. Each calls back exactly once, and never before it has returned. */
import { Log } from './Log.ts'

/** A status outside 2xx, a network error and the time-out are all just `false`. */
export type HttpCallback = (ok: boolean, text?: string) => void
type Params = Readonly<Record<string, string | number | boolean | undefined>>

const TIMEOUT_MS = 5000

export const HttpUtil = {
  /** There is nothing to reset: every request stands alone. */
  init() {},

  httpGet(url: string, callback: HttpCallback, params?: Params) {
    send(() => new Request(HttpUtil.makeUrlData(url, params)), callback)
  },

  /** `body` is a form that the caller has encoded. The browser adds its length in bytes. */
  httpPost(url: string, callback: HttpCallback, body: string) {
    send(() => {
      if (typeof body !== 'string') throw new TypeError('A POST needs a body')
      return new Request(url, {
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        body,
      })
    }, callback)
  },

  /** For an address without a query. Values are encoded, names are not. */
  makeUrlData(url: string, params?: Params) {
    const pairs = Object.entries(params ?? {}).map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    return pairs.length > 0 ? `${url}?${pairs.join('&')}` : url
  },
}

function send(makeRequest: () => Request, callback: HttpCallback) {
  answerTo(makeRequest)
    .then(text => (text === undefined ? callback(false) : callback(true, text)))
    .catch(Log.e)
}

async function answerTo(makeRequest: () => Request) {
  try {
    return await fetch(makeRequest(), { cache: 'no-store', signal: AbortSignal.timeout(TIMEOUT_MS) })
      .then(response => (response.ok ? response.text() : undefined))
      .catch(() => undefined)
  } catch (error) {
    Log.e('An HTTP request could not be made: ', error)
    return undefined
  }
}
