/** Stacks, the order of drawing and the cache, with window classes that are at hand. */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  get,
  initServices,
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
import { View } from '../gui/index.ts'
import { EventType, WinStack, WinType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { UIManager } from './UIManager.ts'

beforeEach(registerAll)

const close = (name: Name) => UIManager.closeWin(typeOf(name))
const closeAlone = (name: Name) => UIManager.closeWinAlone(typeOf(name))

// Each row opens windows, acts, and names what was told from then on and what is left on the
// screen. "empty" stands for `UIStackEmpty`, which waits for the next tick: a dialogue opened
// again before that keeps it from being raised. A covered window is not the top of its layer, so
// `getWin` doesn't find it and both ways of closing do nothing.
test.each<[what: string, opened: Name[], act: () => void, story: string, left: string]>([
  ['closing alone shows the one below', ['A', 'B'], () => closeAlone('B'), 'B hide, A shown', 'A'],
  ['it lies below what was opened from it', ['A', 'C', 'B'], () => closeAlone('B'), 'B hide, A shown', 'A C'],
  ['so does hiding oneself, with a sound', ['A', 'B'], () => get('B').hide(), 'All>close, B hide, A shown', 'A'],
  ['closing by type closes the layer', ['A', 'B'], () => close('B'), 'B hide, empty', ''],
  ['a covered window cannot be closed', ['A', 'B'], () => [close('A'), closeAlone('A')], '', 'B'],
  ['reopening closes what lies over it', ['A', 'B'], () => open('A'), 'B hide, A shown', 'A'],
  ['tips pile up', ['Tip'], () => open('Tip'), 'Tip hide, Tip init, Tip shown', 'Tip'],
  ['a tip is a dialogue', ['A', 'Tip'], () => close('A'), 'A hide', 'Tip'],
  ['toasts are none', ['Toast', 'A'], () => close('A'), 'A hide, empty', 'Toast'],
  ['the next dialogue comes in time', ['A'], () => [close('A'), open('A')], 'A hide, A shown', 'A'],
  ['dialogues lie as they came', ['Toast', 'C', 'A', 'Main'], () => {}, '', 'Main C A Toast'],
  ['closing all', ['Main', 'A', 'Toast'], () => UIManager.closeAllWinBut(), 'Main hide, A hide', 'Toast'],
  ['closing dialogues', ['Main', 'A', 'C'], () => UIManager.closeAllDialogBut([WinStack.Win2]), 'A hide', 'Main C'],
  ['unknown types', ['A'], () => [UIManager.openWin(WinType.Speedup), UIManager.closeWin(9)], 'error, error', 'A'],
  ['a destroyed window frees its place', ['A', 'B'], () => get('B').destroy(), 'B hide, A shown', 'A'],
  ['a logout leaves nothing', ['Main', 'A', 'B'], initServices, 'Main hide, B hide', ''],
  [
    'what a closing window opens on the way back is closed too',
    ['A', 'B'],
    () => [once.set('B hide', () => open('A')), open('A')],
    'B hide, A init, A shown, A hide, A shown',
    'A',
  ],
  [
    'a closing window opens its successor',
    ['A'],
    () => [once.set('A hide', () => open('B')), close('A')],
    'A hide, B init, B shown',
    'B',
  ],
])('%s', (_, opened, act, story, left) => {
  for (const name of opened) open(name)
  EventManager.regEvent(EventType.UIStackEmpty, () => tell('empty'), {})
  // The result is dropped on purpose: it takes away what the opening told, so that the story
  // begins with `act`.
  news()
  act()
  // Gives `UIStackEmpty` its tick; without it no row could tell "empty".
  play(0.1)
  expect([news(), screen()]).toEqual([story, left])
})

// The second opening finds A shown already, so neither the 2 nor its callback arrives. Once B has
// covered A, the third brings back the same object: there is no second "A init", but its
// parameters become 3 and the callback runs, before `OpenWin` is raised.
test('only a window that was not shown takes new parameters and calls back', () => {
  traceEvents()
  const openA = (params: number) => UIManager.openWin(typeOf('A'), params, win => tell(`called with ${win.params}`))
  openA(1)
  openA(2)
  expect(news()).toBe('A init, A shown, called with 1, OpenWin A')
  open('B')
  expect(news()).toBe('visible, CloseWin A, A hide, B init, B shown, OpenWin B')
  openA(3)
  expect(news()).toBe('visible, CloseWin B, B hide, A shown, called with 3, OpenWin A')
})

test('a window knows whether it was opened or only comes back', () => {
  const told: boolean[] = []
  const steps = [() => open('A'), () => [open('B'), closeAlone('B')], () => [open('B'), open('A')]]
  for (const step of steps) {
    // Set before the step, because A is shown while the step runs. In the second step A is shown
    // by the closing of B, in the third by being opened itself, though it was covered by B both
    // times.
    once.set('A shown', () => told.push(get('A').comesBack))
    step()
  }
  expect(told).toEqual([false, true, false])
})

test('one closed object of a type is kept, for an hour', () => {
  // Tips pile up, so the two openings give two objects. `open` stands before `get` in the array
  // and is therefore evaluated first.
  const [lower, upper] = [1, 2].map(() => [open('Tip'), get('Tip')][1]!)
  close('Tip')
  expect([lower.destroyed, upper.destroyed]).toEqual([true, false])
  open('Tip')
  expect(get('Tip')).toBe(upper)
  close('Tip')

  const goneAfter = (minutes: number) => {
    // `vi.mocked` only changes the type, so `Date.now` must already be a mock here. The minutes
    // have to rise, as a destroyed window stays destroyed.
    vi.mocked(Date.now).mockReturnValue(minutes * 60_000)
    UIManager.clearCacheWins()
    return upper.destroyed
  }
  expect([59, 61].map(goneAfter)).toEqual([false, true])
})

test('the guide finds windows and their elements', () => {
  for (const name of ['A', 'C', 'Toast'] as const) open(name)
  const button = get('A').contentPane.addChild(Object.assign(new View(), { label: 'ok' }))
  const finds = (path: string) => UIManager.searchUIObject(path) === button
  // A path needs a window, by name or number, and a way inside it: "A" alone finds nothing, nor
  // does a name that no shown window has had.
  expect(['A:ok', '8:[0]', 'A', 'A:ok.deeper', 'C:ok', 'Nobody:ok'].filter(finds)).toEqual(['A:ok', '8:[0]'])
  expect((['A', 'C', 'Toast'] as const).filter(name => UIManager.isTopWin(typeOf(name)))).toEqual(['C'])
  open('B')
  // B covers A, so its elements are out of reach, while its name stays known from when it was
  // shown.
  expect([finds('A:ok'), UIManager.getWinId('A')]).toEqual([false, WinType.Bag])
})

test('parameters of the wrong type do not compile', () => {
  // @ts-expect-error: the content is a text
  UIManager.openWin(WinType.NotifyWin, { content: [] })
  // @ts-expect-error: it needs its parameters
  UIManager.openWin(WinType.NotifyWin)
  // @ts-expect-error: it takes none
  UIManager.openWin(WinType.ReconnectMask, 1)
})
