/** Whatever is asked gets an answer that a player can read. */
import { format } from 'node:util'
import { expect, onTestFinished, test, vi } from 'vitest'
import { type Random, random } from '../../map/random.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, type RequestOf, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { messageClass } from '../../proto/messageClass.ts'
import { isRequestId } from '../../server/net/requests.ts'
import { words } from '../../tables/table.ts'
import { PASSWORD } from '../../tools/client/Door.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { startServer } from './startServer.ts'

const FIRST_REQUESTS = words(`
  BuildGetProductQueue AreaList FriendData FreindLikeList GameLikeValue GameVisitCount CardData CardUp TimegiftList
  GoldTreeData TrainGetData FreindCardList GameUserCodeStatus BuildStoreData TimeLimitTaskData TaskList TruckData
  RankData AchievementList GameGuideList StorylineCabinetData StorylineData ChatRecord LoveData RechargeData MallData
  PassData ActivityData GameModifyRid GamePushList MailData`) as (keyof typeof CSProtos)[]

const NUMBERS = [0, 1, 2, 6, -1, 2 ** 31 - 1, -(2 ** 31), 100001, 10000001, 10000002, 10030001]
const TEXTS = ['', 'a', '__proto__', '村'.repeat(300), '\0']

/** Fits its class, so that it gets as far as the rules. */
function anyRecord(type: NonNullable<ReturnType<typeof messageClass>>, dice: Random): object {
  const anyValue = (field: (typeof type.fieldsArray)[number]) => {
    if (field.resolvedType) return anyRecord(field.resolvedType as typeof type, dice)
    if (field.type === 'bytes') return anyBytes(dice)
    return field.type === 'string' ? dice.pick(TEXTS) : field.type === 'bool' || dice.pick(NUMBERS)
  }
  const fields = type.fieldsArray.filter(() => dice.next() < 0.7)
  return Object.fromEntries(
    fields.map(field => [field.name, field.repeated ? [anyValue(field), anyValue(field)] : anyValue(field)]),
  )
}

const anyBytes = (dice: Random) => Uint8Array.from({ length: dice.int(0, 12) }, () => dice.int(0, 255))

function watchLog() {
  const spies = (['log', 'warn', 'error'] as const).map(level => vi.spyOn(console, level).mockImplementation(() => {}))
  onTestFinished(() => void vi.restoreAllMocks())
  return () => spies.flatMap(spy => spy.mock.calls.map(call => format(...call)))
}

test('all that the client asks by itself succeeds', async () => {
  const { client } = await (await startServer()).play('anna')
  await Promise.all(FIRST_REQUESTS.map(name => client.request(CSProtos[name] as keyof RequestOf, {})))
  expect(client.received.filter(({ id, message }) => errorText(id, message))).toEqual([])
  expect(client.messages(SCProtos.GameUserCodeStatus)).toMatchObject([{ status: 0 }])
  expect((await client.request(CSProtos.GameUserCodeStatus, { code: 'villagers' })).status).toBe(1)
})

test('a request without rules says so', async () => {
  const { client } = await (await startServer()).play('anna')
  expect(errorText(SCProtos.RoadList, await client.request(CSProtos.RoadList, {}))).toBe('这个功能还没有开放')
})

test('random bodies of every request get an answer on both services, and none is a fault of the server', async () => {
  const logged = watchLog()
  const server = await startServer()
  const dice = random(4)
  for (const client of [(await server.play('anna')).client, await server.loginService()]) {
    for (const id of Object.values<number>(CSProtos).filter(isRequestId)) {
      const fitting = Array.from({ length: 12 }, () => encodeFrame(id, anyRecord(messageClass(id)!, dice)).subarray(2))
      const bodies = [...fitting, ...Array.from({ length: 4 }, () => anyBytes(dice))]
      await Promise.all(bodies.map(body => client.requestRaw(id, body)))
      const damaged = await client.requestRaw(id, [0xff])
      expect(errorText(client.received.at(-1)!.id, damaged), `request ${id}`).toBe('失败')
    }
  }
  expect(logged()).toEqual([])
}, 30_000)

test('the log of a fault holds neither password nor token', async () => {
  const logged = watchLog()
  const server = await startServer({ handlers: { SystemTime: ({ roleToken }) => ({ roleToken, systemTime: 0.5 }) } })
  const { client, login } = await server.play('anna')
  await client.request(CSProtos.SystemTime, {})
  expect(['systemTime', PASSWORD, login.roleToken].map(text => logged().join().includes(text))).toEqual([
    true,
    false,
    false,
  ])
})
