/** Visits between real accounts, and to the neighbour: what a visitor sees, and the gifts. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { ROBOT_ROLE_ID } from '../../rules/friend.ts'
import { areasOf } from '../../server/features/area.ts'
import { fits } from '../../server/features/building/layout.ts'
import { villageOf } from '../../server/features/building/village.ts'
import { ROBOT_VILLAGE } from '../../server/features/visit/robotVillage.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stage } from '../../tools/client/staging.ts'
import { neighbours } from './neighbours.ts'

const enter = ({ client }: TestPlayer, roleId: number) => client.request(CSProtos.GameRoleData, { roleId })
const giftsAt = async ({ client }: TestPlayer, roleId: number) =>
  (await client.request(CSProtos.GameVisitData, { roleId })).awardList
const draw = ({ client }: TestPlayer, roleId: number, awardId: number) =>
  client.request(CSProtos.GameVisitDraw, { roleId, awardId })

test('a visitor sees the village and the name, and no more of the role', async () => {
  const [anna, ben] = (await neighbours(2)).players
  const { roleData, buildData, areaDataList, errorCode } = await enter(anna, ben.roleId)
  expect(errorCode).toBe(0)
  expect(buildData).toEqual(ben.info.buildData)
  expect(areaDataList.length).toBeGreaterThan(0)
  expect(roleData!.photos).toEqual([])
  const told = Object.entries(roleData!).filter(([name, value]) => value !== null && name !== 'photos')
  expect(told.map(([name]) => name).sort()).toEqual(['icon', 'level', 'nickName'])
})

test('nobody visits the own village, an unknown one, or one behind a black list', async () => {
  const [anna, ben] = (await neighbours(2)).players
  await anna.client.request(CSProtos.AddBlack, { roleId: ben.roleId })
  const refusals: [TestPlayer, number, number][] = [
    [anna, 999_999, 1],
    [anna, anna.roleId, 2],
    [anna, ben.roleId, 3],
    [ben, anna.roleId, 3],
  ]
  for (const [visitor, roleId, code] of refusals) {
    expect(await enter(visitor, roleId)).toMatchObject({ errorCode: code, buildData: [] })
    expect(await giftsAt(visitor, roleId)).toEqual([])
  }
})

test('gifts are drawn once a day for each village, and paid once', async () => {
  const { server, players } = await neighbours(7)
  const [anna, ben, ...others] = players
  const gifts = await giftsAt(anna, ben.roleId)
  expect(gifts).toContain(1)
  for (let again = 0; again < 5; again++) expect(await giftsAt(anna, ben.roleId)).toEqual(gifts)
  const taken = await Promise.all([draw(anna, ben.roleId, 1), draw(anna, ben.roleId, 1)])
  expect(taken.map(({ errorCode, itemData }) => [errorCode, itemData.length])).toEqual([
    [0, 1],
    [1, 0],
  ])
  expect(await giftsAt(anna, ben.roleId)).toEqual(gifts.filter(id => id !== 1))
  expect(await anna.client.request(CSProtos.GameVisitCount, {})).toMatchObject({ awardCount: 1 })

  const found: boolean[] = []
  for (const { roleId } of others) found.push((await giftsAt(anna, roleId)).length > 0)
  expect(found).toEqual([true, true, true, true, false])
  expect(await giftsAt(anna, ROBOT_ROLE_ID)).toContain(1)
  server.clock.time += 86_400
  expect(await giftsAt(anna, ben.roleId)).toContain(1)
})

test("the neighbour's village could be built by a player", async () => {
  const [anna] = (await neighbours(1)).players
  expect(await enter(anna, ROBOT_ROLE_ID)).toMatchObject({ errorCode: 0, roleId: ROBOT_ROLE_ID })
  const misfits: unknown[] = []
  await stage(anna.client, player => {
    areasOf(player).splice(0, Infinity, ...ROBOT_VILLAGE.areaDataList)
    villageOf(player).buildings = ROBOT_VILLAGE.buildData.map(each => ({ ...each }))
    misfits.push(...ROBOT_VILLAGE.buildData.filter(building => !fits(player, building)))
  })
  expect(misfits).toEqual([])
})
