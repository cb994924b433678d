/** Starts the whole client, without its windows, on its way into the game of a real server. */
import { vi } from 'vitest'
import { WebSocket } from 'ws'
import { CSProtos, type RequestOf } from '../../proto/generated/ProtoDefine.ts'
import type { GameServerOptions } from '../../server/createGameServer.ts'
import type { Feature } from '../../server/game/Feature.ts'
import { answerId } from '../../server/net/requests.ts'
import { EventType, type WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { SoundManager } from '../../src/core/SoundManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { initMap } from '../../src/map/initMap.ts'
import { Module } from '../../src/module/initModule.ts'
import { loadingCtrl } from '../../src/module/loading/loadingCtrl.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { type Act, commandFor } from '../../tools/client/staging.ts'
import { startServer } from '../protocol/startServer.ts'
import { connectTo } from './connectTo.ts'
import { freshClient } from './freshClient.ts'

/**
 * Decides what becomes of each request. The server refuses a damaged one, and carries out one whose reply is lost, alone or
 * with the connection, or held up with all that follows it.
 */
export type Line = (id: number) => 'pass' | 'lose' | 'cut' | 'damage' | 'loseReply' | 'cutReply' | 'holdReply'

/** In seconds: longer than the client waits. */
const HOLD_UP = 7

interface Options {
  line?: Line
  token?: string
  features?: Feature[]
  purchases?: GameServerOptions['purchases']
}

export async function accessGame({ line = () => 'pass', token, features, purchases }: Options = {}) {
  const server = await startServer({ features, purchases })
  const { roleId, roleToken, url } = await server.logIn('xiaoman')
  const { opened, events } = freshClient({}, [initMap, Module])
  vi.spyOn(SoundManager, 'play').mockImplementation(() => {})
  const cover = { isValid: true, destroy: vi.fn() }
  vi.spyOn(loadingCtrl, 'createLoadMapBg').mockReturnValue(cover as never)
  let isLost = false
  let heldUp: (() => void)[] | undefined
  class FatefulSocket extends WebSocket {
    private lostReply?: number
    private heldReply?: number

    override emit(event: string, ...details: unknown[]) {
      const id = event === 'message' ? idOf(new Uint8Array(details[0] as ArrayBuffer)) : 0
      if (id && id === this.heldReply) {
        this.heldReply = undefined
        const held: (() => void)[] = []
        heldUp = held
        const letGo = () => {
          // The next one may have begun.
          if (heldUp === held) heldUp = undefined
          for (const arrive of held) arrive()
        }
        TimerManager.scheduleOnce(letGo, this, HOLD_UP)
      }
      if (id && heldUp) return heldUp.push(() => super.emit(event, ...details)) > 0
      if (!id || id !== this.lostReply) return super.emit(event, ...details)
      isLost = true
      return true
    }

    override send(frame: Uint8Array) {
      const fate = line(idOf(frame))
      isLost = fate === 'lose'
      const reply = answerId(idOf(frame) as keyof RequestOf)
      this.lostReply = fate === 'loseReply' ? reply : undefined
      if (fate === 'holdReply') this.heldReply = reply
      if (['pass', 'loseReply', 'cutReply', 'holdReply'].includes(fate)) super.send(frame)
      if (fate === 'damage') super.send(Uint8Array.of(frame[0], frame[1], 0xff))
      if (fate === 'cutReply') this.removeAllListeners('message').once('message', () => this.terminate())
      if (fate === 'cut') this.terminate()
    }
  }

  Object.assign(loginData, { roleId, roleToken })
  await connectTo(url, FatefulSocket)
  EventManager.sendEvent(EventType.AccessGame, { roleID: roleId, token: token ?? roleToken })
  const windows = (type: WinType) => opened.filter(([each]) => each === type)
  /** Time only passes while nothing is on its way, so a slow machine causes no time-out. */
  const until = (isDone: () => unknown) =>
    vi.waitUntil(
      () => {
        const isReconnecting = !NetManger.isConnected() && !Reflect.get(NetManger, '_webSocket')
        TimerManager.doUpdate(isLost || heldUp || isReconnecting ? 1 : 0)
        return isDone()
      },
      { interval: 2, timeout: 4000 },
    )
  return { server, cover, events, windows, until }
}

const idOf = (frame: Uint8Array) => frame[0] * 256 + frame[1]

/** The first requests with this id meet this fate. */
export function first(times: number, id: number, fate: ReturnType<Line>): Line {
  let left = times
  return sent => (sent === id && left-- > 0 ? fate : 'pass')
}

/** Changes the role inside the server, behind all earlier requests. The server has the feature `staging`. */
export async function arrange(act: Act) {
  NetManger.send(CSProtos.GmCommand, { text: commandFor(act) })
  await roundTrip()
}

/** When it is over, all earlier requests are answered and the client has the server's time. */
export const roundTrip = () => new Promise<void>(done => mainCtrl.requestSystemTime(done))
