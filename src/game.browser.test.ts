/** The game's own page, from the first byte to the first screen and through logouts. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openPage } from '../test/browser/openPage.ts'

/**
 * Opened first where listeners, routes or an init script must be in place before the game makes
 * its first request; going to '/' then starts the game.
 */
const BLANK = '/tools/browser/blank.html'
const reached = (page: Page, state: string) => page.waitForSelector(`body[data-ready=${state}]`, { state: 'attached' })

test('the start fetches data, then music, complains of nothing, and its touch effect takes no touch away', async () => {
  const page = await openPage(BLANK)
  const complaints: string[] = []
  const files: string[] = []
  page.on('console', message => message.type() === 'error' && complaints.push(message.text()))
  page.on('request', request => files.push(request.url()))
  // Browsers keep 250 resource entries by default and drop the rest. Raised before the next page's
  // own scripts run, so a long start does not push out the entry looked for below.
  await page.addInitScript('performance.setResourceTimingBufferSize(10_000)')
  await page.goto('/')
  await reached(page, 'all')
  await page.waitForSelector('#splash', { state: 'hidden' })
  // Requests stand in the order they were made, so a higher index means a later one. Music that
  // was never asked for gives -1 and fails the check too.
  const music = files.findIndex(file => file.includes('loginBgm'))
  expect(music).toBeGreaterThan(files.findIndex(file => file.includes('tilemap/map')))
  const fetches = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(entry => entry.toJSON() as PerformanceResourceTiming),
  )
  // It is read a second time, from the browser's cache, to be unpacked on another thread.
  expect(fetches.filter(file => file.name.endsWith('loading.0.webp') && file.transferSize > 0)).toHaveLength(1)

  const touches = await page.evaluate(async () => {
    const { Engine, Input, Scene, Screen } = await import('/src/engine/index.ts')
    const { EventManager } = await import('/src/core/EventManager.ts')
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { EventType, WinType } = await import('/src/core/Define.ts')
    Engine.pause()
    const layer = Scene.getChildByName('effect')!
    const heard = { window: 0, arrow: 0 }
    const login = UIManager.getWin(WinType.LoginWin)!.contentPane
    login.onPress = () => heard.window++
    EventManager.regEvent(EventType.HideTouchArrow, () => heard.arrow++, heard)
    async function tap(x: number) {
      const shown = layer.children.length
      Input.press(1, { x, y: Screen.height - 250 })
      Input.release(1, { x, y: Screen.height - 250 })
      // The third argument of setTimeout is evaluated at once, so each round makes a step of zero
      // seconds and then waits 5 ms. The new effect can appear without ageing those already there.
      // If the number of nodes never changes, the loop runs until the test times out.
      while (layer.children.length === shown) await new Promise(resolve => setTimeout(resolve, 5, Engine.step(0)))
    }
    await tap(100)
    await tap(500)
    const first = [...layer.children]
    const places = first.map(node => node.toWorld({ x: 0, y: 0 }).x)
    // 4 × 0.2 = 0.8 seconds, after which both effects must have left the layer. The third tap then
    // has to show one of these two nodes again instead of a new one.
    for (let frame = 0; frame < 4; frame++) Engine.step(0.2)
    const left = layer.children.length
    await tap(300)
    const isReused = first.includes(layer.children[0])
    return { heard, places, left, isReused, onCanvas: Scene.getChildByName('Canvas')!.children.length }
  })
  // Three taps, each heard both by the window and through the event: neither lost a touch to the
  // effect.
  expect(touches).toEqual({ heard: { window: 3, arrow: 3 }, places: [100, 500], left: 0, isReused: true, onCanvas: 0 })
  expect(complaints).toEqual([])
})

test('after the initialisations of a logout nothing of the player is left, and all else runs once', async () => {
  const page = await openPage('/', { blind: true })
  await reached(page, 'all')
  const found = await page.evaluate(async () => {
    const { Audio, Engine, Scene } = await import('/src/engine/index.ts')
    const { Root } = await import('/src/gui/index.ts')
    const { EventType, RedPointType, WinType } = await import('/src/core/Define.ts')
    const { BridgeMgr } = await import('/src/core/BridgeMgr.ts')
    const { EventManager } = await import('/src/core/EventManager.ts')
    const { RedPointManager } = await import('/src/core/RedPointManager.ts')
    const { ResManager } = await import('/src/core/ResManager.ts')
    const { SoundManager } = await import('/src/core/SoundManager.ts')
    const { TimeManager } = await import('/src/core/TimeManager.ts')
    const { TimerManager } = await import('/src/core/TimerManager.ts')
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { Core } = await import('/src/core/initCore.ts')
    const { initMap } = await import('/src/map/initMap.ts')
    const { Module } = await import('/src/module/initModule.ts')
    const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
    const ask = () =>
      new Promise<{ destroyed: boolean }>(shown => UIManager.openWin(WinType.NotifyWin, { content: '你好' }, shown))
    const heard: string[] = []
    const hear = (what: string) => () => heard.push(what)

    const sounding = new Set<number>()
    const { play, stop } = Audio
    // The wrappers must stand before the music starts, or its id would be missed. An id stays in
    // `sounding` from play to stop, and the first play resolves the promise.
    await new Promise<void>(playing => {
      Audio.play = (...values) => {
        const id = play.apply(Audio, values)
        sounding.add(id)
        playing()
        return id
      }
      Audio.stop = id => {
        sounding.delete(id)
        stop.call(Audio, id)
      }
      SoundManager.stopMusic()
      SoundManager.play('Login')
    })
    const windows = [await ask(), await ask()]
    UIManager.closeWinAlone(WinType.NotifyWin)
    Engine.pause()
    EventManager.regEvent(EventType.GameResume, hear('old listener'), heard)
    // If this event outlived the logouts and reached the listener registered after them, `pause`
    // would be heard twice.
    EventManager.sendEvent(EventType.GamePause, undefined, true)
    TimerManager.scheduleForver(hear('old timer'), heard)
    BridgeMgr.regEvent('qq.group.add', hear('old native listener'), heard)
    RedPointManager.setRedPoint(RedPointType.Mail, true)

    // The same parts in the same order as in `startUp`, three times over, so that whatever an init
    // adds without removing its predecessor shows up as a surplus.
    for (let logout = 0; logout < 3; logout++) for (const part of [Core, initMap, Module]) part.init()

    EventManager.regEvent(EventType.GamePause, hear('pause'), heard)
    EventManager.regEvent(EventType.GameResume, hear('resume'), heard)
    // `game.clearCache` looks this method up at every call, so its timer, scheduled before the
    // logouts, now reports here.
    ResManager.clearCache = hear('clean-up')
    new ScriptedNative().callBack('qq.group.add')
    // These two reach the new listeners by way of `game.onHide` and `game.onShow`, whose
    // registration on the engine has to outlive the logouts.
    Engine.events.emit('hide')
    Engine.events.emit('show')
    const before = TimeManager.serverTime
    // 40 × 0.25 = 10 seconds: two clean-ups at one every 5 seconds, and 10 or 11 seconds on the
    // server clock. A clock driven twice would show about 20.
    for (let frame = 0; frame < 40; frame++) Engine.step(0.25)
    const left = {
      heard,
      seconds: TimeManager.serverTime - before,
      redPoints: RedPointManager.getRedPoint(RedPointType.Mail),
      windows: windows.filter(win => !win.destroyed).length + Root.instance.children.length,
      sounds: sounding.size,
      touchLayers: Scene.children.filter(node => node.name === 'effect').length,
    }
    Engine.resume()
    // The results are already taken; this proves that a window can still open, as otherwise the
    // promise would not resolve.
    await ask()
    return left
  })
  expect(found).toEqual({
    heard: ['pause', 'resume', 'clean-up', 'clean-up'],
    seconds: expect.toBeOneOf([10, 11]),
    redPoints: 0,
    windows: 0,
    sounds: 0,
    touchLayers: 1,
  })
})

// One file is withheld per run. The star at the end of the last name also matches a query behind
// it.
test.each([
  'src/game.ts',
  'catalog.json',
  'atlas/loading.0.webp',
  'tilemap/map.json',
  'src/module/login/loginWindows.ts*',
])('without %s the player gets a sentence, and a button that starts again', async file => {
  const page = await openPage(BLANK)
  await page.route(`**/${file}`, route => route.abort())
  await page.goto('/')
  await page.getByText('游戏没能启动').waitFor()
  // The file can be fetched again before the tap, so the second start can succeed.
  await page.unrouteAll()
  await page.getByRole('button').tap()
  await page.waitForSelector('#splash.gone', { state: 'attached' })
})
