/** Makes the loudspeaker's context and keeps it sounding whenever the browser allows and the game is in front. */
import { Engine } from '../Engine.ts'

/** Browsers differ in which of these counts as the player's consent. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown']

export function createAudioContext() {
  const context = new AudioContext()
  let isHidden = document.hidden
  // Not only when it is "suspended": an iPhone calls it "interrupted" after a call or another app's sound.
  const wake = () => {
    if (!isHidden && context.state !== 'running') context.resume().catch(() => {})
  }
  const sleep = () => context.suspend().catch(() => {})

  // These stay for good: sound can be taken away again at any time, and then only a touch brings it back.
  for (const gesture of GESTURES) addEventListener(gesture, wake, { capture: true, passive: true })
  context.addEventListener('statechange', () => (isHidden ? context.state === 'running' && sleep() : wake()))
  Engine.events.on('hide', () => {
    isHidden = true
    sleep()
  })
  Engine.events.on('show', () => {
    isHidden = false
    wake()
  })
  if (isHidden) sleep()
  return context
}
