/** What reaches the loudspeaker, and when. */
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

test('a loop waits for the first touch and stays in its circle; an effect asked for before is left out', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const sound = await page.evaluateHandle(async () => {
    // Under automation the browser locks nothing, so the lock is played here, and a meter stands in for the speaker.
    let meter: AnalyserNode
    let isLocked = true
    // Registered before the first `Audio.play` makes the context, so on a touch it runs ahead of
    // the player's own listeners, and their `resume` finds the lock open.
    addEventListener('pointerdown', () => (isLocked = false), { capture: true })
    globalThis.AudioContext = class extends AudioContext {
      constructor() {
        super()
        void this.suspend()
        meter = new AnalyserNode(this, { fftSize: 256 })
        // Has to come before the next line: after that, `destination` is the meter itself.
        meter.connect(this.destination)
        Object.defineProperty(this, 'destination', { value: meter })
      }
      override resume() {
        return isLocked ? Promise.resolve() : super.resume()
      }
      override get state() {
        return isLocked ? 'suspended' : super.state
      }
    }
    const { Audio, SoundAsset } = await import('/src/engine/index.ts')
    const steady = (seconds: number, level: number) => {
      const buffer = new AudioBuffer({ length: seconds * 32000, sampleRate: 32000 })
      buffer.getChannelData(0).fill(level)
      return buffer
    }
    const circle = steady(0.3, 0)
    // Sound from sample 3000 to 6600, silence around it. The loop runs from 0.1 to 0.2 seconds,
    // samples 3200 to 6400, so straying more than 200 samples outside it would show as silence.
    circle.getChannelData(0).fill(0.5, 3000, 6600)
    const ended: string[] = []
    const effect = (name: string, seconds: number) =>
      Audio.play(new SoundAsset(name, steady(seconds, 0.1)), { onEnd: () => ended.push(name) })
    const music = Audio.play(new SoundAsset('music', circle, { start: 0.1, end: 0.2 }), { loop: true })
    // At 60 seconds it cannot play to its end within the 10 that the test waits, so its `onEnd`
    // comes from being left out.
    effect('early', 60)
    const level = () => {
      const samples = new Float32Array(256)
      meter.getFloatTimeDomainData(samples)
      // The lowest sample, so that a single silent one among the 256 shows.
      return Math.round(Math.min(...samples) * 100) / 100
    }
    return { Audio, music, ended, effect, level }
  })
  const level = () => sound.evaluate(({ level }) => level())
  const ended = () => sound.evaluate(({ ended }) => ended)
  const soon = { timeout: 10_000 }

  await expect.poll(ended, soon).toEqual(['early'])
  await page.touchscreen.tap(10, 10)
  await expect.poll(level, soon).toBe(0.5)
  // The loop's round takes 100 milliseconds, which is no multiple of 37, so the looks fall on
  // different places in it.
  for (let look = 0; look < 10; look++) expect(await page.waitForTimeout(37).then(level)).toBe(0.5)

  await sound.evaluate(({ Audio, music }) => Audio.pause(music))
  await expect.poll(level, soon).toBe(0)
  await sound.evaluate(({ Audio, music, effect }) => {
    Audio.resume(music)
    Audio.setVolume(music, 0.5)
    // It would last 10 milliseconds, so its absence from `ended` below shows that `stop` does not
    // call `onEnd`.
    Audio.stop(effect('stopped', 0.01))
    effect('short', 0.1)
  })
  await expect.poll(ended, soon).toEqual(['early', 'short'])
  // The circle's 0.5 at volume 0.5; 'short' is over and adds nothing.
  await expect.poll(level, soon).toBe(0.25)
  await sound.evaluate(({ Audio }) => Audio.stopAll())
  await expect.poll(level, soon).toBe(0)
})
