/** The client's production controller against the real server. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOf, mainHouseOf } from '../../server/features/building/village.ts'
import type { Feature } from '../../server/game/Feature.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { BuildingCtrl } from '../../src/module/building/BuildingCtrl.ts'
import { BuildingData } from '../../src/module/building/BuildingData.ts'
import { secondsIn } from '../../src/module/building/jobs.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { tables } from '../../tables/tables.ts'
import { FIELD, GROW_RICE, RICE } from '../protocol/playProducer.ts'
import { accessGame, first, type Line, roundTrip } from './accessGame.ts'

const ID = 101
const HUT = 20100051
const withField: Feature = {
  newDay(player) {
    const place = { posX: 0, posY: 0, direction: 0, queueLimit: 2 }
    buildingsOf(player).push({ buildId: ID, buildNo: FIELD, ...place }, { buildId: ID + 1, buildNo: HUT, ...place })
    player.role.record.level = 2
    player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 1000 }])
  },
}

/** Its main house is too high for the newcomers' bonus, and a wonder takes a tenth off the time of fields. */
const withWonder: Feature = {
  newDay(player) {
    mainHouseOf(player).buildNo = Number(Object.keys(tables.MainHouse).at(-1))
    buildingsOf(player).push({ buildId: ID + 2, buildNo: 20121021, posX: 0, posY: 0, direction: 0, queueLimit: 0 })
  },
}

async function enter(line?: Line, features = [withField]) {
  const game = await accessGame({ line, features })
  await game.until(() => game.cover.destroy.mock.calls.length)
  await roundTrip()
  return game
}

test('a job is queued, found finished by the poll, and collected; a slot is bought', async () => {
  const { server, events, until } = await enter()
  BuildingCtrl.UnlockProductSlot(ID)
  for (let job = 0; job < 3; job++) BuildingCtrl.AddProductToQueue(ID, GROW_RICE, 0)
  BuildingCtrl.CancelProductQueue(ID, 3)
  await roundTrip()
  expect(events).toEqual(
    expect.arrayContaining([['UnlockProductQueue'], ['AddProductFinish'], ['UpdateProductQueue', [ID]]]),
  )
  expect([buildData.getBuildData(ID)?.queueLimit, buildData.getProductQueueCount(ID)]).toEqual([3, 2])

  server.clock.time += 10
  for (let second = 0; second < 7; second++) TimerManager.doUpdate(1)
  await until(() => buildData.getFinishProduct(ID)?.length === 2)
  const reply = await new Promise(accepted => BuildingCtrl.CollectProduct(ID, 1, { accepted }))
  expect([reply, mainData.getMyItemCount(RICE)]).toMatchObject([{ exp: 1 }, 10])
  BuildingCtrl.BuildUpdateFinishProduct(ID)
  await roundTrip()
  expect(buildData.getFinishProduct(ID)).toMatchObject([{ slot: 1 }])
})

test('the recipe names the time that the job then takes', async () => {
  await enter(undefined, [withField, withWonder])
  const shown = secondsIn(ID, BuildingData.getProduceConf(GROW_RICE)!)
  BuildingCtrl.AddProductToQueue(ID, GROW_RICE, 0)
  await roundTrip()
  const { startTime, endTime } = buildData.getInProductionData(ID)!
  expect([shown, endTime - startTime]).toEqual([45, 45])
})

test('a job whose push was lost with the connection shows after the reconnection', async () => {
  const { until } = await enter(first(1, CSProtos.AddProductToQueue, 'cutReply'))
  BuildingCtrl.AddProductToQueue(ID, GROW_RICE, 0)
  await until(() => buildData.getProductQueue(ID))
  expect(buildData.getInProductionData(ID)?.productNo).toBe(GROW_RICE)
})

test('an upgrade that the check lets pass is begun', async () => {
  await enter()
  const { buildId } = buildData.getBuildMainHouseData()!
  expect(BuildingCtrl.checkBuildUpCondition(buildId)).toBe(true)
  BuildingCtrl.sendBuildUpMsg(buildId)
  await roundTrip()
  expect(buildData.getBuildQueue(buildId)?.queueType).toBe(2)
})
