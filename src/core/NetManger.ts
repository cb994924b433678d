/** The line to the servers: one socket at a time, which comes back after a loss, and one handler for each push. */
import type { Draft } from '../../proto/Draft.ts'
import {
  CSProtos,
  ProtoIdMap,
  type PushOf,
  type ReplyOf,
  type RequestOf,
  SCProtos,
} from '../../proto/generated/ProtoDefine.ts'
import { joinFrame } from '../../proto/joinFrame.ts'
import { splitFrame } from '../../proto/splitFrame.ts'
import { guarded } from '../engine/index.ts'
import { EventType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { Log } from './Log.ts'
import { dropSocket } from './net/dropSocket.ts'
import { Renewal } from './net/Renewal.ts'
import { misfit, type PendingRequest, Requests } from './net/Requests.ts'
import { ProtobufManager } from './ProtobufManager.ts'
import { TimerManager } from './TimerManager.ts'

declare module './EventManager.ts' {
  interface EventPayloads {
    [EventType.ConnectResult]: boolean
    [EventType.ReconnectResult]: boolean
    /** 100 × the id of the message + its code: a row of `ErrorCode`. */
    [EventType.ServerError]: number
    [EventType.NetworkReceive]: number
  }
}

type OnFail = (error: Error) => unknown

/** `Reconnecting` also in the pause between two attempts. */
enum SocketState {
  Closed = 0,
  Connecting = 1,
  Reconnecting = 2,
  Connected = 3,
}

/** Values of `WebSocket.readyState`. */
const OPEN = 1
const CLOSED = 3

/** So many requests in a row without a readable reply mean a dead line, which may never report its own end. */
const MOST_UNANSWERED = 3

/** The classes themselves come later. */
const RECEIVED = new Set<number>(Object.values(SCProtos))

class Network {
  readonly requests = new Requests(this)
  readonly renewal = new Renewal(this.requests)

  readonly TRY_CONNECT_TIMES = 6
  readonly HEART_BEAT_TIME = 5
  readonly RECONNECT_TIME = 5
  /** Seconds that an opening may take. Left alone, a browser waits for minutes. */
  readonly CONNECT_TIME = 10

  /** Set by the player controller: sends the request of one heartbeat. */
  heartbeat?: () => void
  /** Set by the message windows: what the player sees of a bad line. */
  badLine?: {
    /** The connection is lost, and is tried again. */
    lost(): void
    /** It is back, or given up. */
    over(): void
    noReply(message: string): void
  }

  private _webSocket?: WebSocket
  private _host = ''
  private _socketState = SocketState.Closed
  private _isReConnect = false
  private _tryTimes = 0
  private _autoTimeBeat = false
  private readonly _respMsgMap = new Map<number, { callback(message: unknown): void; target?: object }>()

  /** Leaves the socket open: the logout closes it a tick later. */
  init() {
    this._host = ''
    this._respMsgMap.clear()
    this.renewal.init()
    this.reset()
  }

  /** Raises `ConnectResult`, never inside the call. Without an address it takes the last one. */
  connect(url?: string) {
    if (this._webSocket && this._webSocket.readyState !== CLOSED) return Log.e('不允许重复连接!')
    if (url) this._host = url
    TimerManager.unscheduleForTarget(this)
    this._isReConnect = false
    this._socketState = SocketState.Connecting
    this.open()
  }

  /** Forgets all requests without telling their senders. `connect` may follow at once. */
  closeSocket(code?: number, reason?: string, done?: () => void) {
    const socket = this._webSocket
    this._webSocket = undefined
    this._autoTimeBeat = false
    TimerManager.unscheduleForTarget(this)
    this.reset()
    Log.log('close socket')
    if (socket && socket.readyState !== CLOSED) return dropSocket(socket, { code, reason, done })
    done?.()
  }

  isConnected() {
    return this._socketState === SocketState.Connected && this._webSocket?.readyState === OPEN
  }

  enableAutoBeatTimer(isOn: boolean) {
    this._autoTimeBeat = isOn
    TimerManager.unscheduleForTarget(this, this.beat)
    if (isOn && this._socketState === SocketState.Connected) {
      TimerManager.scheduleForver(this.beat, this, this.HEART_BEAT_TIME)
    }
  }

  /**
   * `onReply` also gets refusals. `onFail` hears that no reply came in time; if it gives true, a late one still reaches
   * `onReply`. `owner` is their `this`, and may be left out. `isAnswer` tells the reply from the same message unasked.
   */
  send<Id extends keyof ReplyOf>(
    id: Id,
    message: Draft<RequestOf[Id]>,
    onReply?: (reply: ReplyOf[Id]) => void,
    ...rest:
      | [onFail?: OnFail, none?: undefined, isAnswer?: (reply: ReplyOf[Id]) => boolean]
      | [owner: object | undefined | null, onFail?: OnFail, isAnswer?: (reply: ReplyOf[Id]) => boolean]
  ) {
    const [target, failcb] = typeof rest[0] === 'function' && !rest[1] ? [undefined, rest[0] as OnFail] : rest
    const answers = { callback: onReply, target: target ?? undefined, failcb, isAnswer: rest[2] }
    const request = { cmdId: id, data: message, ...answers } as PendingRequest
    this.requests.add(request, this.refusalOf(request))
  }

  /** The first handler of an id stays. It doesn't get the reply to a request in flight. */
  addMsgListener<Id extends keyof PushOf>(id: Id, callback: (message: PushOf[Id]) => void, owner?: object) {
    if (!RECEIVED.has(id)) Log.e(`can't find struct , cmdId is ${id}`)
    else if (this._respMsgMap.has(id)) Log.e('协议重复注册!', id)
    else this._respMsgMap.set(id, { callback, target: owner })
  }

  removeMsgListener(id: keyof PushOf) {
    this._respMsgMap.delete(id)
  }

  /** The whole frame, for a request that travels inside another. */
  getArrayBufData<Id extends keyof RequestOf>(id: Id, message: Draft<RequestOf[Id]>) {
    const body = ProtobufManager.serializeProtoBuffer(message, ProtobufManager.messageClass(id))
    return body && joinFrame(id, body)
  }

  /** An id without a class keeps its bytes; damaged ones give nothing. */
  deserializeData(id: number, body: Uint8Array): object | undefined {
    const type = ProtobufManager.messageClass(id)
    return type ? ProtobufManager.deserializeProtoBuffer(body, type) : body
  }

  /** Part of what the requests need: see `Line`. */
  write({ cmdId, data }: PendingRequest) {
    const frame = this.getArrayBufData(cmdId, data)
    if (!frame) return false
    Log.log('cs', cmdId)
    this._webSocket?.send(frame)
    return true
  }

  tellNoReply(message: string) {
    this.badLine?.noReply(message)
  }

  onAnswered(request: PendingRequest) {
    this.renewal.onAnswer(request)
  }

  onLost(request: PendingRequest, inARow: number) {
    if (this._autoTimeBeat && inARow >= MOST_UNANSWERED) this.giveUp('no replies')
    // A connection that is lost renews the state as soon as it is back, and a heartbeat changes nothing.
    else if (this.isConnected() && request.cmdId !== CSProtos.SystemTime) this.renewal.onLoss(request)
  }

  private reset() {
    this._socketState = SocketState.Closed
    this._isReConnect = false
    this._tryTimes = 0
    this.requests.forget()
  }

  private open() {
    this._webSocket = undefined
    try {
      this.listenTo(new WebSocket(this._host))
    } catch (error) {
      // The address is none, or the page may not use it.
      Log.e(error)
    }
    this.startTimer(this.connectTimer, this._webSocket ? this.CONNECT_TIME : 0)
  }

  private listenTo(socket: WebSocket) {
    // Between a logout and the closing of its socket, whatever arrives was meant for the last player.
    const isCurrent = () => this._webSocket === socket && this._socketState !== SocketState.Closed
    this._webSocket = socket
    socket.binaryType = 'arraybuffer'
    socket.onopen = () => {
      if (ProtobufManager.isLoaded) return isCurrent() && this.onConnected()
      // If it does not come, the opening takes too long, and the next one asks for it again.
      ProtobufManager.load().then(() => isCurrent() && this.onConnected(), Log.e)
    }
    socket.onmessage = ({ data }) => isCurrent() && this.onMessage(data)
    socket.onerror = error => isCurrent() && Log.e(error)
    socket.onclose = notice => isCurrent() && this.onClosed(notice)
  }

  private startTimer(callback: () => void, seconds: number) {
    TimerManager.unscheduleForTarget(this, callback)
    TimerManager.scheduleOnce(callback, this, seconds)
  }

  private connectTimer() {
    this.giveUp('not opened')
  }

  /** Treats the socket as lost without waiting for it to say so. */
  private giveUp(reason: string) {
    if (this._webSocket) dropSocket(this._webSocket)
    this.onClosed({ reason })
  }

  /** Waiting requests stay behind the first one that is sent now: the server must know the player before them. */
  private onConnected() {
    const before = this._socketState
    TimerManager.unscheduleForTarget(this, this.connectTimer)
    this._socketState = SocketState.Connected
    this._tryTimes = 0
    this._isReConnect = true
    if (before === SocketState.Reconnecting) this.endReconnection(true)
    else this.endOpening(true)
    if (this._autoTimeBeat) this.enableAutoBeatTimer(true)
  }

  private onClosed({ reason }: { reason: string }) {
    Log.log('close reason is ', reason)
    const state = this._socketState
    this._webSocket = undefined
    TimerManager.unscheduleForTarget(this)
    this.requests.interrupt()
    // The failed request's sender has closed the connection, or begun another.
    if (this._socketState !== state) return

    const triesAgain = this._isReConnect && this._tryTimes < this.TRY_CONNECT_TIMES
    this._isReConnect = triesAgain
    this._socketState = triesAgain ? SocketState.Reconnecting : SocketState.Closed
    if (triesAgain) this.planAttempt()
    else if (state === SocketState.Connecting) this.endOpening(false)
    else if (state === SocketState.Reconnecting) this.endReconnection(false)
  }

  private planAttempt() {
    this.startTimer(this.reconnect, this.RECONNECT_TIME)
    if (++this._tryTimes === 1) this.badLine?.lost()
  }

  private reconnect() {
    this._socketState = SocketState.Reconnecting
    this.open()
  }

  private endOpening(isOpen: boolean) {
    Log.log(isOpen ? '网络连接成功!' : '网络连接失败!')
    guarded(() => EventManager.sendEvent(EventType.ConnectResult, isOpen))
  }

  private endReconnection(isOpen: boolean) {
    Log.log(isOpen ? '断线重连成功!' : '断线重连失败!')
    this.badLine?.over()
    guarded(() => EventManager.sendEvent(EventType.ReconnectResult, isOpen))
  }

  private beat() {
    this.requests.inBackground(() => this.heartbeat?.())
  }

  private refusalOf({ cmdId, data }: PendingRequest) {
    if (!ProtoIdMap[cmdId]) return '发送的消息必须有返回!'
    if (!ProtobufManager.isLoaded) return disconnected(cmdId)
    const type = ProtobufManager.messageClass(cmdId)
    if (!type) return `can't find struct , cmdId is ${cmdId}`
    if (!ProtobufManager.checkProtoStruc(data, type)) return misfit(cmdId)
    if (!this.isConnected()) return disconnected(cmdId)
  }

  private onMessage(data: ArrayBuffer | string) {
    const frame = typeof data === 'string' ? undefined : splitFrame(new Uint8Array(data))
    if (!frame) return Log.e('Dropped a message that is no frame')
    const message = this.deserializeData(frame.id, frame.body)
    if (message) return this.receive(frame.id, message)
    this.requests.loseAnswer(frame.id, new Error(`解析错误，错误协议ID是 ${frame.id}`))
  }

  private receive(id: number, message: object) {
    const code = refusalCode(message)
    if (code) guarded(() => EventManager.sendEvent(EventType.ServerError, refusalKey(id, code)))
    Log.log('sc', id)
    if (!this.requests.answer(id, message)) {
      const listener = this._respMsgMap.get(id)
      guarded(() => listener?.callback.call(listener.target, message))
    }
    guarded(() => EventManager.sendEvent(EventType.NetworkReceive, id))
  }
}

/** 0 for all that is no refusal. Every reply has one of the two fields. */
export function refusalCode({ errorCode, errCode }: { errorCode?: number; errCode?: number }) {
  return errorCode || errCode || 0
}

/** The row of `ErrorCode` that explains a refusal. */
export const refusalKey = (replyId: number, code: number) => 100 * replyId + code

const disconnected = (id: number) => `websocket is disconnect!!!!, send error!! cmd:${id}`

export const NetManger = new Network()
