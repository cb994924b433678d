/** Registrations, and windows whose code is still on its way. */
import { expect, test, vi } from 'vitest'
import {
  get,
  initServices,
  NAMES,
  type Name,
  nameOf,
  news,
  onScreen,
  open,
  play,
  registerAll,
  screen,
  Traced,
  tell,
  typeOf,
  WINDOWS,
} from '../../test/windows/tracedWindows.ts'
import { create, Packages } from '../gui/index.ts'
import { CommonBinder } from '../ui/Common/CommonBinder.ts'
import { UI_closeTips } from '../ui/Common/UI_closeTips.ts'
import { BaseComp } from './BaseComp.ts'
import { WinStack, WinType } from './Define.ts'
import { feature } from './feature.ts'
import { UIManager } from './UIManager.ts'

/**
 * `setImmediate` fires after the promise callbacks that are queued by then, and those they queue
 * in turn, so imports that have resolved get through their whole chain first.
 */
const settle = () => new Promise(resolve => setImmediate(resolve))

function lazyWindows(load: (name: Name) => Promise<object>) {
  // Only `Main` is registered as full. The key is the enum's name for the type, since `feature`
  // looks the type up by name again.
  const entryOf = (name: Name) => ({ stack: WINDOWS[name][1], full: name === 'Main', load: () => load(name) })
  return feature({ windows: Object.fromEntries(NAMES.map(name => [WinType[typeOf(name)], entryOf(name)])) })
}

/** Plays the same random steps for a seed, and tells what is on the screen and what comes to light below it. */
async function playRandomly(seed: number, register: () => void, letArrive: (name: Name) => void) {
  let state = seed
  const pick = <Item>(items: Item[]) => {
    // The same seed gives the same steps, which makes the two runs comparable. The product stays
    // far below 2 ** 53 and is therefore exact. A seed of 0 would stay 0 for good. Seed 1 gives
    // 48271, then 48271 >> 8 = 188, and 188 % 12 = 8 picks `closeWinAlone` as the first act.
    state = (state * 48271) % 2147483647
    return items[(state >> 8) % items.length]
  }
  const opens = (name: Name, step: number) => open(name, step)
  const acts: ((name: Name, step: number) => unknown)[] = [
    ...Array(7).fill(opens),
    name => UIManager.closeWin(typeOf(name)),
    name => UIManager.closeWinAlone(typeOf(name)),
    name => get(name)?.hide(),
    () => pick([() => UIManager.closeAllDialogBut(), () => UIManager.closeAllWinBut(), logOut])(),
    name => [letArrive(name), settle()][1],
  ]
  const logOut = () => [initServices(), register()]
  logOut()
  for (let step = 0; step < 25; step++) {
    await pick(acts)(pick(NAMES.filter(name => name !== 'Fly')), step)
  }
  // Whatever is still on its way arrives now. Otherwise windows that wait for their code would be
  // missing from the comparison.
  NAMES.forEach(letArrive)
  await settle()

  const seen: string[] = []
  // Hides the top window again and again and notes the screen each time, so that the windows
  // below, their order and their parameters are compared too.
  while (onScreen().length > 0) {
    seen.push(
      onScreen()
        .map(win => `${nameOf(win)} ${win.params} ${win instanceof Traced}`)
        .join(),
    )
    onScreen().at(-1)!.hide()
  }
  return seen
}

test('any order of opening, closing and logging out ends as it does with loaded code', async () => {
  for (let seed = 1; seed <= 200; seed++) {
    // New for each seed, as is the feature, so no code from an earlier round is there already. A
    // name whose import has not begun has no entry, and letting it arrive does nothing.
    const arrivals = new Map<Name, (module: object) => void>()
    const lazy = lazyWindows(name => new Promise(resolve => arrivals.set(name, resolve)))
    const late = await playRandomly(seed, lazy.init, name => arrivals.get(name)?.({ Traced }))
    expect(late, `seed ${seed}`).toEqual(await playRandomly(seed, registerAll, () => {}))
  }
  expect(news()).not.toContain('error')
})

test('windows that are asked for in the same millisecond lie as they came, and call back once shown', async () => {
  // With the clock standing still, the order cannot come from the time of the request.
  vi.mocked(Date.now).mockReturnValue(5)
  lazyWindows(async () => ({ Traced })).init()
  open('C')
  UIManager.closeWin(typeOf('C'))
  UIManager.openWin(typeOf('A'), 1, win => tell(`called with ${win.params}`))
  open('C')
  await settle()
  // `C` lies above `A`: its place is that of the second opening, as the first was closed before
  // the code came.
  expect([screen(), news()]).toEqual(['A C', 'C init, C shown, A init, A shown, called with 1'])
})

test('a failed import frees the place, and the next opening tries again', async () => {
  const load = vi.fn(async (_: Name) => ({ Traced }))
  lazyWindows(load).init()
  open('A')
  await settle()
  // Reading the news empties it, so the check below sees only what the failure causes.
  news()
  load.mockRejectedValueOnce(new Error('offline'))
  open('B')
  await settle()
  // `A` gave way when `B` was asked for, and comes back once the import has failed.
  expect([news(), screen()]).toEqual(['A hide, error, A shown', 'A'])
  open('B')
  await settle()
  expect(screen()).toBe('B')
})

test('code that was fetched ahead shows at once, also after a logout', async () => {
  const lazy = lazyWindows(async () => ({ Traced }))
  lazy.init()
  await UIManager.preloadWins()
  initServices()
  lazy.init()
  open('A')
  // Nothing is awaited after `open`, so the window must appear within the call. The second `init`
  // finds the code because `feature` makes its `Lazy` objects once, outside `init`.
  expect(news()).toBe('A init, A shown')
})

test('a window waits for the view classes of a package that it depends on', async () => {
  const binder = vi.fn(async () => ({ BaseBinder: { bindAll: () => tell('bound') } }))
  feature({ views: { package: 'Base', binder } }).init()
  // These window classes are already loaded, so only the view classes can hold a window back.
  registerAll()
  binder.mockRejectedValueOnce(new Error('offline'))
  open('A')
  await settle()
  play(0.1)
  expect([news(), screen(), UIManager.isWinStackEmpty()]).toEqual(['error', '', true])
  open('A')
  await settle()
  open('C')
  // The classes are bound once, and `C` needs no `settle` any more because they are there by then.
  expect(news()).toBe('bound, A init, A shown, C init, C shown')
})

test.each([false, true])('services start in their order; before the windows: %s', servicesFirst => {
  // `isWinFull` serves as a probe: it is true only once `Bag` has been registered with `full`,
  // which tells whether the service started before or after the windows.
  const service = (name: string) => ({ init: () => tell(`${name} ${UIManager.isWinFull(WinType.Bag)}`) })
  const windows = { Bag: { stack: WinStack.Win, full: true, load: async () => ({ Traced }) } }
  feature({ windows, services: [service('model'), service('controller')], servicesFirst }).init()
  expect(news()).toBe(`model ${!servicesFirst}, controller ${!servicesFirst}`)
})

test("a feature's own view class takes the place of the generated one", async () => {
  class Hint extends BaseComp(UI_closeTips) {
    protected override doInit() {
      tell(`built ${this.label}`)
    }
  }
  const binder = async () => ({ CommonBinder })
  // The module also exports a plain number, which must not disturb the search for view classes.
  feature({ views: { package: 'Common', binder, extensions: [async () => ({ Hint, other: 1 })] } }).init()
  await UIManager.preloadWins()
  // Stands in for the loaded package, so that `create` needs nothing but the URL to choose a
  // class.
  vi.spyOn(Packages, 'componentAt').mockReturnValue({ is: 'component' })
  create(Hint.URL)
  expect(news()).toBe('built closeTips')
})
