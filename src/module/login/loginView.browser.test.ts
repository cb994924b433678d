/** From the login window into the game and back, against the real server. */
import { expect, test } from 'vitest'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { openBehindProxy } from '../../../test/browser/openBehindProxy.ts'
import { openPage } from '../../../test/browser/openPage.ts'
import type { ScriptedNative } from '../../../test/native/ScriptedNative.ts'
import { Player } from '../../../tools/browser/Player.ts'
import { CommonText } from '../../core/CommonText.ts'

/**
 * Exists in the page, not in the test's own process: only functions given to `evaluate` or
 * `waitForFunction` may use it, and only after the page has installed it.
 */
declare const native: ScriptedNative

test('two people register and take turns; every mistake is named, and no password is left anywhere', async () => {
  const page = await openPage('/', { blind: true })
  const logged: string[] = []
  let sockets = 0
  page.on('console', message => logged.push(message.text()))
  page.on('websocket', () => sockets++)
  const player = await Player.at(page)

  // The agreement is not ticked either, but the empty account is named first.
  await player.tap('LoginWin', 'btnLogin')
  await player.reads('用户名不能为空')
  await player.register('first', 'secret1')
  await player.isInGame()
  // Kept to prove that the second player does not get to see the first one's game.
  const firstPage = await player.texts()
  await player.logOut()

  // The same name with another password is a different form from the one that made the account, so
  // it is refused and not taken for a repeated attempt.
  await player.register('first', 'secret2')
  await player.reads('该账号已注册')
  await player.type('Register', 'account', 'second')
  // A refusal leaves the window open with both passwords in it, so only the name is new. Tab and
  // the first Enter move on to the two password fields, the second Enter submits.
  for (const key of ['Tab', 'Enter', 'Enter']) await page.keyboard.press(key)
  await player.isInGame()
  expect(await player.texts()).not.toEqual(firstPage)
  await player.logOut()

  await player.reads('second')
  // Registering never asks for the agreement, so the tick is still missing at this first login by
  // the form.
  await player.tap('LoginWin', 'btnLogin')
  await player.reads('请选中用户协议')
  await player.logIn('first', 'secret2')
  await player.reads('账号或密码错误')
  await player.fillIn('first', 'secret1')
  sockets = 0
  // The first press disables the login button, and `submit` must drop the other two.
  for (let press = 0; press < 3; press++) await page.keyboard.press('Enter')
  await player.isInGame()
  // One login takes two connections, to the login service and to the game server that its reply
  // names. A second attempt would raise the count.
  expect(sockets).toBe(2)
  // Both passwords contain "secret", so one search through the console and the storage covers
  // them.
  expect(logged.join() + (await page.evaluate(() => JSON.stringify(localStorage)))).not.toContain('secret')
})

test('a keyboard lifts the field into view, and a server that is gone leaves a question and live buttons', async () => {
  const { player, proxy } = await openBehindProxy()
  // No real keyboard opens here: the visible height is overwritten and the resize event sent by
  // hand, as a phone would do it.
  const leaveVisible = (height: number) =>
    player.page.evaluate(height => {
      Object.defineProperty(visualViewport, 'height', { value: height, configurable: true })
      visualViewport!.dispatchEvent(new Event('resize'))
    }, height)
  const atRest = await player.find('LoginWin', 'passwordInput')
  await player.tap('LoginWin', 'passwordInput')
  await leaveVisible(330)
  // With 330 pixels left, a field above 300 is still in view.
  expect((await player.find('LoginWin', 'passwordInput')).y).toBeLessThan(300)
  await leaveVisible(667)
  expect((await player.find('LoginWin', 'passwordInput')).y).toBe(atRest.y)

  await proxy.close()
  await player.logIn('anybody')
  await player.reads('连接服务器失败')
  // The retry meets the same dead server, so the question has to come back before it can be
  // declined.
  await player.tap('NotifyWin', 'sure')
  await player.tap('NotifyWin', 'cancel')
  for (const button of ['btnLogin', 'btnRegister']) expect((await player.find('LoginWin', button)).touchable).toBe(true)
})

test('a newcomer whose line breaks after the account was made gets in at the next tap', async () => {
  const { player, proxy } = await openBehindProxy()
  // For "early" the answer to the registration is lost, for "late" the answer to the login that
  // follows. In both cases the next tap is told that the name is taken, and has to log in with it
  // instead of stopping there.
  for (const [account, lost] of [
    ['early', SCProtos.RegisterAccount],
    ['late', SCProtos.Login],
  ] as const) {
    proxy.alter = (frame, id) => {
      // Other frames pass unchanged; the chosen one is dropped together with the connection.
      if (id !== lost) return [frame]
      proxy.cut()
      return []
    }
    await player.register(account)
    await player.reads(CommonText.Login.noAnswer)
    // The line must be whole again before the second tap, or that attempt would be cut as well.
    proxy.alter = frame => [frame]
    await player.tap('Register', 'sure')
    await player.isInGame()
    await player.logOut()
  }
})

test('in an app the platform says who plays, also after a failure, a switch and a refusal', async () => {
  const owner = await Player.at(await openPage('/', { blind: true }))
  // Makes the account that the platform names later; its token serves as the password.
  await owner.register('platformUser', 'token1')
  await owner.isInGame()
  await owner.page.goto('about:blank')

  // An empty page first, because the native side has to be installed before `main.ts` starts the
  // game.
  const page = await openPage('/tools/browser/blank.html', { blind: true })
  // An empty file announces no update, so no notice of one stands in the way.
  await page.route('**/update.txt', route => route.fulfill({ body: '' }))
  await page.evaluate(async () => {
    const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
    const { platformLogin } = await import('/test/native/platformLogin.ts')
    // With no user given, the first login by the platform fails and brings up the question about a
    // retry.
    Object.assign(globalThis, { native: ScriptedNative.install(platformLogin({})) })
    await import('/src/main.ts')
  })
  const player = await Player.at(page)
  await player.reads('防沉迷系统公告')
  await player.tap('NotifyWin', 'sure')
  await player.reads('登录失败，是否重试')
  expect(await player.texts()).not.toContain('新人注册')
  await page.evaluate(async () => {
    const { platformLogin } = await import('/test/native/platformLogin.ts')
    // Nobody has registered "stranger", so the switch to it ends in a refusal by the server.
    const [user, otherUser] = ['platformUser', 'stranger'].map(openId => ({ openId, token: 'token1' }))
    native.use(platformLogin({ user, otherUser }))
  })
  await player.tap('NotifyWin', 'sure')
  await player.isInGame()

  await page.evaluate(async () => (await import('/src/module/login/loginCtrl.ts')).loginCtrl.switchAccount())
  await player.sees('NotifyWin')
  await player.reads('账号或密码错误')
  // After the refusal the one button has to lead to the platform's exit, which is counted below.
  await page.evaluate(() => native.use({ 'sdk.login.exit': '' }))
  await player.tap('NotifyWin', 'sure')
  await page.waitForFunction(() => native.payloadsOf('sdk.login.exit').length === 1)
})
