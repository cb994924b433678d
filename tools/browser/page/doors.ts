/**
 * Runs in a page: a player who taps everything that he sees, follows each way that leads on, and comes back. It tells
 * where he doesn't find the window that he has left. Frames are stepped by hand, so a minute of play takes a second.
 */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { BaseWindow } from '../../../src/core/BaseWindow.ts'
import { EventType, WinStack, WinType } from '../../../src/core/Define.ts'
import { EventManager } from '../../../src/core/EventManager.ts'
import { getCanvas } from '../../../src/core/getCanvas.ts'
import { NetManger } from '../../../src/core/NetManger.ts'
import { UIManager } from '../../../src/core/UIManager.ts'
import { isDialogLayer } from '../../../src/core/windows/ShowOrder.ts'
import { Engine, Screen } from '../../../src/engine/index.ts'
import { TextView, View } from '../../../src/gui/index.ts'
import { mapMgr } from '../../../src/map/mapMgr.ts'
import { answersTaps, EXIT, middleOf, touchedIn, viewsIn, waysOut } from './waysOut.ts'

export interface Journey {
  /** Where it starts; closes nothing itself. */
  start(): void
  /** What closes a window, if that is neither a button for closing nor a tap beside it. */
  exits: Record<string, string | undefined>
}

interface Door {
  name: string
  view: View
}

/** Of a frame, in seconds. */
const STEP = 1 / 15
/** From a tap until nothing moves any more, if no answer is awaited. */
const CALM_SECONDS = 0.7
const PATIENCE_SECONDS = 60
const MOST_WINDOWS = 6
const NO_DOOR = /logout|delete/i
/** Requests that change nothing. */
const QUESTION = /^(?!Change).*(Data|List|Info|Time|Record|Count|Value)$/

const names = Object.fromEntries(Object.entries(CSProtos).map(([name, id]) => [id, name]))

/** Where each door that was tried leads to. */
const doors = new Map<string, WinType | undefined>()
/** Doors that show others in the same window. */
const pages = new Set<string>()
/** Doors that were taken, with the window before theirs: the way back may depend on both. */
const followed = new Set<string>()
/** Windows that closed before all of their doors were tried. */
const unfinished = new Set<WinType>()
/** Windows whose doors are being tried, also those that have closed since: some lead to each other for ever. */
let begun: WinType[] = []
let exits: Journey['exits'] = {}
let changes = 0
let touches = 0

const { send } = NetManger
NetManger.send = (id, ...rest: unknown[]) => {
  if (!QUESTION.test(names[id])) changes++
  return (send as (...all: unknown[]) => void).call(NetManger, id, ...rest)
}

/** Gives what a player would frown at. */
export async function explore(journey: Journey) {
  Engine.pause()
  exits = journey.exits
  const faults: string[] = []
  try {
    for (let [before, isDone] = [-1, false]; !isDone && doors.size > before; ) {
      before = doors.size
      await goHome()
      journey.start()
      await calm()
      begun = [topWindow().winType]
      isDone = await tryDoors([topWindow()], faults)
    }
    await goHome()
  } catch (error) {
    faults.push(String(error))
  }
  return faults
}

/** `way` holds the windows that the player has come through. False if the last one closed before all its doors were tried. */
async function tryDoors(way: BaseWindow[], faults: string[]) {
  const here = way.at(-1)!
  const turned = new Set<string>()
  // Its last doors may lie on another page than the one that shows first.
  const nextPage = () =>
    doorsIn(here.contentPane, '').find(door => pages.has(keyOf(here, door)) && !turned.has(door.name))
  const next = unfinished.has(here.winType) ? () => nextDoor(way) ?? nextPage() : () => nextDoor(way)
  unfinished.add(here.winType)
  for (let door = next(); door; door = next()) {
    const shown = namesIn(here)
    turned.add(door.name)
    const [before, asked] = [textsOf(here), changes]
    await touch(middleOf(door.view))
    const there = topWindow()
    const wayBack = way.filter(isKept)
    const isElsewhere = there !== wayBack.at(-1)
    doors.set(keyOf(here, door), isElsewhere ? there.winType : undefined)
    followed.add(stepOf(way, keyOf(here, door)))
    if (there === here && !namesIn(here).every(name => shown.includes(name))) pages.add(keyOf(here, door))
    if (isElsewhere && wayBack.length > 0) {
      if (way.length < MOST_WINDOWS) {
        begun.push(there.winType)
        await tryDoors([...wayBack, there], faults)
        begun.pop()
      }
      const path = `${way.map(nameOf).join(' > ')} > ${door.name} > ${nameOf(there)}`
      for (const fault of await faultsOnReturn(wayBack)) faults.push(`${path}: ${fault}`)
      if (topWindow() === here && changes === asked) {
        const changed = differences(before, textsOf(here))
        if (changed) faults.push(`${path}: ${changed}`)
        if (!(await leadsTo(there.winType, way, door))) faults.push(`${path}: leads nowhere the second time`)
      }
    }
    if (topWindow() !== here) return false
  }
  unfinished.delete(here.winType)
  return true
}

/** The player stands where he was before, sees the truth, and nothing else is open. */
async function faultsOnReturn(way: BaseWindow[]) {
  const here = way.at(-1)!
  await goBackTo(way)
  if (!isKept(here)) return []
  if (topWindow() !== here) return [`back at ${nameOf(topWindow())}`]
  const strange = shownDialogs().filter(win => !way.includes(win))
  const before = textsOf(here)
  EventManager.sendEvent(EventType.StateRenewed)
  await calm()
  const stale = isKept(here) && differences(before, textsOf(here))
  return [...strange.map(win => `${nameOf(win)} is left open`), ...(stale ? [`${stale} when asked anew`] : [])]
}

/** Comes back at once. */
async function leadsTo(target: WinType, way: BaseWindow[], { name, view }: Door) {
  // The rows of a list may have been made anew.
  const again = view.shown ? view : doorsIn(way.at(-1)!.contentPane, '').find(door => door.name === name)?.view
  if (again) await touch(middleOf(again))
  const isThere = topWindow().winType === target
  await goBackTo(way)
  return isThere
}

/** Closes with taps what lies over the windows that the player has come through. */
async function goBackTo(way: BaseWindow[]) {
  for (let turn = 0; turn < 12 && isKept(way.at(-1)!) && !way.includes(topWindow()); turn++) await leave(topWindow())
}

/** Home from wherever the player is: another village, a room, the layout. */
async function goHome() {
  for (let turn = 0; topWindow()?.winType !== WinType.MainWin; turn++) {
    if (turn > 60) throw new Error(`No way home from ${UIManager.getWinList().map(nameOf)}`)
    await leave(topWindow())
  }
}

/** The first tap may only close a page of it. */
async function leave(win: BaseWindow) {
  // While a building is being placed, the way out lies on the map.
  if (mapMgr.modes.isLayingOut && win.winType === WinType.LayoutWin) return void mapMgr.modes.abandonLayout()
  for (let turn = 0; turn < 3; turn++) {
    for (const place of waysOut(win, exits[nameOf(win)])) {
      await touch(place)
      if (topWindow() !== win) return
    }
  }
  throw new Error(`${nameOf(win)} can't be left`)
}

/**
 * One that was not tried yet, or leads to a window in which there are such. Ways are followed anew from each window that
 * the player may have come from.
 */
function nextDoor(way: BaseWindow[]) {
  const win = way.at(-1)!
  const isNext = (key: string) => {
    const target = doors.get(key)
    if (target === undefined || begun.includes(target)) return false
    return unfinished.has(target) || !followed.has(stepOf(way, key))
  }
  return doorsIn(win.contentPane, '').find(door => {
    const key = keyOf(win, door)
    const isNew = !doors.has(key) && !EXIT.test(door.name) && !NO_DOOR.test(door.name)
    return (isNew || isNext(key)) && touchedIn(door.view) === door.view
  })
}

const stepOf = (way: BaseWindow[], key: string) => `${way.length > 1 ? nameOf(way.at(-2)!) : ''} > ${key}`

const namesIn = (win: BaseWindow) => doorsIn(win.contentPane, '').map(({ name }) => name)

const keyOf = (win: BaseWindow, door: Door) => `${nameOf(win)}:${door.name}`

function doorsIn(view: View, path: string): Door[] {
  return view.children.flatMap((child, index) => {
    if (!(child instanceof View) || !child.shown || !child.touchable) return []
    // The first of a list's rows stands for all: they have the same name.
    const name = `${path}${path && '.'}${child.label || index}`
    return [...(answersTaps(child) ? [{ name, view: child }] : []), ...doorsIn(child, name)]
  })
}

async function touch({ x, y }: { x: number; y: number }) {
  // Between two taps there is always enough time that they are no double tap.
  globalThis.runAhead!(1000)
  const canvas = Engine.renderer.canvas as unknown as HTMLCanvasElement
  const { left, top } = canvas.getBoundingClientRect()
  const pointerId = ++touches
  const place = { clientX: left + x * Screen.scale, clientY: top + y * Screen.scale }
  for (const type of ['pointerdown', 'pointerup']) {
    canvas.dispatchEvent(new PointerEvent(type, { ...place, bubbles: true, pointerType: 'touch', pointerId }))
  }
  await calm()
}

async function calm() {
  for (let seconds = 0; seconds < CALM_SECONDS || !isCalm(); seconds += STEP) {
    if (seconds > PATIENCE_SECONDS) throw new Error(`Never calm: ${UIManager.getWinList().map(nameOf)}`)
    Engine.step(STEP)
    for (const dialog of document.querySelectorAll('dialog')) dialog.close()
    // What comes over the line doesn't come faster than usual.
    await new Promise(resolve => setTimeout(resolve, seconds < CALM_SECONDS ? 0 : 1000 * STEP))
  }
}

/** Everything is answered and loaded, and nothing covers the way to another village. */
const isCalm = () =>
  NetManger.requests.isIdle &&
  getCanvas().children.length === 0 &&
  UIManager.getWinList().every(win => win.contentPane && !win.isAnimating) &&
  !!topWindow()?.contentPane.touchable

const shownDialogs = () => UIManager.getWinList().filter(win => isDialogLayer(win.winStack))

const topWindow = () => UIManager.getWinList([WinStack.MsgTip, WinStack.MainEffect]).at(-1)!

const isKept = (win: BaseWindow) => {
  const { layers } = UIManager as unknown as { layers: { stacks: Map<unknown, BaseWindow[]> } }
  return [...layers.stacks.values()].some(stack => stack.includes(win))
}

const nameOf = (win: BaseWindow) => WinType[win.winType]

function textsOf(win: BaseWindow) {
  const texts = viewsIn(win.contentPane).flatMap(view => (view instanceof TextView ? view.text : []))
  return texts.map(text => text.replaceAll(/[\d.万/%+:\s-]+/g, '')).filter(Boolean)
}

function differences(before: string[], after: string[]) {
  const gone = before.filter(text => !after.includes(text))
  const come = after.filter(text => !before.includes(text))
  return gone.length + come.length > 0 ? `"${gone.slice(0, 4)}" has become "${come.slice(0, 4)}"` : ''
}
