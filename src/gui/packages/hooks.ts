/** Where the game hears of what happens in all screens. */
import type { Button } from '../component/Button.ts'
import type { Component } from '../component/Component.ts'

export const hooks: {
  /** Before a component is created by package and name; not for those inside it, nor for the rows of lists. */
  creatingByName?(address: string, pack: string): void
  /** For every component, however it was made. */
  destroyed?(component: Component): void
  /** For every tap on a button whose `volume` is above 0: the place for the click sound. */
  buttonTapped?(button: Button): void
} = {}
