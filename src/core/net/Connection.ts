/** The lower half of `NetManger`: one socket at a time, its heartbeat, and getting it back after a loss. */
import { guarded } from '../../engine/index.ts'
import { EventType, WinType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { Log } from '../Log.ts'
import { ProtobufManager } from '../ProtobufManager.ts'
import { TimerManager } from '../TimerManager.ts'
import { UIManager } from '../UIManager.ts'
import { dropSocket } from './dropSocket.ts'
import { SocketState } from './SocketState.ts'

declare module '../EventManager.ts' {
  interface EventPayloads {
    [EventType.ConnectResult]: boolean
    [EventType.ReconnectResult]: boolean
  }
}

/** Values of `WebSocket.readyState`. */
const OPEN = 1
const CLOSED = 3

export abstract class Connection {
  readonly TRY_CONNECT_TIMES = 6
  readonly HEART_BEAT_TIME = 5
  readonly RECONNECT_TIME = 5
  /** Seconds that an opening may take. Left alone, a browser waits for minutes. */
  readonly CONNECT_TIME = 10

  /** Set by the player controller: sends the request of one heartbeat. */
  heartbeat?: () => void

  protected _autoTimeBeat = false
  protected _webSocket?: WebSocket
  private _host = ''
  private _socketState = SocketState.Closed
  private _isReConnect = false
  private _tryTimes = 0

  /** Leaves the socket open: the logout closes it a tick later. */
  init() {
    this._host = ''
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

  protected abstract onMessage(data: unknown): void
  protected abstract failInFlight(error: Error): void
  abstract forgetRequests(): void

  /** Treats the socket as lost without waiting for it to say so. */
  protected giveUp(reason: string) {
    if (this._webSocket) dropSocket(this._webSocket)
    this.onClosed({ reason })
  }

  protected startTimer(callback: () => void, seconds: number) {
    TimerManager.unscheduleForTarget(this, callback)
    TimerManager.scheduleOnce(callback, this, seconds)
  }

  private reset() {
    this._socketState = SocketState.Closed
    this._isReConnect = false
    this._tryTimes = 0
    this.forgetRequests()
  }

  private open() {
    this._webSocket = undefined
    try {
      this.listenTo(new WebSocket(this._host))
    } catch (error) {
      // The address is none, or the page may not use it.
      this.onError(error)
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
    socket.onerror = error => isCurrent() && this.onError(error)
    socket.onclose = notice => isCurrent() && this.onClosed(notice)
  }

  private connectTimer() {
    this.giveUp('not opened')
  }

  /** Waiting requests stay behind the first one that is sent now: the server must know the player before them. */
  protected onConnected() {
    const before = this._socketState
    TimerManager.unscheduleForTarget(this, this.connectTimer)
    this._socketState = SocketState.Connected
    this._tryTimes = 0
    this._isReConnect = true
    if (before === SocketState.Reconnecting) this.endReconnection(true)
    else this.endOpening(true)
    if (this._autoTimeBeat) this.enableAutoBeatTimer(true)
  }

  private onError(error: unknown) {
    Log.e(error)
  }

  private onClosed({ reason }: { reason: string }) {
    Log.log('close reason is ', reason)
    const state = this._socketState
    this._webSocket = undefined
    TimerManager.unscheduleForTarget(this)
    this.failInFlight(new Error('network close'))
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
    if (++this._tryTimes === 1) UIManager.openWin(WinType.ReconnectMask)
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
    UIManager.closeWinAlone(WinType.ReconnectMask)
    guarded(() => EventManager.sendEvent(EventType.ReconnectResult, isOpen))
  }

  private beat() {
    this.heartbeat?.()
  }
}
