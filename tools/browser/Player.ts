/** Somebody who plays a page of the development site, with real taps and real typing. */
import type { Page } from 'playwright-core'
import type { WinType } from '../../src/core/Define.ts'
import type { Login } from '../client/Door.ts'
import type { Question, Spot } from './page/sight.ts'

export type WinName = keyof typeof WinType

/** Then the village waits for its pictures to be baked. */
const SECONDS_ON_FIRST_RUN = 180
/** What no movement has brought until then comes from elsewhere, and that takes real time. */
const SECONDS_OF_MOVEMENT = 15

export class Player {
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
    await this.until(['shows', 'MainWin'], SECONDS_ON_FIRST_RUN)
    await this.leaves('LoginWin')
    await this.until(['isUncovered'], SECONDS_ON_FIRST_RUN)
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
  }

  /** Both taps arrive before the server can answer the first. */
  async tapTwice(window: WinName, name: string) {
    const { x, y } = await this.aim(window, name)
    await this.page.evaluate(touchTwice, { clientX: x, clientY: y })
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
    return this.until(['shows', window])
  }

  /** Waits until the window has gone. */
  leaves(window: WinName) {
    return this.until(['hides', window])
  }

  /** Waits for these words in any window or toast. */
  reads(words: string) {
    return this.until(['reads', words])
  }

  /** The middle of an element (`name` may be a path: "lb.task") in page pixels, and its state, once it is shown and rests. */
  find(window: WinName, name: string) {
    return this.until<Spot>(['find', window, name])
  }

  /** The shown windows, the lowest first. */
  windows() {
    return this.page.evaluate(async () => (await import('/tools/browser/page/sight.ts')).windows())
  }

  texts() {
    return this.page.evaluate(async () => (await import('/tools/browser/page/sight.ts')).texts())
  }

  /** Lets the page's time pass, which may run ahead of the real one. */
  wait(milliseconds: number) {
    return this.page.evaluate(async time => (await import('/tools/browser/page/sight.ts')).wait(time), milliseconds)
  }

  /** Sooner, the game would take the next tap for a part of the last one. */
  waitAfterTap() {
    return this.page.evaluate(async () => (await import('/tools/browser/page/sight.ts')).waitAfterTap())
  }

  /** Gives what has been found, or nothing after so many seconds of the page. */
  async notices<Found = true>(question: Question, seconds: number) {
    for (let second = 0; second < seconds; second++) {
      const found = await this.page.evaluate(watch, { question, mayHurry: second < SECONDS_OF_MOVEMENT })
      if (found) return found as Found
    }
  }

  private async aim(window: WinName, name: string) {
    await this.waitAfterTap()
    return this.find(window, name)
  }

  private async until<Found>(question: Question, seconds = 60) {
    const found = await this.notices<Found>(question, seconds)
    if (found) return found
    throw new Error(`Waited in vain: ${question.join(' ')}; the screen says: ${(await this.texts()).join(' | ')}`)
  }
}

/** Runs in the page. */
async function watch({ question, mayHurry }: { question: Question; mayHurry: boolean }) {
  const { watchFor } = await import('/tools/browser/page/sight.ts')
  return watchFor(question, mayHurry)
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
