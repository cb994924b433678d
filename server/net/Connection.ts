/** One client's socket: hands its requests to a service one after the other, and keeps out what is no request. */
import type { WebSocket } from 'ws'
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { splitFrame } from '../../proto/splitFrame.ts'
import type { Peer } from './Gateway.ts'
import type { Service } from './requests.ts'
import { decodeRequest, isRequestId, refusalFrames } from './requests.ts'

/** The game has one request in flight; a client that is this far ahead is flooding. */
const MOST_WAITING = 100
/** Frames without the id of a request can't be answered: so many are dropped, then the client is. */
const MOST_STRAYS = 20
/** Bytes that may pile up for a client that doesn't read. */
const MOST_UNSENT = 4 * 1024 * 1024
const CLOSE_CODE = { normal: 1000, misbehaved: 1008 }

export class Connection {
  /** The socket has closed and no request is running any more. */
  readonly ended: Promise<void>
  private answered = Promise.resolve()
  private waiting = 0
  private strays = 0

  constructor(
    private readonly socket: WebSocket,
    readonly peer: Peer,
    private readonly service: Service,
  ) {
    socket.on('message', (data, isBinary) => this.receive(data as Buffer, isBinary))
    socket.on('ping', () => this.dropIfClogged())
    // The library closes the socket itself after a broken or huge frame; an unheard error would end the process.
    socket.on('error', () => {})
    this.ended = new Promise(resolve => socket.once('close', () => resolve(this.answered)))
  }

  get isOpen(): boolean {
    return this.socket.readyState === this.socket.OPEN
  }

  send(frame: Uint8Array) {
    if (!this.isOpen) return
    this.socket.send(frame)
    this.dropIfClogged()
  }

  /** What was sent still arrives; requests that are waiting are not run. */
  close() {
    this.socket.close(CLOSE_CODE.normal)
  }

  drop() {
    this.socket.terminate()
  }

  private receive(data: Buffer, isBinary: boolean) {
    if (!this.isOpen) return
    const frame = isBinary ? splitFrame(data) : undefined
    if (frame && isRequestId(frame.id)) this.enqueue(frame.id, frame.body)
    else if (++this.strays > MOST_STRAYS) this.socket.close(CLOSE_CODE.misbehaved, 'Not requests')
  }

  private enqueue(id: keyof RequestOf, body: Uint8Array) {
    if (++this.waiting > MOST_WAITING) this.socket.close(CLOSE_CODE.misbehaved, 'Too many requests')
    else this.answered = this.answered.then(() => this.answer(id, body))
  }

  private async answer(id: keyof RequestOf, body: Uint8Array) {
    try {
      if (this.isOpen) await this.service.answer(this, decodeRequest(id, body))
    } catch (error) {
      for (const frame of refusalFrames(id, error)) this.send(frame)
    }
    this.waiting--
  }

  private dropIfClogged() {
    if (this.socket.bufferedAmount > MOST_UNSENT) this.drop()
  }
}
