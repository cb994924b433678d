/** What the bubbles over people show, and what a tap on them does. */
import { expect, test, vi } from 'vitest'
import { freshPeople } from '../../../test/player/freshPeople.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ResManager } from '../../core/ResManager.ts'
import { Label } from '../../engine/index.ts'
import { mainData } from '../../module/main/mainData.ts'
import { PedlarData } from '../../module/pedlar/PedlarData.ts'
import { storylineData } from '../../module/storyline/storylineData.ts'
import type { PeopleObject } from '../people/PeopleObject.ts'
import { peopleData } from '../people/peopleData.ts'
import { PeopleState, PeopleType } from '../people/peopleDefine.ts'

/**
 * Each test asks a person from `freshPeople` for a bubble, lets time run with `pass`, and then
 * reads the node tree under `ui`. `shown` keeps those of the given paths whose nodes are active,
 * and `tap` emits a click on the bubble's root as a finger would. Both give way quietly when the
 * person has no node any more, so they can also be used after a bubble has ended.
 */
const shown = ({ uiNode }: PeopleObject, ...paths: string[]) => paths.filter(path => uiNode?.find(`ui/${path}`)?.active)
const tap = ({ uiNode }: PeopleObject) => uiNode?.find('ui')?.emit('click', {} as never)

test('a story bubble shows its kind and hands on the tap; without a story it goes', () => {
  const { addPerson, pass } = freshPeople()
  // Only story 4 exists, and its type 3 is the one that lights `multiBg`. Story 5 yields
  // undefined, which sends the second bubble down its hiding path.
  vi.spyOn(storylineData, 'getData').mockImplementation(id => (id === 4 ? ({ type: 3 } as never) : undefined))
  const [teller, other] = [addPerson(PeopleType.Story), addPerson(PeopleType.Story)]
  const play = vi.fn()
  teller.toPlayStory(4, play)
  other.toPlayStory(5, play)
  pass()
  tap(teller)
  expect(shown(teller, 'randomBg', 'singleBg', 'multiBg')).toEqual(['multiBg'])
  // The tap reached `play` once, with the story's id; the bubble without a story has taken its
  // node with it.
  expect([play.mock.calls, other.uiNode?.isValid]).toEqual([[[4]], false])
})

test('a deal bubble shows the good that is lacking, and the first one once all are there', () => {
  const { addPerson, pass, opened } = freshPeople()
  const itemList = [1, 2].map(itemNo => ({ itemNo, itemNum: 3 }))
  PedlarData.updatePedlarData(7, { itemList } as never)
  mainData.playerInfo.level.value = 2
  vi.spyOn(mainData, 'getItemIcon').mockImplementation(itemNo => `icon${itemNo}`)
  // The player holds 3 of good 1 and 2 of good 2, while 3 of each are wanted, so good 2 is the one
  // lacking.
  const held = vi.spyOn(mainData, 'getMyItemCount').mockImplementation(itemNo => 4 - itemNo)
  const walker = addPerson(PeopleType.Pedlar)
  // The picture is judged by the path last asked of `loadRes`, since no real picture is needed for
  // that.
  const look = () => [
    ...shown(walker, 'disable_speak', 'enable_speak'),
    vi.mocked(ResManager.loadRes).mock.lastCall?.[0],
  ]
  walker.toDeal(7, walker.tile)
  pass(0.2)
  expect(look()).toEqual(['disable_speak', 'icon2'])
  held.mockReturnValue(3)
  // The bubble looks at the stock again only when told, so the new count needs this event to show.
  // Nothing lacks now, and the icon falls back to good 1.
  EventManager.sendEvent(EventType.ItemChange, [] as never)
  expect(look()).toEqual(['enable_speak', 'icon1'])
  tap(walker)
  expect(opened).toEqual([[WinType.Pedelar, { pID: 7 }]])
})

test('a second tip keeps the first words for longer, and a tap ends them', () => {
  const { addPerson, pass } = freshPeople()
  const villager = addPerson(PeopleType.Npc)
  villager.toShowTips(1, 5)
  pass(4)
  // This comes after 4 of the first tip's 5 seconds. At the check 8 have passed, so the bubble is
  // there only because the second call prolonged it.
  villager.toShowTips(2, 5)
  pass(4)
  expect(villager.uiNode?.find('ui/bg/talk')?.getComponent(Label)?.text).toBe(peopleData.getBubbleTalkingConf(1)?.text)
  tap(villager)
  expect([villager.uiNode, villager.PeopleState]).toEqual([undefined, PeopleState.idle])
})

test('the task bubble hands over its switch once, which is harmless when the bubble has gone', () => {
  const { addPerson, pass } = freshPeople()
  const asker = addPerson(PeopleType.Task)
  const [open, register] = [vi.fn(), vi.fn()]
  asker.toShowTask(open, register)
  pass()
  // The bubble passed its switch as the first argument of `register`.
  const [switchTo] = register.mock.calls[0]
  // State 2 belongs to neither mark, so it puts both out.
  const marks = [0, 1, 2].map(state => {
    switchTo(state)
    return shown(asker, 'bg/tips', 'bg/finished')
  })
  expect(marks).toEqual([['bg/tips'], ['bg/finished'], []])
  asker.doWalkToTilePos(56, 65)
  pass(3)
  // The test still holds the switch from before the walk, as an owner might, and calling it now
  // must not throw.
  switchTo(0)
  tap(asker)
  expect([register.mock.calls.length, open.mock.calls.length]).toEqual([1, 1])
})
