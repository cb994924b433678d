/** Somebody who plays a page of the development site, with real taps and real typing. */
import type { Page } from 'playwright-core'
import type { WinType } from '../../src/core/Define.ts'
import type { Component, TextView } from '../../src/gui/index.ts'
import type { Login } from '../client/Door.ts'

export type WinName = keyof typeof WinType

/** Then the village waits for its pictures to be baked. */
const ON_FIRST_RUN = 180_000
/** Sooner than this, the game takes the next tap for a part of the last one. */
const BETWEEN_TAPS_MS = 450

export class Player {
  private lastTap = 0

  private constructor(readonly page: Page) {}

  /** `page` has been sent to the game; this waits for its first screen. */
  static async at(page: Page) {
    await page.waitForSelector('body[data-ready=all]', { state: 'attached' })
    await page.waitForSelector('#splash', { state: 'hidden' })
    return new Player(page)
  }

  /** `page` has not started the game; the player goes straight into the village, past the login window. */
  static async enter(page: Page, login: Login) {
    await page.evaluate(async login => (await import('/tools/browser/page/enterGame.ts')).enterGame(login), login)
    const player = await Player.at(page)
    await player.isInGame()
    return player
  }

  /** Ends when the form has been sent. */
  async register(account: string, password = 'secret1') {
    await this.tap('LoginWin', 'btnRegister')
    await this.type('Register', 'account', account)
    await this.type('Register', 'pwd1', password)
    await this.type('Register', 'pwd2', password)
    await this.tap('Register', 'sure')
  }

  /** Fills the login form and ticks the agreement. */
  async fillIn(account: string, password = 'secret1') {
    await this.type('LoginWin', 'accountInput', account)
    await this.type('LoginWin', 'passwordInput', password)
    if (!(await this.find('LoginWin', 'togAgree')).selected) await this.tap('LoginWin', 'togAgree')
  }

  /** Ends when the button has been tapped. */
  async logIn(account: string, password?: string) {
    await this.fillIn(account, password)
    await this.tap('LoginWin', 'btnLogin')
  }

  async isInGame() {
    const isThere = async () => (await this.windows()).includes('MainWin')
    await this.until(isThere, 'MainWin', ON_FIRST_RUN)
    await this.leaves('LoginWin')
    await this.until(() => this.page.evaluate(isUncovered), 'the cover to go', ON_FIRST_RUN)
  }

  async logOut() {
    await this.askToLogOut()
    await this.sees('LoginWin')
  }

  /** As the settings window does it. */
  async askToLogOut() {
    await this.sees('MainWin')
    await this.page.evaluate(async () => (await import('/src/module/main/mainCtrl.ts')).mainCtrl.logoutGame())
  }

  /** Waits for the element, but not for it to be alive. */
  async tap(window: WinName, name: string) {
    const { x, y } = await this.aim(window, name)
    if (await this.page.evaluate(() => navigator.maxTouchPoints > 0)) await this.page.touchscreen.tap(x, y)
    else await this.page.mouse.click(x, y)
    this.lastTap = Date.now()
  }

  /** Both taps arrive before the server can answer the first. */
  async tapTwice(window: WinName, name: string) {
    const { x, y } = await this.aim(window, name)
    await this.page.evaluate(touchTwice, { clientX: x, clientY: y })
    this.lastTap = Date.now()
  }

  /** Replaces the field's text, and leaves the keyboard open. */
  async type(window: WinName, name: string, text: string) {
    if (!(await this.find(window, name)).isEditing) await this.tap(window, name)
    await this.page.keyboard.press('ControlOrMeta+A')
    await this.page.keyboard.press('Backspace')
    await this.page.keyboard.insertText(text)
  }

  /** Closes what lies over the village, and opens the window as the game does. */
  async open(window: WinName, params?: object) {
    await this.page.evaluate(openWindow, { window, params })
    await this.sees(window)
  }

  /** Sends a debug command. When it is over, all that the page has asked before has been answered too. */
  command(text: string) {
    return this.page.evaluate(sendCommand, text)
  }

  sees(window: WinName) {
    return this.until(async () => (await this.windows()).includes(window), window)
  }

  /** Waits until the window has gone. */
  leaves(window: WinName) {
    return this.until(async () => !(await this.windows()).includes(window), `the end of ${window}`)
  }

  /** Waits for these words in any window or toast. */
  reads(words: string) {
    return this.until(async () => (await this.texts()).some(text => text.includes(words)), `"${words}"`)
  }

  /** The middle of an element (`name` may be a path: "lb.task") in page pixels, and its state, once it is shown and rests. */
  find(window: WinName, name: string) {
    return this.until(() => this.page.evaluate(describe, { window, name }), `${window}:${name}`)
  }

  /** The shown windows, the lowest first. */
  async windows() {
    return (await this.page.evaluate(readScreen)).windows
  }

  async texts() {
    return (await this.page.evaluate(readScreen)).texts
  }

  private async aim(window: WinName, name: string) {
    await this.page.waitForTimeout(Math.max(0, this.lastTap + BETWEEN_TAPS_MS - Date.now()))
    return this.find(window, name)
  }

  private async until<Found>(look: () => Promise<Found>, what: string, patience = 60_000) {
    for (const end = Date.now() + patience; Date.now() < end; await this.page.waitForTimeout(30)) {
      const found = await look()
      if (found) return found
    }
    throw new Error(`Waited in vain for ${what}; the screen says: ${(await this.texts()).join(' | ')}`)
  }
}

/** Runs in the page. */
function touchTwice(where: { clientX: number; clientY: number }) {
  const touch = { ...where, bubbles: true, pointerType: 'touch', pointerId: 9 }
  // Made at once: the page may take long over the first.
  const events = ['pointerdown', 'pointerup', 'pointerdown', 'pointerup'].map(type => new PointerEvent(type, touch))
  for (const event of events) document.querySelector('canvas')!.dispatchEvent(event)
}

/** Runs in the page. */
async function openWindow({ window, params }: { window: WinName; params: unknown }) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  UIManager.closeAllDialogBut([])
  UIManager.openWin(WinType[window], params as never)
}

/** Runs in the page. */
async function sendCommand(text: string) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const { errorCode } = await new Promise<{ errorCode: number }>((resolve, reject) =>
    NetManger.send(CSProtos.GmCommand, { text }, resolve, reject),
  )
  if (errorCode) throw new Error(`The command was refused with ${errorCode}`)
  // It may have moved the server's clock.
  await new Promise<void>(resolve => mainCtrl.requestSystemTime(resolve))
}

/** Runs in the page. */
async function describe({ window, name }: { window: WinName; name: string }) {
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { findView } = await import('/src/gui/index.ts')
  const content = UIManager.getWin(WinType[window])?.contentPane
  const view = content && (findView(content, name) as (Component & { isEditing?: boolean }) | undefined)
  if (!view?.shown) return undefined
  const look = () => {
    // What has not been drawn yet takes no taps.
    Engine.step(0)
    return view.rectIn()
  }
  const before = look()
  // An opening window grows, and a finger aimed at where its button was would miss. The test may have stopped the engine.
  await new Promise<void>(resolve => {
    const onFrame = () => {
      Engine.events.off('update', onFrame)
      resolve()
    }
    Engine.events.on('update', onFrame)
    setTimeout(onFrame, 500)
  })
  const { x, y, width, height } = look()
  const moved = Math.hypot(x + width / 2 - before.x - before.width / 2, y + height / 2 - before.y - before.height / 2)
  // Some buttons sway all the time.
  if (!view.shown || moved > 5) return undefined
  const { top } = Engine.renderer.canvas.getBoundingClientRect()
  const { selected, touchable, isEditing } = view
  return { x: (x + width / 2) * Screen.scale, y: top + (y + height / 2) * Screen.scale, selected, touchable, isEditing }
}

/** Runs in the page. */
async function isUncovered() {
  const { getCanvas } = await import('/src/core/getCanvas.ts')
  return getCanvas().children.length === 0
}

/** Runs in the page. */
async function readScreen() {
  const { TextView } = await import('/src/gui/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const shown = UIManager.getWinList().filter(win => win.contentPane)
  const textsIn = (view: { children: unknown[] }): string[] =>
    view instanceof TextView ? (view.shown ? [view.text] : []) : (view.children as TextView[]).flatMap(textsIn)
  return { windows: shown.map(win => WinType[win.winType]), texts: shown.flatMap(textsIn) }
}
