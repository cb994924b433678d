/** What is asked on the line: one request in flight, the others waiting for their turn, and claims whose answer is late. */
import { ProtoIdMap, type ReplyOf } from '../../../proto/generated/ProtoDefine.ts'
import { guarded } from '../../engine/index.ts'
import { CommonText } from '../CommonText.ts'
import { Log } from '../Log.ts'
import { TimerManager } from '../TimerManager.ts'

export interface PendingRequest {
  readonly cmdId: keyof ReplyOf
  /** Encoded only when it goes out. */
  readonly data: object
  readonly target?: object
  callback?(reply: unknown): void
  /** Without it, any message with the reply's id is the answer. */
  isAnswer?(message: unknown): boolean
  /** Gives true if an answer that is late shall still reach `callback`. Otherwise that is a push like any other. */
  failcb?(error: Error): unknown
  /** It waits until nobody else does, and so does what its sender asks next. Its silence is no news for the player. */
  isBackground?: boolean
  /** Its time was up before the answer came. */
  isLate?: boolean
}

interface Loss {
  tellPlayer?(): void
  /** The answer has come, but nobody can read it. */
  isAnswered?: boolean
}

/** What requests need of the line. */
interface Line {
  isConnected(): boolean
  /** Whether the message could be encoded. */
  write(request: PendingRequest): boolean
  /** The time is up, and the player should know. */
  tellNoReply(message: string): void
  onAnswered(request: PendingRequest): void
  /** This request has got no readable answer, and neither have the `inARow - 1` before it. */
  onLost(request: PendingRequest, inARow: number): void
}

export class Requests {
  readonly RECEIVE_MESSAGE_TIME = 5

  private _cacheMsg?: PendingRequest
  private _cacheMsgQueue: PendingRequest[] = []
  private background: PendingRequest[] = []
  private isBackground = false
  /** They have got no answer in time, and still want it. */
  private overdue: PendingRequest[] = []
  private lostInARow = 0
  /** Who waits for all that is asked in the background, and the last request of it. */
  private audience?: { last: PendingRequest; callback(): void }
  /** The lists of those who are noting what is sent. */
  private notes: PendingRequest[][] = []

  constructor(private readonly line: Line) {}

  /** Their senders are not told. */
  forget() {
    this._cacheMsgQueue = []
    this.leaveLine()
  }

  add(request: PendingRequest, refusal?: string) {
    for (const note of this.notes) note.push(request)
    request.isBackground = this.isBackground
    if (refusal) this.fail(request, new Error(refusal))
    else if (this._cacheMsg) (this.isBackground ? this.background : this._cacheMsgQueue).push(request)
    else this.write(request)
  }

  /** Marks what `action` sends. */
  inBackground(action: () => void) {
    const before = this.isBackground
    this.isBackground = true
    try {
      action()
    } finally {
      this.isBackground = before
    }
  }

  /** What an answer leads to is as urgent as the request was. */
  private asSent({ isBackground }: PendingRequest, action: () => void) {
    if (isBackground) this.inBackground(action)
    else action()
  }

  /** The requests that `action` sends while it runs. */
  sentBy(action: () => void): readonly PendingRequest[] {
    const sent: PendingRequest[] = []
    this.notes.push(sent)
    try {
      action()
    } finally {
      this.notes.splice(this.notes.indexOf(sent), 1)
    }
    return sent
  }

  /** Whether its answer may still come: it waits for its turn, is on its way, or late. */
  isWaiting(request: PendingRequest) {
    const { _cacheMsg, _cacheMsgQueue, background, overdue } = this
    return request === _cacheMsg || [_cacheMsgQueue, background, overdue].some(list => list.includes(request))
  }

  /** Nothing has been asked that is still unanswered. */
  get isIdle() {
    return !this._cacheMsg && this._cacheMsgQueue.length === 0 && this.background.length === 0
  }

  /**
   * Calls back once all that waits in the background has been answered, however late, or never will be, with whatever it
   * leads to. If the connection is lost before, it does not.
   */
  whenAnswered(callback: () => void) {
    const last = this.background.at(-1)
    this.audience = last && { last, callback }
    if (!last) callback()
  }

  /** Hands the message to the request that it answers, and gives that one; none if it is a push. */
  answer(id: number, message: object) {
    const request = this.take(id, message)
    if (!request) return
    const tell = () => request.callback?.call(request.target, message)
    this.lostInARow = 0
    this.line.onAnswered(request)
    if (request === this._cacheMsg) this.finish(request, tell)
    else this.conclude(request, tell)
    return request
  }

  /** A message came that nobody can read: an answer, or else a push. Then the one in flight is still to be answered. */
  loseAnswer(id: number, error: Error) {
    const request = this.take(id)
    const current = this._cacheMsg
    if (current && (!request || request === current)) return this.lose(current, error, { isAnswered: !!request })
    Log.e(error)
    if (request) this.settle(request)
  }

  /** The request that a message of this kind answers. Without the message, only its kind tells. */
  private take(id: number, message?: object) {
    const asked = this._cacheMsg ? [...this.overdue, this._cacheMsg] : this.overdue
    const fits = ({ isAnswer }: PendingRequest) => !isAnswer || (message && isAnswer(message))
    const place = asked.findIndex(request => ProtoIdMap[request.cmdId] === id && fits(request))
    if (place < 0) return
    // The server answers in the order of sending: to what was asked before, no answer will come.
    this.overdue = this.overdue.slice(place + 1)
    for (const missed of asked.slice(0, place)) this.settle(missed)
    return asked[place]
  }

  /** The connection has gone. The waiting requests stay for the next one. */
  interrupt() {
    const request = this._cacheMsg
    this.leaveLine()
    if (request) this.fail(request, new Error('network close'))
  }

  /** Nothing is answered on another connection, and what was asked in the background is asked there anew. */
  private leaveLine() {
    TimerManager.unscheduleForTarget(this)
    this._cacheMsg = undefined
    this.background = []
    this.overdue = []
    this.audience = undefined
    this.lostInARow = 0
  }

  private write(request: PendingRequest) {
    this._cacheMsg = request
    // Its sender has changed the message while it waited.
    if (!this.line.write(request)) {
      return this.finish(request, () => this.fail(request, new Error(misfit(request.cmdId))))
    }
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(this.receiveMsgTimer, this, this.RECEIVE_MESSAGE_TIME)
  }

  private sendCacheMsg() {
    // A socket that is closing would swallow the request: it waits for the next one.
    const next = this.line.isConnected() ? (this._cacheMsgQueue.shift() ?? this.background.shift()) : undefined
    if (next) this.write(next)
  }

  private receiveMsgTimer() {
    const request = this._cacheMsg
    if (!request) return
    const message = CommonText.Tips.noReply.format(request.cmdId)
    const tellPlayer = () => request.isBackground || this.line.tellNoReply(message)
    this.lose(request, new Error(message), { tellPlayer })
  }

  private lose(request: PendingRequest, error: Error, { tellPlayer, isAnswered }: Loss) {
    const inARow = ++this.lostInARow
    let isOverdue = false
    guarded(() =>
      this.asSent(request, () => {
        isOverdue = this.fail(request, error) && !isAnswered
        tellPlayer?.()
      }),
    )
    if (!this.release(request)) return
    request.isLate = true
    if (isOverdue) this.overdue.push(request)
    this.line.onLost(request, inARow)
    if (!isOverdue) this.settle(request)
    this.sendCacheMsg()
  }

  /** The request is still in flight while its sender is told, so what that sends joins the end of the queue. */
  private finish(request: PendingRequest, tell: () => void) {
    this.conclude(request, tell)
    if (this.release(request)) this.sendCacheMsg()
  }

  private conclude(request: PendingRequest, tell: () => void) {
    guarded(() => this.asSent(request, tell))
    this.settle(request)
  }

  /** Nothing more will come of this one. */
  private settle(request: PendingRequest) {
    const { audience } = this
    if (request === audience?.last) guarded(() => this.whenAnswered(audience.callback))
  }

  /** Gives false if it was no longer in flight: its sender has closed the connection or logged out. */
  private release(request: PendingRequest) {
    if (this._cacheMsg !== request) return false
    TimerManager.unscheduleForTarget(this)
    this._cacheMsg = undefined
    return true
  }

  /** Whether its sender still wants an answer. */
  private fail({ failcb, target }: PendingRequest, error: Error) {
    let isOpen = false
    guarded(() => {
      isOpen = failcb?.call(target, error) === true
    })
    Log.e(error)
    return isOpen
  }
}

export const misfit = (id: number) => `send data struct is error ! cmdId is ${id}`
