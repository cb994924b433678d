/** A typed client on a real socket. It keeps all that arrives, in order. */
import { once } from 'node:events'
import { WebSocket } from 'ws'
import type { Draft } from '../../proto/Draft.ts'
import { decodeBody } from '../../proto/decodeBody.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { MessageOf, PushOf, RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { splitFrame } from '../../proto/splitFrame.ts'
import { type AnswerOf, answerId } from '../../server/net/requests.ts'

interface Pending {
  replyId: number
  resolve(reply: never): void
  reject(error: Error): void
}

export class TestClient {
  /** Pushes and replies; empty it to look only at what comes next. */
  readonly received: { id: number; message: object }[] = []
  /** Resolves with the close code. */
  readonly closed: Promise<number>
  private readonly pending: Pending[] = []

  static async connect(url: string, headers?: Record<string, string>): Promise<TestClient> {
    const client = new TestClient(new WebSocket(url, { headers }))
    await once(client.socket, 'open')
    return client
  }

  private constructor(readonly socket: WebSocket) {
    socket.on('message', data => this.receive(data as Buffer))
    socket.on('error', () => {})
    this.closed = new Promise(resolve => socket.on('close', resolve))
    socket.on('close', () => {
      for (const { reject } of this.pending.splice(0)) reject(new Error('The connection closed before the reply'))
    })
  }

  /** Sends at once, even while earlier requests wait. A refusal is a reply like any other. */
  request<Id extends keyof RequestOf>(id: Id, message: Draft<MessageOf[Id]>): Promise<AnswerOf<Id>> {
    return this.requestRaw(id, encodeFrame(id, message).subarray(2))
  }

  requestRaw<Id extends keyof RequestOf>(id: Id, body: Iterable<number>): Promise<AnswerOf<Id>> {
    return new Promise((resolve, reject) => {
      if (this.socket.readyState !== WebSocket.OPEN) throw new Error('The connection is closed')
      this.pending.push({ replyId: answerId(id), resolve, reject })
      this.socket.send(Uint8Array.of(id >> 8, id & 0xff, ...body))
    })
  }

  messages<Id extends keyof PushOf>(id: Id): PushOf[Id][] {
    return this.received.filter(each => each.id === id).map(each => each.message as PushOf[Id])
  }

  async close() {
    this.socket.close()
    await this.closed
  }

  private receive(data: Buffer) {
    const { id, body } = splitFrame(data)!
    const message = decodeBody(id as keyof PushOf, body)
    this.received.push({ id, message })
    if (this.pending[0]?.replyId === id) this.pending.shift()!.resolve(message as never)
  }
}
