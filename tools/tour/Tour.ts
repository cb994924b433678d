/** Opens every registered window of the game, looks for what a player would stumble over, and leaves it with a tap. */
import type { Component, View } from '../../src/gui/index.ts'
import type { Player, WinName } from '../browser/Player.ts'
import { STOPS, type Stop } from './stops.ts'

export interface Sight {
  window: WinName
  /** What a player would stumble over. */
  problems: string[]
}

/** Always there, or never in a grown village; and those that a talk or the guide shows at one place of the screen. */
const NO_STOPS: WinName[] = [
  ...([
    'MainWin',
    'MainEffectView',
    'TipsMsg',
    'LoginWin',
    'Register',
    'ReconnectMask',
    'RealName',
    'RookieWin',
  ] as const),
  ...(['GuideTalk', 'GuideMask', 'GuideExWin', 'StorylineMultiWin'] as const),
]
/** On a first run a window waits for its pictures to be baked. */
const PATIENCE_SECONDS = 180
const PATIENCE_MS = 20_000
const BEFORE_TAP_MS = 450

/** The window stands open while its sight is looked at. Without names, all are visited. */
export async function* tour(player: Player, names: WinName[] = []): AsyncGenerator<Sight> {
  const { page } = player
  const complaints: string[] = []
  page.on('console', message => message.type() === 'error' && complaints.push(message.text()))
  page.on('pageerror', error => complaints.push(String(error)))

  const registered = await page.evaluate(readRegistered)
  const isWanted = (window: WinName) => (names.length > 0 ? names.includes(window) : !NO_STOPS.includes(window))
  for (const window of registered.filter(isWanted)) {
    const stop = STOPS[window]
    const problems = stop ? await visit(player, window, stop) : ['is missing in the tour']
    yield { window, problems: [...problems, ...complaints.splice(0)] }
    if (stop && problems.length === 0 && !(await leave(player, window, stop))) {
      yield { window, problems: ["can't be left"] }
    }
  }
}

async function visit(player: Player, window: WinName, { reach, make, params, passes }: Stop) {
  const { page } = player
  if (reach) await page.evaluate(reach)
  else await page.evaluate(open, { window, params, make: make && String(make) })
  if (!(await player.notices(['stands', window], PATIENCE_SECONDS))) return ['does not open']
  return passes ? [] : page.evaluate(findGaps, window)
}

async function leave(player: Player, window: WinName, { passes, exit }: Stop) {
  const { page } = player
  if (passes) return player.notices(['isLeft', window], PATIENCE_SECONDS)
  // It may still be growing, so the place of its button is asked for again each time.
  const end = Date.now() + PATIENCE_MS
  for (let turn = 0; Date.now() < end; turn++) {
    // No double tap; and a window that has just come is not in its place yet.
    await player.wait(BEFORE_TAP_MS)
    const exits = await page.evaluate(findExits, { window, exit })
    if (!exits) return true
    const { x, y } = exits[turn % exits.length]
    await page.mouse.click(x, y)
    if (await player.notices(['isLeft', window], 1)) return true
  }
  return false
}

/** Runs in the page. */
async function readRegistered() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  return (Object.keys(WinType) as WinName[]).filter(name => UIManager.isWinRegistered(WinType[name]))
}

/** Runs in the page. */
async function open({ window, params, make }: { window: WinName; params?: unknown; make?: string }) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  // The answer to what the last window has asked may open another one.
  await new Promise<void>(resolve => NetManger.requests.whenAnswered(resolve))
  UIManager.closeAllDialogBut([])
  UIManager.openWin(WinType[window], make ? await new Function(`return (${make})()`)() : params)
}

/** Runs in the page: texts whose places were not filled, and windows without a word. */
async function findGaps(window: WinName) {
  const { TextView } = await import('/src/gui/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const textsIn = (view: View | Component): string[] =>
    view instanceof TextView ? (view.shown ? [view.filledText] : []) : (view.children as View[]).flatMap(textsIn)
  const content = UIManager.getWin(WinType[window])?.contentPane
  if (!content) return ['closes by itself']
  const texts = textsIn(content)
  const gaps = texts.filter(text => /\{\w*\}|undefined|NaN|null|Infinity|\[object/.test(text))
  return [...gaps.map(text => `says "${text}"`), ...(texts.some(text => text.trim()) ? [] : ['says nothing'])]
}

/** Runs in the page, and gives places on it; none if the window has left in the meantime, as it may on a busy machine. */
async function findExits({ window, exit }: { window: WinName; exit?: string }) {
  const { Screen } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { waysOut } = await import('/tools/browser/page/waysOut.ts')
  const standing = UIManager.getWin(WinType[window])
  return standing && waysOut(standing, exit).map(({ x, y }) => ({ x: x * Screen.scale, y: y * Screen.scale }))
}
