/** The engine in a real page: fingers, the mouse, the notch, turning and hiding. */
import type { Container } from 'pixi.js'
import { expect, test } from 'vitest'
import { openPage } from '../../test/browser/openPage.ts'
import { showNotch } from '../../tools/browser/showNotch.ts'

test('real fingers and the mouse reach views and the map, before any frame', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const log = await page.evaluateHandle(async () => {
    const { Align, Engine, Node, Scene, ViewLayer } = await import('/src/engine/index.ts')
    Engine.pause()
    await Engine.start()
    const log: string[] = []
    const map = Scene.addChild(new Node(), 1)
    map.addComponent(Align)
    map.on('click', ({ point }) => log.push(`map ${point.x} ${point.y}`))
    map.on('touchMove', ({ all, delta }) => log.push(`${all.length} fingers ${delta.x}`))
    map.on('wheel', ({ delta }) => log.push(`wheel ${Math.sign(delta)}`))
    const field = document.body.appendChild(document.createElement('input'))
    const button: Container = Reflect.construct(map.display.constructor, [])
    Object.assign(button, { eventMode: 'static', hitArea: { contains: (x: number, y: number) => x < 200 && y < 100 } })
    button.on('pointertap', ({ global }) => {
      log.push(`button ${global.x} ${global.y}`)
      field.focus()
    })
    Scene.addChild(new ViewLayer(button), 3)
    return log
  })
  const focused = () => page.evaluate(() => document.activeElement?.tagName)
  await page.touchscreen.tap(50, 40)
  expect(await focused()).toBe('INPUT')
  await page.touchscreen.tap(50, 600)
  expect(await focused()).toBe('BODY')

  const session = await page.context().newCDPSession(page)
  const fingers = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x, id) => ({ id, x, y: 300 })) })
  await fingers('touchStart', 100, 200)
  await fingers('touchMove', 100, 250)
  await fingers('touchEnd')
  await page.mouse.click(20, 30)
  await page.mouse.move(200, 300)
  await page.mouse.wheel(0, 100)
  await expect
    .poll(() => log.jsonValue())
    .toEqual(['button 100 80', 'map 100 134', '2 fingers 100', 'button 40 60', 'wheel 1'])
})

test('it follows the notch, a turned phone and the background', async () => {
  const page = await openPage('/tools/browser/blank.html', { deviceScaleFactor: 3 })
  await showNotch(page)
  const engine = await page.evaluateHandle(async () => {
    const { Engine, Screen } = await import('/src/engine/index.ts')
    await Engine.start()
    return { Engine, Screen }
  })
  const sizes = () =>
    engine.evaluate(({ Engine, Screen }) => [Screen.width, Screen.height, Engine.renderer.canvas.width])
  expect(await sizes()).toEqual([750, 1334, 750])
  expect(await engine.evaluate(({ Screen }) => Screen.safeArea)).toEqual({ x: 0, y: 68, width: 750, height: 1172 })
  await page.setViewportSize({ width: 600, height: 300 })
  await expect.poll(sizes).toEqual([2400, 1200, 1200])

  const log = await engine.evaluate(async ({ Engine }) => {
    const log: string[] = []
    for (const event of ['hide', 'show', 'update'] as const) Engine.events.on(event, () => log.push(event))
    for (const [hidden, notice] of [
      [true, 'pagehide'],
      [false, 'pageshow'],
    ] as const) {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
      dispatchEvent(new Event(notice))
      for (let refresh = 0; refresh < 4; refresh++) await new Promise(requestAnimationFrame)
    }
    return log
  })
  expect(log.slice(0, 3)).toEqual(['hide', 'show', 'update'])
})
