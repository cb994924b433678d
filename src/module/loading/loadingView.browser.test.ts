/** The loading views with their real prefabs, inside a scripted app. */
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

/**
 * Runs the real views in a browser page and compares what they show with fixed expectations. The
 * first test starts the whole game on a scripted native side and answers each prompt with the same
 * button; the second opens the cover of the map. The functions given to `page.evaluate` run inside
 * the page, so they import what they need there and return plain data.
 */
const OFFER = '发现新版本，大小：700KB\n是否更新？'
const AGAIN = '更新失败，是否重试？'

/** Runs in the page: starts the game and presses the same button on every prompt, until the game restarts or ends. */
async function answerPrompts({ failures, button }: { failures: number; button: string }) {
  const { Engine, Input, Label, Platform } = await import('/src/engine/index.ts')
  const { getCanvas } = await import('/src/core/getCanvas.ts')
  const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
  const { Scripts } = await import('/test/native/Scripts.ts')
  // Must come before `main.ts` is imported: `loadingUpdate` looks for the update service as soon
  // as it is created.
  const native = ScriptedNative.install(Scripts.hotUpdate({ failures }))
  const told: string[] = []
  Platform.restart = () => void told.push('restart')
  Platform.exit = () => void told.push('exit')
  await import('/src/main.ts')
  const part = (path: string) => getCanvas().children[0]?.find(`ui/${path}`)
  const textOf = (path: string) => part(path)!.getComponent(Label)!.text
  while (!part('tips')?.active) await new Promise(requestAnimationFrame)

  Engine.pause()
  // The loop neither waits nor steps the engine, so the next prompt has to be up by the time the
  // click returns.
  while (part('tips')!.active) {
    told.push(textOf('tips/desc'))
    const middle = part(`tips/${button}`)!.toWorld({ x: 0, y: 0 })
    Input.press(1, middle)
    Input.release(1, middle)
  }
  // The restart follows one second after the last result. At 0.9 seconds the text can still be
  // read before it; two more steps of 0.2 reach 1.3 and let the restart happen.
  Engine.step(0.9)
  told.push(textOf('progress/percent'))
  for (let frame = 0; frame < 2; frame++) Engine.step(0.2)
  const [first] = native.calls.filter(call => !call.name.startsWith('log.'))
  return { told, first, retries: native.payloadsOf('update.retry').length }
}

// With nine failures the view offers four retries. The fifth failure uses none, and the game
// restarts although only half was downloaded.
test.each([
  [0, 'btnCancel', [OFFER, 'exit', ''], 0],
  [1, 'btnOk', [OFFER, AGAIN, '700KB/700KB', 'restart'], 1],
  [9, 'btnOk', [OFFER, AGAIN, AGAIN, AGAIN, AGAIN, '350KB/700KB', 'restart'], 4],
])('an update that fails %d times, answered with %s', async (failures, button, told, retries) => {
  const page = await openPage('/tools/browser/blank.html')
  expect(await page.evaluate(answerPrompts, { failures, button })).toEqual({
    told,
    retries,
    first: { name: 'bugly.appversion', payload: '0.11.4' },
  })
})

test('the cover of the map fills its bar, takes all touches, and goes when the platform logs out', async () => {
  const page = await openPage('/')
  await page.waitForSelector('body[data-ready=all]', { state: 'attached' })
  const found = await page.evaluate(async () => {
    const { Engine, Input, Label } = await import('/src/engine/index.ts')
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { loadingCtrl } = await import('/src/module/loading/loadingCtrl.ts')
    const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
    Engine.pause()
    const cover = loadingCtrl.createLoadMapBg()
    while (!cover.ui) await new Promise(resolve => setTimeout(resolve, 5))
    const bar = cover.find('ui/progress')!
    const frames = Array.from({ length: 7 }, () => {
      Engine.step(1 / 30)
      // Dividing by the width makes the car's place independent of the bar's size: with an anchor
      // of 0.5, half full is 0 and full is 0.5.
      return `${bar.find('percent')!.getComponent(Label)!.text} at ${bar.find('car')!.x / bar.width}`
    })
    let touchesBelow = 0
    UIManager.getWinList()[0].onPress = () => touchesBelow++
    Input.press(1, { x: 300, y: 600 })
    new ScriptedNative().callBack('sdk.login.logout.result', { ret: true })
    // `isValid` is read without another step, so the logout must remove the cover before
    // `callBack` returns.
    return { frames: [frames[0], frames[3], frames[6]], touchesBelow, isLeft: cover.isValid }
  })
  expect(found).toEqual({ frames: ['50/100 at 0', '50/100 at 0', '100/100 at 0.5'], touchesBelow: 0, isLeft: false })
})
