/** The hooks of a window in awkward orders, its flight, and what it leaves behind. */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  delayPackage,
  get,
  type Name,
  news,
  once,
  open,
  play,
  registerAll,
  screen,
  tell,
  traceEvents,
  typeOf,
} from '../../test/windows/tracedWindows.ts'
import { Component, Packages, Root, View } from '../gui/index.ts'
import { BaseComp } from './BaseComp.ts'
import type { BaseWindow } from './BaseWindow.ts'
import { EventType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { TimerManager } from './TimerManager.ts'
import { UIManager } from './UIManager.ts'

beforeEach(registerAll)

const hide = (win: BaseWindow) => win.hide(true)
const fail = () => {
  throw new Error('on purpose')
}

function listen(target: object) {
  EventManager.regEvent(EventType.GamePause, () => tell('heard'), target)
  TimerManager.scheduleForverByFrame(() => tell('ticked'), target)
}

function signsOfLife() {
  news()
  EventManager.sendEvent(EventType.GamePause)
  play(0.1)
  return news()
}

test.each<[hook: string, act: (win: BaseWindow) => void, story: string, left: string]>([
  ['A init', hide, 'A init, A hide, empty', ''],
  ['A shown', hide, 'A init, A shown, A hide, empty', ''],
  ['Fly shown', hide, 'Fly init, Fly shown, Fly hide, empty', ''],
  ['A shown', win => win.destroy(), 'A init, A shown, A hide, empty', ''],
  ['A init', fail, 'A init, error, A shown, called, OpenWin A', 'A'],
  ['Fly shown', fail, 'Fly init, Fly shown, error, Fly hide, empty', ''],
  ['A shown', () => open('C'), 'A init, A shown, C init, C shown, OpenWin C, called, OpenWin A', 'A C'],
  ['A shown', () => open('B'), 'A init, A shown, A hide, B init, B shown, OpenWin B', 'B'],
  ['A shown', win => [hide(win), open('A')], 'A init, A shown, A hide, A shown, OpenWin A', 'A'],
])('something happens in %s (%#)', (hook, act, story, left) => {
  traceEvents()
  once.set(hook, act)
  UIManager.openWin(typeOf(hook.split(' ')[0] as Name), undefined, () => tell('called'))
  play(0.01)
  expect([news(), screen()]).toEqual([story, left])
})

test('a failing doHide still ends the listeners and frees the place', () => {
  open('A')
  open('B')
  listen(get('B'))
  once.set('B hide', fail)
  hide(get('B'))
  expect([signsOfLife(), screen()]).toEqual(['', 'A'])
})

test('opened again from its own CloseWin, it first finishes hiding', () => {
  once.set('A shown', listen)
  open('A')
  once.set('A shown', listen)
  const listener = {}
  EventManager.regEvent(EventType.CloseWin, () => [EventManager.unregAllEvent(listener), open('A')], listener)
  news()
  hide(get('A'))
  expect([news(), screen(), signsOfLife()]).toEqual(['A hide, A shown', 'A', 'heard, ticked'])
})

test('closed while its package loads, it does not appear, and is whole the next time', () => {
  const arrive = delayPackage()
  once.set('A init', listen)
  open('A')
  UIManager.closeWin(typeOf('A'))
  arrive()
  expect([news(), screen(), signsOfLife()]).toEqual(['A init', '', ''])
  open('A')
  expect([news(), screen()]).toEqual(['A shown', 'A'])
})

test('a window without its package is not kept', () => {
  vi.mocked(Packages.get).mockReturnValueOnce(undefined)
  once.set('A init', fail).set('A shown', fail)
  open('A')
  expect([news(), screen()]).toEqual(['A init, error, A shown, error, A hide', ''])
  open('A')
  expect([news(), screen()]).toEqual(['A init, A shown', 'A'])
})

test('it flies out of its button and back, and takes no touches on the way', () => {
  open('Main')
  const button = get('Main').addChild(Object.assign(new View(), { x: 0, y: 0, width: 20, height: 20 }))
  UIManager.flyButtonOf = () => button
  open('Fly')
  const win = get('Fly')
  const stateAfter = (seconds: number) => {
    play(seconds)
    const { x, width } = win.contentPane.rectIn()
    const way = (x + width / 2 - 10) / (Root.instance.width / 2 - 10)
    return `size ${(width / 300).toFixed(2)} way ${way.toFixed(2)} ${win.contentPane.touchable} ${screen()}`
  }
  expect([0, 0.1, 0.1].map(stateAfter)).toEqual([
    'size 0.10 way 0.10 false Main Fly',
    'size 0.55 way 0.55 false Main Fly',
    'size 1.00 way 1.00 true Main Fly',
  ])
  news()
  win.hide()
  expect(stateAfter(0.1)).toBe('size 0.55 way 0.55 false Main Fly')
  win.hide()
  expect([stateAfter(0.1), news()]).toEqual(['size 1.00 way 1.00 true Main', 'All>close, Fly hide'])
})

test.each<[string, () => void]>([
  ['it hid itself', () => [hide(get('Fly')), open('Fly', 2)]],
  ['it was closed', () => [UIManager.closeWin(typeOf('Fly')), open('Fly', 2)]],
  ['it was covered', () => [open('B'), open('Fly', 2)]],
  ['its cover was closed', () => [Object.assign(get('Fly'), { params: 2 }), open('B'), hide(get('B'))]],
])('wanted again while it flies out, it stays: %s', (_, act) => {
  open('Fly', 1)
  play(1)
  news()
  act()
  play(1)
  expect(news().replace(/B \w+, /g, '')).toBe('Fly hide, Fly shown')
  expect([screen(), get('Fly').params, get('Fly').contentPane.scale.x]).toEqual(['Fly', 2, 1])
})

test('ten openings leave no view, listener or timer, also of late comers and components', () => {
  class Panel extends BaseComp(Component) {
    protected override doShown() {
      listen(this)
    }
  }
  const views: View[] = []
  for (let round = 0; round < 10; round++) {
    once.set('Fly init', win => views.push(win, win.contentPane.addChild(new Panel()))).set('Fly shown', listen)
    open('Fly')
    expect(signsOfLife()).toBe('heard, heard, ticked, ticked')
    UIManager.closeWin(typeOf('Fly'))
    if (round % 2 === 0) play(1)
    else UIManager.clearCacheWins(true)
    for (const view of views) if (view.destroyed || !(view instanceof Panel)) listen(view)
    expect([signsOfLife(), screen()]).toEqual(['', ''])
  }
  expect(views.map(view => view.destroyed)).toEqual(Array(10).fill(true))
})
