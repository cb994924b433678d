/** Signing in for two days with an extra, and claiming an achievement. */
import { expect, test } from 'vitest'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { signOf } from '../../server/features/signIn.ts'
import type { achievementWin } from '../../src/module/achievement/achievementWin.ts'
import { tables } from '../../tables/tables.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const DAY = 86400
const DEALS = 10201

/** Runs in the page: what waits to open by itself now does. */
async function openWaiting() {
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  mainData.enableAutoOpenWin = true
  UIManager.checkWinStackEmpty()
}

/** Runs in the page: scrolls the achievements down, or tells which row is on top. */
async function scrolledTo(row: number | null) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { m_list } = (UIManager.getWin(WinType.Achievement) as achievementWin).contentPane
  if (row !== null) m_list.scrollToItem(row)
  return m_list.firstInView
}

test('the window opens by itself; each day pays once, and its extra once more', async () => {
  const { page, player, role, pass } = await enterVillage({ level: 4 })
  const state = () => role(each => ({ ...signOf(each), diamonds: each.count(DIAMOND_ITEM_ID) }))
  await page.evaluate(openWaiting)
  await player.sees('SignIn')
  const { diamonds } = await state()

  await player.tapTwice('SignIn', 'btnSignIn')
  await player.tap('RewardTips', 'btnReceive')
  await player.tapTwice('SignIn', 'signInItem1.btnAd')
  await player.tap('RewardTips', 'btnReceive')
  const extra = tables.SevenGift[1].added[0].num
  expect(await state()).toEqual({ sign: 1, signState: 1, adsId: [1], diamonds: diamonds + extra })
  expect((await player.find('SignIn', 'btnSignIn')).touchable).toBe(false)

  await pass(DAY)
  await player.tap('SignIn', 'btnSignIn')
  await player.tap('RewardTips', 'btnReceive')
  await player.find('SignIn', 'signInItem2.btnAd')
  expect(await state()).toMatchObject({ sign: 2, signState: 1 })
})

test('the next goal takes the place of a claimed one, and progress leaves the list where it is', async () => {
  const { page, player, role } = await enterVillage({ level: 4, arrange: each => (each.role.record.pedlar = 5) })
  await player.open('Achievement')
  await player.tapTwice('Achievement', 'list.[0].btnReward')
  await player.tap('RewardTips', 'btnReceive')
  await player.reads(tables.Record[DEALS + 1].tips)

  const top = await page.evaluate(scrolledTo, 12)
  await role(each => (each.role.record.pedlar = 6))
  expect(top).toBeGreaterThan(0)
  expect(await page.evaluate(scrolledTo, null)).toBe(top)
  await page.evaluate(scrolledTo, 0)
  await player.tap('Achievement', 'list.[0].btnReward')
  await player.reads(tables.Record[DEALS + 2].tips)
})
