/** What players change about themselves, and what others see of it. */
import { expect, test } from 'vitest'
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import { PASSWORD, stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'
import { stockUp } from './stockUp.ts'

/**
 * The fields of a change arrive wrapped, so one left out stays as it is, while one sent as an
 * empty string is still checked and refused.
 */
const value = <Value>(value: Value) => ({ value })
const LETTER = 10011008
/**
 * Photos take the person behind a card, reached in two steps: the letter's first effect names the
 * card, and the card names the person.
 */
const TALENT = tables.Card[tables.Item[LETTER].effect[0].param1].people

test('the first name is free, the second is paid once, the third is too dear', async () => {
  const anna = await (await startServer()).play('anna')
  const outcomes = []
  // Six Chinese characters and twelve letters or digits both pass. The repeated name tests a
  // change to the name already held.
  for (const name of ['六个汉字可以', 'Anna12345678', 'Anna12345678', 'Third']) {
    const reply = await anna.client.request(CSProtos.ChangeRoleData, { nickName: value(name) })
    // The balance is read after each reply, so a refusal that still took diamonds would show up.
    outcomes.push([reply.errorCode, countOf(await stateOf(anna), DIAMOND_ITEM_ID)])
  }
  // Each pair is error code and diamonds left. The free name leaves 50, the second takes all 50,
  // the same name again gives code 3 at no cost, and the last finds nothing to pay with and gives
  // code 1.
  expect(outcomes.join(' ')).toBe('0,50 0,0 3,0 1,0')
  // The array must match in length too, so the two refused changes may push no update.
  expect(anna.client.messages(SCProtos.UpdatePlayerInfo)).toMatchObject([
    { roleData: { nickName: value('六个汉字可以'), changeCount: value(1) } },
    { roleData: { nickName: value('Anna12345678'), changeCount: value(2) } },
  ])
})

test('signature and photos change together', async () => {
  const anna = await (await startServer({ features: [staging] })).play('anna')
  // Without the letter the talent would be refused, as it is for a fresh player in the table of
  // refusals below.
  await stockUp(anna.client, { [LETTER]: 1 })
  // There are five places, and 0 leaves one empty. The talent stands second to show that places
  // are kept.
  const change = { sign: value('你好2'), photos: [0, TALENT, 0, 0, 0].map(value) }
  await anna.client.request(CSProtos.ChangeRoleData, change)
  // Everything besides the signature and photos must equal what the login sent.
  expect((await stateOf(anna)).roleData).toEqual({ ...anna.info.roleData, ...change })
})

test("a stranger's card tells what he shows of himself, and no more", async () => {
  const server = await startServer({ features: [staging] })
  const [anna, ben] = [await server.play('anna'), await server.play('ben')]
  await stockUp(ben.client, { [LETTER]: 1 })
  const shown = { nickName: '本', sign: '你好2' }
  const photos = [TALENT, 0, 0, 0, 0].map(value)
  await ben.client.request(CSProtos.ChangeRoleData, {
    nickName: value(shown.nickName),
    sign: value(shown.sign),
    photos,
  })
  const { icon, level } = ben.info.roleData!
  const card = await anna.client.request(CSProtos.GameRoleSimple, { roleId: ben.roleId })
  // An exact comparison, so any further field with a value would fail. Name, icon and level come
  // bare here, though the role data wraps them; the photos stay wrapped.
  expect(card).toEqual({
    ...shown,
    errorCode: 0,
    roleId: ben.roleId,
    icon: icon!.value,
    level: level!.value,
    loveName: '',
    photos,
  })
  // An unknown role still gets a full reply, with an error code and empty fields.
  const nobody = await anna.client.request(CSProtos.GameRoleSimple, { roleId: 999_999 })
  expect(nobody).toMatchObject({ errorCode: 1, nickName: '', photos: [] })
})

// Digits between the characters don't hide a forbidden word. The row with a good name and a locked
// icon shows that one bad field refuses the whole request.
test.each<[Draft<Proto.Game.C2G_ChangeRoleData>, string]>([
  [{ nickName: value('七个汉字不可以') }, '输入长度过长'],
  [{ nickName: value('') }, '请输入中文、英文、数字'],
  [{ nickName: value('[b]a\n') }, '请输入中文、英文、数字'],
  [{ nickName: value('外1挂2包') }, '包含敏感词汇'],
  [{ sign: value('a'.repeat(61)) }, '输入长度过长'],
  [{ sign: value('GoldSeller') }, '包含敏感词汇'],
  [{ nickName: value('Good'), icon: value(1002) }, '这个头像还不能使用'],
  [{ icon: value(7) }, '这个头像还不能使用'],
  [{ photos: [value(-1)] }, '这位人才不能展示'],
  [{ photos: [value(TALENT)] }, '这位人才不能展示'],
  [{ photos: Array(6).fill(value(0)) }, '这位人才不能展示'],
  [{ guideStep: value(10011) }, '引导步骤有误'],
  [{ guideStep: value(20000) }, '引导步骤有误'],
])('%j is refused: %s', async (change, text) => {
  const anna = await (await startServer()).play('anna')
  expect(errorText(SCProtos.ChangeRoleData, await anna.client.request(CSProtos.ChangeRoleData, change))).toBe(text)
  // Compared with the state at login, so no part of a refused change may have been kept.
  expect(await stateOf(anna)).toEqual(anna.info)
})

test('both services take a real name, but only of one who has logged in', async () => {
  const server = await startServer()
  const { client, login } = await server.play('anna')
  const door = await server.loginService()
  const verify = async (on: typeof client, birthday: string) =>
    (await on.request(CSProtos.RealName, { birthday })).errorCode
  const logIn = () => door.request(CSProtos.Login, { account: 'anna', token: PASSWORD })

  expect(login.isNameVerify).toBe(0)
  // The door has to be asked before anyone logs in on it, hence code 2. 30 February and an empty
  // birthday give code 1.
  expect([await verify(door, '19900101'), await verify(client, '19900230'), await verify(client, '')]).toEqual([
    2, 1, 1,
  ])
  // A real date, since 2000 was a leap year.
  await verify(client, '20000229')
  expect(await logIn()).toMatchObject({ isNameVerify: 1, birthday: '20000229' })
  // The door accepts now because the login above went over the same connection, and the new
  // birthday replaces the earlier one.
  await verify(door, '19901231')
  expect((await logIn()).birthday).toBe('19901231')
})
