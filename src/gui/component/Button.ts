/** Anything that is pressed. */
import { hooks } from '../packages/hooks.ts'
import { Press } from '../view/Press.ts'
import { Component } from './Component.ts'
import type { Controller } from './Controller.ts'

const DIP = 0.95

export class Button extends Component {
  override opaque = true
  /** A tap switches a check button on and off, and a radio button on. */
  mode: 'plain' | 'check' | 'radio' = 'plain'
  /** Off for a switch whose state only the code sets. */
  flips = true
  /** Of its click sound; 0 is silent. */
  volume = 1
  /** When a tap has changed `selected`; before `onTap`. */
  onChange?: () => void

  #enabled = true
  #tie?: { open(): void; end(): void }
  #scaleAtRest?: [x: number, y: number]

  constructor() {
    super()
    new Press(this, { down: () => this.#dip(), up: () => this.#rise() })
    this.on('pointertap', () => this.#tapped())
    this.on('destroyed', () => this.#tie?.end())
  }

  /** When off it is grey and dead. `grayed` and `touchable` are the two halves. */
  get enabled() {
    return this.#enabled
  }
  set enabled(enabled) {
    this.#enabled = enabled
    this.grayed = !enabled
    this.touchable = enabled
  }

  /** A tap opens the first of the pages, and the button is selected while one of them is open. */
  tieTo(controller: Controller, ...pages: string[]) {
    const follow = () => {
      this.selected = pages.includes(controller.selectedPage)
    }
    this.#tie?.end()
    this.#tie = { open: () => controller.select(pages[0]), end: controller.follow(follow) }
    follow()
  }

  #tapped() {
    if (this.volume > 0) hooks.buttonTapped?.(this)
    const before = this.selected
    if (this.#tie) this.#tie.open()
    else if (this.flips && this.mode !== 'plain') this.selected = this.mode === 'radio' || !before
    if (this.selected !== before) this.onChange?.()
  }

  #dip() {
    const { x, y } = this.scale
    this.#scaleAtRest = [x, y]
    this.scale.set(x * DIP, y * DIP)
  }

  /** A scale that the code has set meanwhile stays. */
  #rise() {
    const rest = this.#scaleAtRest
    if (rest && this.scale.x === rest[0] * DIP) this.scale.set(...rest)
  }
}
