/** What `index.html` shows before the engine can, and again when the game cannot start: a sentence and a button. */
import { Log } from '../../core/Log.ts'

function show(state: 'gone' | 'failed') {
  globalThis.document?.getElementById('splash')?.setAttribute('class', state)
}

export const Splash = {
  hide: () => show('gone'),

  /** For tools: the first screen can be used. */
  ready() {
    performance.mark('ready')
    globalThis.document?.body.setAttribute('data-ready', 'all')
  },

  fail(reason: unknown) {
    Log.e('The game cannot start:', reason)
    show('failed')
    globalThis.document?.body.setAttribute('data-ready', 'failed')
  },
}
