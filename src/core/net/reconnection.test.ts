/** Opening, losing and closing the connection. */
import { expect, test, vi } from 'vitest'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { FakeSocket } from '../../../test/network/FakeSocket.ts'
import { setUpNetwork } from '../../../test/network/setUpNetwork.ts'
import { EventType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { NetManger } from '../NetManger.ts'

const { Login, PlayerInfo, SystemTime } = CSProtos

test.each([
  ['is turned down', 'ws://game', () => FakeSocket.last.end(), 0],
  ['hangs', 'ws://game', () => {}, 10.1],
  ['has no address', 'nonsense', () => {}, 0.1],
])('an opening that %s fails once, and can be tried again', (_, url, happen, seconds) => {
  const { pass, told, open } = setUpNetwork()
  NetManger.connect(url)
  expect(told()).toEqual([])
  happen()
  pass(seconds)
  expect(told()).toEqual(['ConnectResult false'])
  open()
  NetManger.connect('ws://second')
  pass(60)
  expect([told(), NetManger.isConnected(), FakeSocket.last.url]).toEqual([[], true, 'ws://game'])
})

test('after a loss the waiting requests follow the reply to the new login, and the heartbeat goes on', () => {
  const { open, ask, pass, told } = setUpNetwork()
  const lost = open()
  NetManger.heartbeat = () => ask(SystemTime)
  NetManger.enableAutoBeatTimer(true)
  EventManager.regEvent(EventType.ReconnectResult, () => ask(PlayerInfo), lost)
  pass(1)
  ask(Login)
  lost.end()
  expect(told()).toEqual(['1105 failed: network close', 'mask'])
  pass(4.9)
  expect(FakeSocket.all).toHaveLength(1)
  pass(0.2)
  const socket = FakeSocket.last
  socket.accept()
  pass(1)
  expect([told(), socket.sentIds]).toEqual([['no mask', 'ReconnectResult true'], [PlayerInfo]])
  socket.say(SCProtos.PlayerInfo)
  socket.say(SCProtos.Login)
  expect(socket.sentIds).toEqual([PlayerInfo, Login, SystemTime])
})

test('six attempts are made, whether they are turned down or hang', () => {
  const { open, pass, told } = setUpNetwork()
  open().end()
  for (let attempt = 1; attempt <= 6; attempt++) {
    expect(told()).toEqual(attempt === 1 ? ['mask'] : [])
    pass(5.1)
    if (attempt % 2) FakeSocket.last.end()
    else pass(10)
  }
  pass(100)
  expect([told(), FakeSocket.all.length]).toEqual([['no mask', 'ReconnectResult false'], 7])
})

test('a line that answers nothing counts as lost; one that only drops some replies does not', () => {
  const { open, ask, pass, told } = setUpNetwork()
  const socket = open()
  NetManger.heartbeat = () => ask(SystemTime)
  NetManger.enableAutoBeatTimer(true)
  for (let round = 0; round < 3; round++) {
    pass(12)
    socket.say(SCProtos.SystemTime)
  }
  expect(told()).not.toContain('mask')
  pass(22)
  expect(told().at(-1)).toBe('mask')
  expect(socket.readyState).toBe(2)
  pass(5)
  FakeSocket.last.accept()
  pass(11)
  expect(NetManger.isConnected()).toBe(true)
})

test('a sender that closes the connection when its request fails prevents the reconnection', () => {
  const { open, pass, told } = setUpNetwork()
  const socket = open()
  NetManger.send(Login, {}, undefined, () => {
    NetManger.closeSocket()
    NetManger.connect()
  })
  socket.end()
  FakeSocket.last.accept()
  pass(60)
  expect(told()).toEqual(['ConnectResult true'])
})

test.each(['agrees', 'is dead'])('closing drops all requests, and is done once if the other side %s', other => {
  const { open, ask, note, pass, told } = setUpNetwork()
  const socket = open()
  vi.useFakeTimers()
  ask(Login)
  ask(SystemTime)
  NetManger.closeSocket(undefined, undefined, () => note('done'))
  socket.say(SCProtos.Login)
  expect(told()).toEqual([])
  if (other === 'agrees') socket.end()
  else vi.advanceTimersByTime(2000)
  expect(told()).toEqual(['done'])
  socket.end()
  vi.runAllTimers().useRealTimers()
  pass(60)
  expect([told(), socket.sentIds]).toEqual([[], [Login]])
})

test('between a logout and its closing of the socket, nothing of the old connection is heard', () => {
  const { note, pass, told } = setUpNetwork()
  NetManger.connect('ws://game')
  NetManger.init()
  NetManger.addMsgListener(SCProtos.ItemChange, () => note('items'))
  FakeSocket.last.accept()
  FakeSocket.last.say(SCProtos.ItemChange)
  FakeSocket.last.end()
  NetManger.closeSocket(undefined, undefined, () => note('done'))
  pass(60)
  expect(told()).toEqual(['done'])
})
