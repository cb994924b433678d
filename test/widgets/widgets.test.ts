/** The widget factory, and the bars, bubbles and labels over buildings. */
import { beforeEach, expect, test, vi } from 'vitest'
import { EventType, RedPointType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { RedPointManager } from '../../src/core/RedPointManager.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { Engine, Label, type Node, ProgressBar, Scene } from '../../src/engine/index.ts'
import { buildCtrl } from '../../src/map/build/buildCtrl.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { BUILD_NO_MAIL, BuildType } from '../../src/map/build/buildDefine.ts'
import { mapMgr } from '../../src/map/mapMgr.ts'
import { BaseUI } from '../../src/map/ui/BaseUI.ts'
import { uiCtrl } from '../../src/map/ui/uiCtrl.ts'
import { UIType } from '../../src/map/ui/uiDefine.ts'
import { fruitTreeCtrl } from '../../src/module/fruittree/fruitTreeCtrl.ts'
import { tables } from '../../tables/tables.ts'
import { tap, widgetStage } from './widgetStage.ts'

const ROWS = Object.values(tables.Building)
const textOf = (widget: Node, path: string) => widget.find(`ui/${path}`)!.getComponent(Label)!.text
const stand = (buildId: number, buildNo: number) =>
  buildData.updateBuildData([{ buildId, buildNo, posX: 0, posY: 0, direction: 0, queueLimit: 0 }])

let now = 0
beforeEach(() => void vi.spyOn(performance, 'now').mockImplementation(() => now))

function wait(seconds: number) {
  now += seconds * 1000
  for (let frame = 0; frame < seconds * 10; frame++) Engine.step(0.1)
}

test('a widget loads when it first comes into view, keeps its first registration, and is deaf once hidden', () => {
  const { show } = widgetStage()
  const heard: unknown[] = []
  class Probe extends BaseUI<number> {
    protected override _onLoad() {
      heard.push(this.params, this.uiNode.name)
      EventManager.regEvent(EventType.GamePause, () => heard.push('pause'), this)
    }
  }
  uiCtrl.regUI(UIType.BuildNameUI, Probe, 'prefab/speak/BuildNoticeUI')
  uiCtrl.regUI(UIType.BuildNameUI, BaseUI<number>, 'prefab/none')
  const widget = show(UIType.BuildNameUI, 7, { active: false })
  expect(heard).toEqual([])
  widget.active = true
  EventManager.sendEvent(EventType.GamePause)
  widget.getComponent(Probe)!.hide()
  EventManager.sendEvent(EventType.GamePause)
  expect([heard, widget.isValid]).toEqual([[7, 'ui', 'pause'], false])
})

test.each([
  [UIType.BuildProgressUI, '41秒', 0.59, '11秒'],
  [UIType.UpProgressUI, '40秒', 0.6, '10秒'],
] as const)(
  'bar %i counts sped-up time as done, follows the clock, and offers a speed-up',
  (type, time, done, later) => {
    const { show, opened } = widgetStage()
    TimeManager.serverTime = 1000
    buildData.updateBuildQueue([{ buildId: 1, queueType: 1, startTime: 990, endTime: 1040, accelerateTime: 50 }])
    const bar = show(type, 1)
    expect(textOf(bar, 'doing/time')).toBe(time)
    expect(bar.find('ui/doing/progress')!.getComponent(ProgressBar)!.progress).toBeCloseTo(done)
    TimeManager.serverTime += 30
    Engine.step(0)
    expect(textOf(bar, 'doing/time')).toBe(later)
    tap(bar.find('ui/doing')!)
    expect(opened).toEqual([[WinType.AccelerateNWin, { type: 2, buildID: 1 }]])
  },
)

test('the finished bubble asks once for two quick taps, and again after a refusal', () => {
  const { show, sent } = widgetStage()
  const forget = vi.spyOn(mapMgr.layers.QuadTree, 'forget')
  const bubble = show(UIType.UpgradeFinishUI, 1)
  wait(3)
  tap(bubble.ui!)
  wait(0.2)
  tap(bubble.ui!)
  expect([sent.length, forget.mock.calls.length]).toEqual([0, 1])
  wait(1)
  sent[0].answer({ errorCode: 1 })
  tap(bubble.ui!)
  wait(1)
  expect(sent.map(({ request }) => request)).toEqual([{ buildId: 1 }, { buildId: 1 }])
})

test('a gain rises and goes; a name pops up and has itself removed once', () => {
  const { show } = widgetStage()
  const removeInfoNode = vi.fn(() => name.destroy())
  vi.spyOn(buildCtrl, 'getBuildObject').mockReturnValue({ widgets: { removeInfoNode } } as never)
  stand(1, ROWS[0].id)
  const gain = show(UIType.UpgradeNumEffect, { buildID: 1, type: 1, param1: 3 })
  const name: Node = show(UIType.BuildInfoUI, 1)
  expect([textOf(gain, 'peopel/num'), gain.find('ui/unlock')!.active]).toEqual(['+3', false])
  expect(textOf(name, 'bg/name')).toBe(ROWS[0].name)
  wait(3)
  expect([Scene.childCount, removeInfoNode.mock.calls.length]).toEqual([0, 1])
})

test.each([
  [21599, 1],
  [21600, 2],
])('three fruit trees with %i coins show picture %i', (coins, type) => {
  const { show, pictures } = widgetStage()
  const tree = ROWS.find(row => row.type === BuildType.FruitTree)!
  for (const buildId of [1, 2, 3]) stand(buildId, tree.id)
  vi.spyOn(fruitTreeCtrl, 'getTotalRewardNum').mockReturnValue(coins)
  show(UIType.BuildEarningUI, 1)
  expect(pictures).toEqual([`texture/fruit/${tree.bubble_icon.find(entry => entry.type === type)!.icon}`])
})

test('the mail building shows a red point for mail alone', () => {
  const { show } = widgetStage()
  RedPointManager.init()
  stand(1, ROWS.find(row => row.building === BUILD_NO_MAIL)!.id)
  const point = show(UIType.BuildRedPointUI, 1).find('ui/redbg')!
  const after = (type: RedPointType, isSet: boolean) => {
    RedPointManager.update(type, isSet, 1)
    return point.active
  }
  const { Friend, Mail } = RedPointType
  expect([after(Friend, true), after(Mail, true), after(Mail, false)]).toEqual([false, true, false])
})
