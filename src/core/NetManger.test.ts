/** Requests, replies and pushes on an open connection. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { FakeSocket } from '../../test/network/FakeSocket.ts'
import { setUpNetwork } from '../../test/network/setUpNetwork.ts'
import { ask, hear } from './ask.ts'
import { EventType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { NetManger } from './NetManger.ts'

const { Login, PlayerInfo, RegisterAccount, SystemTime } = CSProtos
const bytes = (...values: number[]) => new Uint8Array(values).buffer

test('the next request goes out after a reply, a damaged message or a time-out, and not before', () => {
  const { open, ask, pass, told } = setUpNetwork()
  const socket = open()
  for (const id of [Login, PlayerInfo, SystemTime, RegisterAccount]) ask(id)
  for (const noAnswer of ['text', bytes(), bytes(3), bytes(255, 255, 1), bytes(4, 80)]) socket.sayRaw(noAnswer)
  pass(4)
  expect([socket.sentIds, told()]).toEqual([[Login], []])

  socket.say(SCProtos.Login)
  socket.sayRaw(bytes(4, 80, 10, 200))
  expect(told()).toEqual(['reply 1001', '1103 failed: 解析错误，错误协议ID是 1104'])
  pass(4.9)
  expect(socket.sentIds).toEqual([Login, PlayerInfo, SystemTime])
  pass(0.2)
  socket.say(SCProtos.SystemTime)
  expect(told()).toEqual(['1105 failed: 协议超时：1105', 'AddTipsMsg {"msg":"协议超时：1105"}'])
  expect(socket.sentIds.at(-1)).toBe(RegisterAccount)
})

test('an error code is raised first, and a message reaches its request or else the first handler', () => {
  const { open, note, told } = setUpNetwork()
  const socket = open()
  const owner = { name: 'owner' }
  EventManager.regEvent(EventType.NetworkReceive, id => note(`received ${id}`), owner)
  NetManger.addMsgListener(SCProtos.Login, () => note('first handler'), owner)
  NetManger.addMsgListener(SCProtos.Login, () => note('second handler'), owner)
  function onReply(this: typeof owner) {
    note(this.name)
  }
  NetManger.send(Login, {}, onReply, owner)
  socket.say(SCProtos.Login, { errorCode: 1 })
  socket.say(SCProtos.Login)
  NetManger.removeMsgListener(SCProtos.Login)
  socket.say(SCProtos.Login)
  socket.say(SCProtos.PedlarDeal, { errCode: 3 })
  const received = 'received 1002'
  expect(told()).toEqual([
    ...['ServerError 100201', 'owner', received, 'first handler', received, received],
    ...[`ServerError ${SCProtos.PedlarDeal}03`, `received ${SCProtos.PedlarDeal}`],
  ])
})

test.each([
  [SCProtos.ItemChange, {}, '发送的消息必须有返回!'],
  [Login, { token: ['harvest_77'] }, 'send data struct is error ! cmdId is 1001'],
  [Login, undefined, 'send data struct is error ! cmdId is 1001'],
  [Login, { token: 'harvest_77' }, 'websocket is disconnect!!!!, send error!! cmd:1001'],
])('%d with %j is refused: %s', (id, message, text) => {
  const { open, note, told, logged } = setUpNetwork()
  NetManger.send(id as never, message as never, undefined, {}, error => note(error.message))
  expect(told()).toEqual([text])
  const socket = open()
  NetManger.send(Login, { token: 'harvest_77' })
  socket.say(SCProtos.Login, { roleToken: 'harvest_77' })
  expect(socket.sentIds).toEqual([Login])
  expect(logged()).not.toContain('harvest_77')
})

test('an answer, a refusal under either name and silence go to places of their own', () => {
  const { open, note, told, pass } = setUpNetwork()
  const socket = open()
  const answers = {
    accepted: () => note('accepted'),
    refused: (code: number) => note(`refused ${code}`),
    lost: () => note('lost'),
    failed: () => note('failed'),
  }
  hear(SCProtos.MallBuy, answers)
  for (const errCode of [0, 2]) {
    ask(CSProtos.MallBuy, {}, answers)
    for (const _ of ['the answer', 'unasked']) socket.say(SCProtos.MallBuy, { errCode })
  }
  ask(SystemTime, {}, answers)
  ask(SystemTime, {})
  socket.say(SCProtos.SystemTime, { errorCode: 3 })
  socket.say(SCProtos.SystemTime, { errorCode: 3 })
  ask(Login, {}, answers)
  pass(5.1)
  const news = told().filter(line => !/Error|Tips/.test(line))
  const refused = (code: number) => [`refused ${code}`, 'failed']
  expect(news).toEqual(['accepted', 'accepted', ...refused(2), ...refused(2), ...refused(3), 'lost', 'failed'])
})

test('after an answer that is lost on an open line, the state is asked for', () => {
  const { open, ask, note, told, pass } = setUpNetwork()
  const socket = open()
  NetManger.renewal.start = () => note('renewed')
  ask(Login)
  socket.say(SCProtos.Login)
  pass(5.2)
  expect(told()).toEqual(['reply 1001'])
  ask(Login)
  pass(5.2)
  expect(told().at(-1)).toBe('renewed')
  ask(Login)
  socket.end()
  pass(0.1)
  expect(told()).not.toContain('renewed')
})

test('a waiting message is encoded when it goes out, and what a callback sends comes last', () => {
  const { open, ask, note, told } = setUpNetwork()
  const socket = open()
  const [changed, spoilt] = [{ clientTime: 1 }, { roleId: 1 }]
  NetManger.send(Login, {}, () => ask(RegisterAccount))
  NetManger.send(PlayerInfo, spoilt, undefined, error => note(error.message))
  NetManger.send(SystemTime, changed)
  changed.clientTime = 7
  spoilt.roleId = Number.NaN
  socket.say(SCProtos.Login)
  socket.say(SCProtos.SystemTime)
  expect(told()).toEqual(['send data struct is error ! cmdId is 1103'])
  expect(socket.sentIds).toEqual([Login, SystemTime, RegisterAccount])
  expect([...socket.frames[1]]).toEqual([4, 81, 8, 7])
})

test('callbacks and listeners that throw hold nothing up', () => {
  const { open, ask, pass, told, logged } = setUpNetwork()
  const socket = open()
  const stumble = () => {
    throw new Error('stumbled')
  }
  EventManager.regEvent(EventType.ServerError, stumble, socket)
  NetManger.send(Login, {}, stumble)
  NetManger.send(PlayerInfo, {}, undefined, stumble)
  ask(SystemTime)
  socket.say(SCProtos.Login, { errorCode: 1 })
  pass(5.1)
  socket.say(SCProtos.SystemTime)
  pass(6)
  expect(told()).toEqual(['ServerError 100201', 'AddTipsMsg {"msg":"协议超时：1103"}', 'reply 1105'])
  expect(logged()).toContain('stumbled')
})

test('a reply callback may move to another server and ask there', () => {
  const { open, ask, pass, told } = setUpNetwork()
  const login = open()
  NetManger.send(Login, {}, () => {
    NetManger.closeSocket()
    open()
    ask(PlayerInfo)
  })
  ask(SystemTime)
  login.say(SCProtos.Login)
  login.say(SCProtos.PlayerInfo)
  login.end()
  pass(5.1)
  expect(FakeSocket.last.sentIds).toEqual([PlayerInfo])
  expect(told()[0]).toBe('1103 failed: 协议超时：1103')
})
