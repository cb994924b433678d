/** Runs in a page: what its player sees, and how time passes while he waits for it. */
import { WinType } from '../../../src/core/Define.ts'
import { getCanvas } from '../../../src/core/getCanvas.ts'
import { NetManger } from '../../../src/core/NetManger.ts'
import { UIManager } from '../../../src/core/UIManager.ts'
import { Assets, Engine, Screen } from '../../../src/engine/index.ts'
import { type Component, findView, TextView } from '../../../src/gui/index.ts'
import type { WinName } from '../Player.ts'

/** Sooner than this, the game takes the next tap for a part of the last one. */
const BETWEEN_TAPS_MS = 450
/** Of a frame that is played ahead. */
const FRAME_MS = 50

let lastTap = -Infinity
// On a busy machine a finger is lifted long after it has landed, and only then the game acts.
addEventListener('pointerup', () => (lastTap = performance.now()))

/** What can be waited for: each is false or nothing until it is there. */
const SIGHTS = {
  shows: (window: WinName) => windows().includes(window),
  hides: (window: WinName) => !windows().includes(window),
  stands,
  isLeft: (window: WinName) => !stands(window),
  reads: (words: string) => texts().some(text => text.includes(words)),
  isUncovered: () => getCanvas().children.length === 0,
  find,
}
/** One of them, and what it asks for. */
export type Question = [name: keyof typeof SIGHTS, ...details: string[]]

/** Looks again and again for a second. */
export async function watchFor([name, ...details]: Question, mayHurry: boolean) {
  const look = SIGHTS[name] as (...details: string[]) => unknown
  for (const start = performance.now(); performance.now() - start < 1000; await letTimePass(mayHurry)) {
    const found = await look(...details)
    if (found) return found
  }
}

export async function wait(milliseconds: number, since = performance.now()) {
  while (performance.now() - since < milliseconds) await letTimePass()
}

export const waitAfterTap = () => wait(BETWEEN_TAPS_MS, lastTap)

/** The shown windows, the lowest first. */
export const windows = () => shown().map(win => WinType[win.winType] as WinName)

export const texts = () => shown().flatMap(textsIn)

/** One that flies back into its button has been left. */
function stands(window: WinName) {
  const win = UIManager.getWin(WinType[window])
  return !!win?.contentPane && win.isShowing && !win.isAnimating
}

const shown = () => UIManager.getWinList().filter(win => win.contentPane)

const textsIn = (view: { children: unknown[] }): string[] =>
  view instanceof TextView ? (view.shown ? [view.text] : []) : (view.children as TextView[]).flatMap(textsIn)

/** The middle of an element in page pixels, and its state. */
export interface Spot {
  x: number
  y: number
  selected?: boolean
  touchable: boolean
  isEditing?: boolean
}

/** Once it is shown and rests. */
async function find(window: WinName, name: string): Promise<Spot | undefined> {
  const content = UIManager.getWin(WinType[window])?.contentPane
  const view = content && (findView(content, name) as (Component & { isEditing?: boolean }) | undefined)
  if (!view?.shown) return undefined
  const look = () => {
    // What has not been drawn yet takes no taps.
    Engine.step(0)
    return view.rectIn()
  }
  const before = look()
  // An opening window grows, and a finger aimed at where its button was would miss.
  await nextFrame()
  const { x, y, width, height } = look()
  const moved = Math.hypot(x + width / 2 - before.x - before.width / 2, y + height / 2 - before.y - before.height / 2)
  // Some buttons sway all the time.
  if (!view.shown || moved > 5) return undefined
  const { top } = Engine.renderer.canvas.getBoundingClientRect()
  const { selected, touchable, isEditing } = view
  return { x: (x + width / 2) * Screen.scale, y: top + (y + height / 2) * Screen.scale, selected, touchable, isEditing }
}

/** The test may have stopped the engine. */
async function nextFrame() {
  if (globalThis.runAhead) return globalThis.runAhead(FRAME_MS)
  await new Promise<void>(resolve => {
    const onFrame = () => {
      Engine.events.off('update', onFrame)
      resolve()
    }
    Engine.events.on('update', onFrame)
    setTimeout(onFrame, 500)
  })
}

/** What moves need not take its time, where the page has a time of its own. What comes over the line does. */
async function letTimePass(mayHurry = true) {
  const hurry = mayHurry && !awaitsOthers() ? globalThis.runAhead : undefined
  hurry?.(FRAME_MS)
  await new Promise(resolve => setTimeout(resolve, hurry ? 0 : 20))
}

function awaitsOthers() {
  const socket = Reflect.get(NetManger, '_webSocket') as WebSocket | undefined
  return !NetManger.requests.isIdle || socket?.readyState === WebSocket.CONNECTING || !Assets.isIdle
}
