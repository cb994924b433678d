/** Talks with villagers, a story with a choice, and the cabinet: each pays once, whatever happens to the line. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { EventTriggerType } from '../../rules/story.ts'
import { talksOf } from '../../server/features/talks.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse } from '../../tools/client/staging.ts'
import { cutAfter } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 180_000 }
const BOOK = 10010001
const itemList = [{ itemNo: BOOK, itemNum: 2 }]
const [, , , BRIDGE_BUILDERS] = Object.values(tables.CardPartner)

/** Runs in the page: shows a card's person who waits with a talk, and tells where to touch. */
async function aimAt(card: number) {
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { peopleCtrl } = await import('/src/map/people/peopleCtrl.ts')
  const { peopleData } = await import('/src/map/people/peopleData.ts')
  const { node, tileX, tileY } = peopleData
    .getPeopleList()
    .map(id => peopleCtrl.getPeopleObject(id)!)
    .find(each => each.CardNo === card)!
  mapMgr.camera.moveMapToTile(tileX, tileY)
  // Until then there is nothing to hit.
  while (node.isLoading) await new Promise(resolve => setTimeout(resolve, 10))
  Engine.step(0)
  const { x, y, width, height } = node.getWorldBounds()
  return { x: (x + width / 2) * Screen.scale, y: (Screen.height - y - height / 2) * Screen.scale }
}

test(
  'a scene on the map and a quiz: the gift comes once, though its reply is lost or the tap is double',
  PATIENT,
  async () => {
    const { card, talks, id: partner } = BRIDGE_BUILDERS
    const { page, player, role } = await enterVillage({
      level: 10,
      items: { [BOOK]: 0 },
      arrange: each => {
        talksOf(each).waiting = [
          { id: 91, eid: talks[0], type: EventTriggerType.multi, card, partner, itemList },
          { id: 92, eid: 230111, type: EventTriggerType.single, card: [301], partner: 0, itemList },
        ]
      },
    })
    const waiting = () =>
      role(each =>
        talksOf(each)
          .waiting.map(talk => talk.id)
          .filter(id => id > 90),
      )

    // The villagers have only just come.
    await player.wait(450)
    const { x, y } = await page.evaluate(aimAt, card[0])
    await page.touchscreen.tap(x, y)
    for (const words of ['风筝线借我量一下桥', '桥借我放一下风筝', '我们俩谁也不欠谁']) {
      await player.reads(words)
      if (words.startsWith('我们')) await page.evaluate(cutAfter, CSProtos.StorylineCommit)
      await page.touchscreen.tap(180, 600)
    }
    await player.leaves('StorylineMultiWin')
    await player.tap('RewardTips', 'btnReceive')
    expect([await waiting(), await role(each => each.count(BOOK))]).toEqual([[92], 2])

    await player.open('StorylineSingleWin', { uid: 92, card: 301 })
    await player.tap('StorylineSingleWin', 'btnNext')
    await player.sees('StorylineChooseWin')
    expect(await player.notices(['find', 'StorylineSingleWin', 'btnNext'], 1)).toBeUndefined()
    await player.tap('StorylineChooseWin', 'list.[1]')
    await player.reads('对，明年还要吃呢')
    await player.tap('StorylineSingleWin', 'btnNext')
    await player.tapTwice('StorylineSingleWin', 'bntReward')
    await player.leaves('StorylineSingleWin')
    expect([await waiting(), await role(each => each.count(BOOK))]).toEqual([[], 4])
  },
)

test(
  'a chapter asks for an answer, and a find brings its story, its reward and the way to the next',
  PATIENT,
  async () => {
    const { page, player, role } = await enterVillage({ level: 4 })
    const diamonds = () => role(each => each.count(DIAMOND_ITEM_ID))
    await player.open('StorylineStoryDisplayWin', { id: 32004, ignoreServer: true })
    await player.tap('StorylineChooseWin', 'list.[1]')
    await player.reads('你来写，我扶着你')
    await player.tap('StorylineStoryDisplayWin', 'next')
    await player.reads('新的村牌')
    await player.tap('StorylineStoryDisplayWin', 'jump')
    await player.leaves('StorylineStoryDisplayWin')

    const before = await diamonds()
    await page.evaluate(async () => {
      const { mainData } = await import('/src/module/main/mainData.ts')
      mainData.enableAutoOpenWin = true
      // What the login has queued is not asked for here.
      while (mainData.getAutoOpenWin());
    })
    await role(each => raiseMainHouse(each, 5))
    await player.reads('村里翻出一件老物件，是旧车票')
    for (const words of ['一张没有用过的车票', '本来要去看你的', '活早就干完了', '为什么呀', '就想家']) {
      await player.tap('StorylineStoryDisplayWin', 'next')
      await player.reads(words)
    }
    await player.tap('StorylineStoryDisplayWin', 'talkNPC')
    await player.sees('StorylineCabinetItemRewardWin')
    await player.wait(1000)
    await page.touchscreen.tap(180, 8)
    await player.sees('RewardTips')
    expect(await diamonds()).toBe(before + 10)

    await player.open('StorylineCabinetWin')
    await player.tapTwice('StorylineCabinetWin', 'liveness.items.[0].icon')
    await player.sees('RewardTips')
    expect(await diamonds()).toBe(before + 10 + 20)

    await player.open('StorylineCabinetWin')
    await player.tap('StorylineCabinetWin', 'list.[0].line.[0]')
    await player.tap('StorylineCabinetItemDescWin', 'play')
    await player.tap('StorylineStoryDisplayWin', 'jump')
    await player.leaves('StorylineStoryDisplayWin')
    expect(await diamonds()).toBe(before + 10 + 20)
  },
)
