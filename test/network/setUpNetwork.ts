/** For tests: a fresh `NetManger` on fake sockets, with a trace of all that it tells others. */
import { onTestFinished, vi } from 'vitest'
import type { ReplyOf } from '../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { Log } from '../../src/core/Log.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { ProtobufManager } from '../../src/core/ProtobufManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { FakeSocket } from './FakeSocket.ts'

await ProtobufManager.load()

const TRACED = ['ConnectResult', 'ReconnectResult', 'ServerError'] as const

export function setUpNetwork() {
  const trace: string[] = []
  const note = (line: string) => void trace.push(line)
  vi.stubGlobal('WebSocket', FakeSocket)
  NetManger.badLine = {
    lost: () => note('mask'),
    over: () => note('no mask'),
    noReply: msg => note(`AddTipsMsg ${JSON.stringify({ msg })}`),
  }
  const logs = [vi.spyOn(Log, 'log'), vi.spyOn(console, 'error')]
  onTestFinished(() => {
    NetManger.closeSocket()
    NetManger.heartbeat = NetManger.renewal.start = NetManger.badLine = undefined
    FakeSocket.all.length = 0
    vi.restoreAllMocks()
  })
  for (const service of [TimerManager, EventManager, NetManger]) service.init()
  for (const name of TRACED) {
    EventManager.regEvent(EventType[name], value => note(`${name} ${JSON.stringify(value)}`), trace)
  }

  return {
    note,
    /** What has happened since the last call. */
    told: () => trace.splice(0),
    logged: () => logs.flatMap(log => log.mock.calls.flat().map(value => `${value} ${JSON.stringify(value)}`)).join(),
    ask: (id: keyof ReplyOf) =>
      NetManger.send(
        id,
        {},
        () => note(`reply ${id}`),
        error => note(`${id} failed: ${error.message}`),
      ),
    open() {
      NetManger.connect('ws://game')
      FakeSocket.last.accept()
      trace.length = 0
      return FakeSocket.last
    },
    pass(seconds: number) {
      for (let frame = 0; frame < seconds * 32; frame++) TimerManager.doUpdate(1 / 32)
    },
  }
}
