/** The order in which the server's stories are told, and how talks end. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { tables } from '../../../tables/tables.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

/** `answers` are the server's, by request. */
function start(answers: Record<number, object>) {
  const { opened, events } = freshClient({}, [buildData, mainData, mainCtrl, storylineCtrl, storylineData])
  const sent: [id: number, body: object][] = []
  vi.spyOn(NetManger, 'send').mockImplementation((...[id, body, onReply]) => {
    sent.push([id, body])
    onReply?.({ errorCode: 0, errCode: 0, ...answers[id] } as never)
  })
  return { opened, events, sent }
}

const [KEY, FROG] = Object.values(tables.ShowcaseItem)
const CHAPTER = 2001

test('the stories of the server follow each other, and only one played to its end is paid', () => {
  const { opened, sent } = start({})
  for (const { id, story } of [KEY, FROG]) {
    storylineCtrl.onCabinetUpdate({ id, time: 5 })
    storylineCtrl.onCabinetStoryTrigger({ id: story, cabinetId: id })
  }
  storylineCtrl.onCabinetStoryTrigger({ id: CHAPTER, cabinetId: 0 })
  // Both things, and the milestone for the first.
  expect(RedPointManager.getRedPoint(RedPointType.Cabinet)).toBe(3)

  const told: number[] = []
  for (const isPlayed of [true, false, true]) {
    const { params } = mainData.getAutoOpenWin()!
    const { id, callback } = params as { id: number; callback(isPlayed: boolean): void }
    expect(mainData.hasAutoOpenWin()).toBe(false)
    told.push(id)
    callback(isPlayed)
    const [type, shown] = opened.at(-1)!
    if (type === WinType.StorylineCabinetItemRewardWin) (shown as { playback(isPlayed: boolean): void }).playback(false)
  }
  expect(told).toEqual([KEY.story, FROG.story, CHAPTER])
  expect(sent).toEqual([[CSProtos.StorylineCabinetItemDraw, { id: KEY.id }]])
  expect([mainData.hasAutoOpenWin(), RedPointManager.getRedPoint(RedPointType.Cabinet)]).toEqual([false, 2])
})

const talk = (id: number) => ({ id, eid: 1, type: 1, card: [], partner: 0, itemList: [] })

test.each([
  ['succeeds', 0, [2]],
  ['is turned down for good', 1, [2]],
  ['fails for a moment', -1, [1, 2]],
])('when the end of a talk %s, these still wait', (_, errCode, waiting) => {
  const { events } = start({ [CSProtos.StorylineCommit]: { errCode, itemList: [] } })
  storylineData.setData([talk(1), talk(2)])
  storylineCtrl.onCommitEvent(1, 1)
  expect(storylineData.getUIDs()).toEqual(waiting)
  expect(events.filter(([name]) => name === 'EventTalkDel')).toEqual(waiting.length === 2 ? [] : [['EventTalkDel', 1]])
})

test('after a reconnection the talks and the cabinet are those of the server', () => {
  const answer = { cabinetData: [{ id: KEY.id, time: 5, awardState: 1 }], awardList: [1], storyData: [] }
  const { events } = start({
    [CSProtos.StorylineData]: { eventList: [talk(2), talk(3)] },
    [CSProtos.StorylineCabinetData]: answer,
  })
  storylineData.setData([talk(1), talk(2)])
  storylineCtrl.onCabinetUpdate({ id: FROG.id, time: 5 })
  storylineCtrl.reload()
  const talks = events.filter(([name]) => name.startsWith('EventTalk'))
  expect(talks).toEqual([
    ['EventTalkDel', 1],
    ['EventTalkTrigger', 2],
    ['EventTalkTrigger', 3],
  ])
  expect([storylineData.getCabinetCount(), RedPointManager.getRedPoint(RedPointType.Cabinet)]).toEqual([1, 0])
})
