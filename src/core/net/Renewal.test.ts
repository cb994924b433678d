/** What becomes of claims without an answer, and how often the whole state is asked for. */
import { expect, test } from 'vitest'
import { CSProtos, ProtoIdMap, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { FakeSocket } from '../../../test/network/FakeSocket.ts'
import { setUpNetwork } from '../../../test/network/setUpNetwork.ts'
import { ask } from '../ask.ts'
import { EventType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { NetManger } from '../NetManger.ts'

const { PlayerInfo, TaskDailyReward, TaskMainReward, MailData, Login } = CSProtos

/** A player with one task, whose reward `isPaid` as soon as the server has dealt with a claim. */
function setUpPlayer() {
  const network = setUpNetwork()
  const { note, told } = network
  const server = { isPaid: false }
  const held = { isPaid: false }
  NetManger.renewal.start = () => {
    note('renewal')
    NetManger.renewal.begin(done =>
      NetManger.send(
        PlayerInfo,
        {},
        () => done(true),
        () => done(false),
      ),
    )
  }
  const accepted = () => Object.assign(held, server)
  EventManager.regEvent(EventType.ReconnectLogin, () => ask(MailData, {}, { accepted }), server)
  const claim = (taskNo = 1) =>
    ask(TaskMainReward, { taskNo }, { accepted: () => note('reward'), renewed: () => held.isPaid && note('reward') })
  const renew = (socket: FakeSocket) => {
    socket.say(SCProtos.PlayerInfo)
    socket.say(SCProtos.MailData)
  }
  const rewards = () => told().filter(line => line === 'reward').length
  return { ...network, server, claim, renew, rewards }
}

type Player = ReturnType<typeof setUpPlayer>
const answer = (socket: FakeSocket) => socket.say(SCProtos.TaskMainReward)
const sayUnreadable = (socket: FakeSocket, id: number) =>
  socket.sayRaw(new Uint8Array([id >> 8, id & 255, 10, 200]).buffer)

test.each<[what: string, rewards: number, happens: (player: Player, socket: FakeSocket) => void]>([
  ['its answer is late', 1, (_, socket) => answer(socket)],
  ['the server never heard of it', 0, ({ server }) => Object.assign(server, { isPaid: false })],
  ['no answer comes at all', 1, () => {}],
  [
    'what tells of it is late as well',
    1,
    ({ pass }, socket) => {
      pass(0.1)
      socket.say(SCProtos.PlayerInfo)
      pass(6)
    },
  ],
  [
    'what tells of it is lost as well',
    1,
    ({ pass }, socket) => {
      pass(0.1)
      socket.say(SCProtos.PlayerInfo)
      sayUnreadable(socket, SCProtos.MailData)
    },
  ],
  [
    'a second tap would be refused, since the first was paid',
    1,
    ({ claim, pass }, socket) => {
      pass(0.1)
      socket.say(SCProtos.PlayerInfo)
      claim()
      expect(socket.sentIds.filter(id => id === TaskMainReward)).toHaveLength(1)
    },
  ],
])('a claim whose time is up, where %s, is told once: %i', (_, count, happens) => {
  const player = setUpPlayer()
  const socket = player.open()
  player.claim()
  player.server.isPaid = true
  player.pass(5.1)
  happens(player, socket)
  player.pass(0.1)
  for (let round = 0; round < 3; round++) player.renew(socket)
  expect(player.rewards()).toBe(count)
})

test('a late answer goes to its own claim, not to the next one', () => {
  const { open, note, pass, told } = setUpPlayer()
  const socket = open()
  for (const taskNo of [1, 2]) {
    ask(TaskMainReward, { taskNo }, { accepted: () => note(`reward ${taskNo}`), renewed: () => note('unknown') })
  }
  pass(5.1)
  told()
  answer(socket)
  answer(socket)
  expect(told()).toEqual(['reward 1', 'reward 2'])
})

test('an answer that nobody can read was an answer: the next one goes to the next claim', () => {
  const { open, note, told } = setUpPlayer()
  const socket = open()
  for (const taskNo of [1, 2]) {
    ask(TaskMainReward, { taskNo }, { accepted: () => note(`reward ${taskNo}`), renewed: () => note('unknown') })
  }
  sayUnreadable(socket, SCProtos.TaskMainReward)
  answer(socket)
  expect(told()).toEqual(['reward 2'])
})

test('renewals come one at a time, let the player go first, and are rare when the same request fails for ever', () => {
  const { open, pass, told, renew, ask: send } = setUpPlayer()
  const socket = open()
  for (const id of [TaskDailyReward, TaskMainReward, MailData]) send(id)
  pass(15.5)
  const renewals = () => told().filter(line => line === 'renewal').length
  expect(renewals()).toBe(1)

  socket.say(SCProtos.PlayerInfo)
  const before = socket.sentIds.length
  send(Login)
  send(PlayerInfo)
  for (const id of [SCProtos.MailData, SCProtos.Login, SCProtos.PlayerInfo]) socket.say(id)
  expect(socket.sentIds.slice(before)).toEqual([Login, PlayerInfo])

  for (let second = 0; second < 20 * 60; second++) {
    if (second % 60 === 0) send(TaskMainReward)
    pass(1)
    renew(socket)
  }
  expect(renewals()).toBeLessThan(7)
})

test('on a line where every answer is late the player reads of it once, is told of his reward, and is not cut off', () => {
  const { claim, note, open, pass, told } = setUpPlayer()
  const socket = open()
  NetManger.heartbeat = () => ask(CSProtos.SystemTime, {})
  NetManger.enableAutoBeatTimer(true)
  claim()
  const sentAt: number[] = []
  for (let second = 0; second < 20 * 60; second++) {
    for (const id of socket.sentIds.slice(sentAt.length)) {
      sentAt.push(second)
      if (id === PlayerInfo) note('asked')
    }
    pass(1)
    const answered = sentAt.findIndex(sent => sent === second - 5)
    if (answered >= 0) socket.say(ProtoIdMap[socket.sentIds[answered] as keyof typeof ProtoIdMap])
  }
  const news = told()
  expect(news.filter(line => !/renewal|asked/.test(line))).toEqual(['AddTipsMsg {"msg":"协议超时：1405"}', 'reward'])
  expect(news.filter(line => line === 'asked').length).toBeLessThan(10)
})
