/** What the client asks outside its socket: the notice, usage reports and complaints. */
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { NOTICE } from '../../tables/data/post.ts'
import type { Clock } from '../Clock.ts'
import { Journal } from './Journal.ts'

/**
 * A request whose path is in `routes` runs from `handle` through `respond` to that route's method,
 * whose status and text become the response. The notice comes from the data folder; reports and
 * complaints are checked for size and emptiness, then pass through `keep` into a journal each.
 */
const MOST_BYTES = { report: 2048, complaint: 8192 }
const HEADERS = {
  'Content-Type': 'text/plain; charset=utf-8',
  'Cache-Control': 'no-store',
  // In an app the page doesn't come from the server.
  'Access-Control-Allow-Origin': '*',
}

const WRONG_METHOD: Answer = { status: 405 }

interface Answer {
  status: number
  text?: string
}

interface Route {
  method: string
  answer(request: IncomingMessage, query: string): Promise<Answer>
}

export class HttpService {
  private readonly reports: Journal
  private readonly complaints: Journal
  /**
   * Filled before the constructor's body creates the journals, so the arrow functions matter: they
   * look up `this.reports` and `this.complaints` only when a request comes.
   */
  private readonly routes = new Map<string, Route>([
    ['/getNotice', { method: 'GET', answer: () => this.notice() }],
    ['/testAddUserLog', { method: 'GET', answer: (_, query) => this.report(query) }],
    ['/api/fcm/feedback', { method: 'POST', answer: request => this.complaint(request) }],
  ])

  constructor(
    private readonly dataFolder: string,
    private readonly clock: Clock,
  ) {
    this.reports = new Journal(join(dataFolder, 'reports.jsonl'))
    this.complaints = new Journal(join(dataFolder, 'complaints.jsonl'))
  }

  /**
   * True means that the response is taken over, also for a wrong method, and is written later; on
   * false it is untouched and left to the caller. Joining the rest again keeps further question
   * marks: `/x?a=1?b` has the query `a=1?b`.
   */
  handle(request: IncomingMessage, response: ServerResponse): boolean {
    const [path, ...query] = (request.url ?? '').split('?')
    const route = this.routes.get(path)
    if (route) void respond(route, { request, response, query: query.join('?') })
    return route !== undefined
  }

  /**
   * Waits for the entries queued so far; it doesn't keep new requests out.
   */
  async close() {
    await Promise.all([this.reports.settled(), this.complaints.settled()])
  }

  private async notice(): Promise<Answer> {
    // Read anew for each request, so an edited notice shows without a restart. Only a missing file
    // falls back to `NOTICE`; other errors end as 500.
    const text = await readFile(join(this.dataFolder, 'notice.txt'), 'utf8').catch(error => {
      if (error.code === 'ENOENT') return NOTICE
      throw error
    })
    return { status: 200, text: text.replaceAll('\r\n', '\n') }
  }

  private async report(query: string): Promise<Answer> {
    if (query.length > MOST_BYTES.report) return { status: 414 }
    if (query === '') return { status: 400 }
    // Of a repeated key the last value stays: `a=1&a=2` is kept as `{ a: '2' }`.
    return this.keep(this.reports, { report: Object.fromEntries(new URLSearchParams(query)) })
  }

  /** The body is bare text, though the client calls it a form. */
  private async complaint(request: IncomingMessage): Promise<Answer> {
    const text = await readBody(request, MOST_BYTES.complaint)
    if (text === undefined) return { status: 413 }
    if (text === '') return { status: 400 }
    return this.keep(this.complaints, { text })
  }

  /**
   * `entry` is spread last and would replace `time`, so callers put what the client sent under a
   * key of their own. 200 is sent only after the line is written, 429 when the journal's queue is
   * full.
   */
  private async keep(journal: Journal, entry: object): Promise<Answer> {
    return { status: (await journal.add({ time: this.clock.now(), ...entry })) ? 200 : 429 }
  }
}

async function respond(route: Route, call: { request: IncomingMessage; response: ServerResponse; query: string }) {
  const { request, response, query } = call
  const { status, text } =
    request.method === route.method ? await route.answer(request, query).catch(failed) : WRONG_METHOD
  // Closing stops the rest of a body that was refused.
  response.writeHead(status, status === 200 ? HEADERS : { ...HEADERS, Connection: 'close' }).end(text)
}

function failed(error: unknown): Answer {
  console.error('An HTTP request failed:', error)
  return { status: 500 }
}

/** Reads the text of a request, and gives nothing for one that is too long or breaks off. */
function readBody(request: IncomingMessage, mostBytes: number): Promise<string | undefined> {
  return new Promise(resolve => {
    const chunks: Buffer[] = []
    let bytes = 0
    request.on('data', (chunk: Buffer) => {
      bytes += chunk.length
      if (bytes > mostBytes) resolve(undefined)
      else chunks.push(chunk)
    })
    // Joined before decoding, since a character of several bytes may be split between two chunks.
    // After a body that was too long this `resolve` has no effect.
    request.on('end', () => resolve(Buffer.concat(chunks).toString()))
    request.on('error', () => resolve(undefined))
  })
}
