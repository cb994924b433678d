/** A new player speeds two crops up, and extends the storehouse, with tickets and with an advertisement. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { findLine } from '../../server/features/production/lines.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [FIELD, GROW_RICE, RICE] = [20130001, 10200001, 10030001]

/** Runs in the page. */
async function sowTwice([buildId, product]: number[]) {
  const { BuildingCtrl } = await import('/src/module/building/BuildingCtrl.ts')
  for (const _ of [1, 2]) BuildingCtrl.AddProductToQueue(buildId, product, 0)
}

test('a double tap pays for one job; tickets stand in for advertisements until there are none', async () => {
  const buildID = 101
  const village = await enterVillage({ buildings: [{ buildNo: FIELD, posX: 57, posY: 65 }] })
  const { page, player, role } = village
  const stock = () =>
    role(each => ({
      diamonds: each.count(DIAMOND_ITEM_ID),
      tickets: each.count(AD_TICKET_ITEM_ID),
      jobs: findLine(each, buildID)?.queue.length,
    }))
  await page.evaluate(sowTwice, [buildID, GROW_RICE])
  const before = await stock()
  expect(before).toMatchObject({ tickets: 2, jobs: 2 })

  await player.open('AccelerateNWin', { type: 3, buildID })
  await player.tapTwice('AccelerateNWin', 'listItem.[0].btnDiamond')
  expect(await stock()).toEqual({ diamonds: before.diamonds - 1, tickets: 2, jobs: 1 })
  await player.leaves('AccelerateNWin')

  await player.open('Storehouse')
  await player.reads('还能放 400 件')
  for (const tickets of [1, 0]) {
    await player.tap('Storehouse', 'btnCapcity')
    await player.tap('StoreHouseAdWin', 'btnWatch')
    await player.reads('还能放 500 件')
    await player.leaves('StoreHouseAdWin')
    expect(await stock()).toMatchObject({ tickets })
  }

  const extensionEnd = () => role(each => each.role.record.tmpBankTime)
  const firstEnd = await extensionEnd()
  await village.pass(1000)
  const watch = async (seconds: number) => {
    await page.evaluate(async value => {
      const { PageAds } = await import('/src/native/PageAds.ts')
      PageAds.seconds = value
    }, seconds)
    await player.tap('Storehouse', 'btnCapcity')
    await player.reads('看一段广告就行')
    await player.tap('StoreHouseAdWin', 'btnWatch')
  }
  await watch(60)
  await page.getByRole('button', { name: '关闭' }).click()
  expect(await extensionEnd()).toBe(firstEnd)
  await watch(1)
  await expect.poll(extensionEnd, { timeout: 20_000 }).toBe(firstEnd + 1000)
})

test('a sale whose answer is lost is not offered again', async () => {
  const { player, role } = await enterVillage({ items: { [RICE]: 20 } })
  await player.open('ItemDesc', { itemId: RICE, type: 2, isShow: true })
  await player.tap('ItemDesc', 'btnSell')
  await player.type('ItemSell', 'inputSellCount', '15')
  await loseAnswer(player, CSProtos.PackSellItem, () => player.tapTwice('ItemSell', 'btnSell'))
  await player.leaves('ItemSell')
  expect(await role(each => each.count(RICE))).toBe(5)
})
