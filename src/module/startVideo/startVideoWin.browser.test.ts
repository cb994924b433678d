/** The start video on its prefab. The test plays the part of the clip. */
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

/** An event of the clip, seconds that pass, a finger, or the platform's logout. */
type Step = 'canplay' | 'playing' | 'click' | 'ended' | 'error' | number | 'button' | 'beside' | 'logout'

/**
 * Each story pairs steps with all that must be told, in order. Skipping opens three seconds after
 * `playing`, so a click after 2.5 is ignored and one after 3.5 reports 2, the button 1. A repeated
 * `canplay` or `playing` adds nothing. In the fourth story no `playing` comes within a second, so
 * the view asks for a touch. A logout removes the view without a report or a final state.
 */
const STORIES: [Step[], string][] = [
  [
    ['canplay', 'playing', 2.5, 'click', 'beside', 'canplay', 'playing', 'ended'],
    'state 0, state 1, report 0, state 2',
  ],
  [['canplay', 'playing', 3.5, 'button', 'ended'], 'state 0, state 1, report 1, state 2'],
  [['canplay', 'playing', 3.5, 'click'], 'state 0, state 1, report 2, state 2'],
  [['beside', 'canplay', 1.5, 'beside', 'playing', 3.5, 'beside'], 'state 0, asks, state 1, report 2, state 2'],
  [['canplay', 'playing', 'logout', 'ended'], 'state 0, state 1'],
  [['error'], 'report 0, state 2'],
]

/** Runs in the page. */
async function tell(steps: Step[]) {
  // Imported here because the function is sent to the page as text and cannot reach the imports of
  // the test.
  const { Engine, Input, Scene, VideoPlayer } = await import('/src/engine/index.ts')
  const { ReportsManager } = await import('/src/core/ReportsManager.ts')
  const { startVideoCtrl } = await import('/src/module/startVideo/startVideoCtrl.ts')
  const { TimerManager } = await import('/src/core/TimerManager.ts')
  const told: string[] = []
  // Replaces the real report and keeps its reason alone, as the seconds watched are not compared.
  ReportsManager.reportVideo = (_, reason) => told.push(`report ${reason}`)
  startVideoCtrl.createView(state => told.push(`state ${state}`))
  // The view was added to the canvas last.
  const ui = Scene.find('Canvas')!.children.at(-1)!
  // Waits for the prefab frame by frame; updates of 0 seconds let the timers run without time
  // passing.
  while (!ui.find('ui/videoPlayer')?.getComponent(VideoPlayer)) {
    TimerManager.doUpdate(0)
    await new Promise(requestAnimationFrame)
  }
  const video = document.querySelector('video')!
  const pass = (seconds: number) => {
    // Steps of a tenth, so 2.5 seconds are 25 updates and timers fire in their order.
    for (let tenth = 0; tenth < seconds * 10; tenth++) TimerManager.doUpdate(0.1)
    Engine.step(0)
  }
  pass(0.1)
  for (const step of steps) {
    if (typeof step === 'number') pass(step)
    else if (step === 'logout') BridgeMgrEventCallback?.('sdk.login.logout.result', '{"ret":true}')
    else if (step !== 'button' && step !== 'beside') video.dispatchEvent(new Event(step))
    else {
      // Noted before the touch, since the touch itself can hide the tips.
      if (ui.find('ui/touchTips')!.active) told.push('asks')
      const point = step === 'button' ? ui.find('ui/btnJump')!.toWorld({ x: 0, y: 0 }) : { x: 50, y: 50 }
      Input.press(1, point)
      Input.release(1, point)
    }
  }
  // Long enough for the final state, which comes a tenth of a second after the close.
  pass(0.3)
  // Whatever was told, a view or video element left behind fails the story.
  return ui.isValid || video.isConnected ? 'still there' : told.join(', ')
}

test('the start video ends once, whichever way', async () => {
  const page = await openPage('/tools/browser/blank.html')
  // The request is never answered, so the clip sends no events of its own between those of the
  // story.
  await page.route('**/video/video.mp4', () => {})
  await page.evaluate(async () => (await import('/src/engine/index.ts')).Engine.start())
  for (const [steps, told] of STORIES) expect(await page.evaluate(tell, steps), steps.join()).toBe(told)
})
