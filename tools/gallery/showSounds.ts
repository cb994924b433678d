/** A button for each sound; what loops in the game loops here, so that its joint can be heard. */
import { Assets, Audio, SoundAsset } from '../../src/engine/index.ts'
import { element } from './element.ts'

export function showSounds(paths: string[], sheet: HTMLElement) {
  let playing: HTMLElement | undefined

  function stop() {
    Audio.stopAll()
    playing?.removeAttribute('aria-pressed')
    playing = undefined
  }

  async function toggle(path: string, button: HTMLElement) {
    const wasPlaying = playing === button
    stop()
    if (wasPlaying) return
    playing = button
    button.ariaPressed = 'true'
    const sound = await Assets.load(path, SoundAsset)
    if (playing === button) Audio.play(sound, { loop: Assets.entry(path, 'sound').loops, onEnd: stop })
  }

  for (const path of paths) {
    const button: HTMLElement = element('button', { onclick: () => toggle(path, button) }, `▶ ${path}`)
    sheet.append(button)
  }
  return stop
}
