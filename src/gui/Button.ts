/** Anything that is pressed. Its children `title` and `icon` can be set from outside. */

import { Component } from './Component.ts'
import type { Picture } from './Picture.ts'
import type { ComponentData } from './shared/data.ts'
import type { TextView } from './TextView.ts'

export class Button extends Component {
  /** Called for every tap on any button; plays the click sound. */
  static onAnyTap?: (button: Button) => void

  /** plain, check (a tap switches it on and off) or radio (a tap switches it on). */
  mode: 'plain' | 'check' | 'radio' = 'plain'
  /** Called when a tap has changed `selected`. */
  onSelect?: (selected: boolean) => void

  private isSelected = false
  private isEnabled = true

  constructor() {
    super()
    this.catchTouches()
    this.on('pointerdown', () => this.press(true))
    this.on('pointerup', () => this.press(false))
    this.on('pointerupoutside', () => this.press(false))
    this.on('pointertap', () => this.tapped())
  }

  /** A short dip under the finger. */
  private press(down: boolean) {
    this.aboutCentre()
    this.scale.set(down ? 0.95 : 1)
  }

  private tapped() {
    Button.onAnyTap?.(this)
    if (this.mode === 'plain' || (this.mode === 'radio' && this.isSelected)) return
    this.selected = !this.isSelected
    this.onSelect?.(this.isSelected)
  }

  /** A controller named `selected` with the pages off and on shows it. */
  get selected() {
    return this.isSelected
  }

  set selected(value: boolean) {
    this.isSelected = value
    const controller = this.controller('selected')
    if (controller) controller.selectedIndex = value ? 1 : 0
  }

  /** Off: grey, and taps go nowhere. For a grey button that still answers, use `grayed`. */
  get enabled() {
    return this.isEnabled
  }

  set enabled(value: boolean) {
    this.isEnabled = value
    this.grayed = !value
    this.touch = value
  }

  get title() {
    return this.child<TextView>('title')?.text ?? ''
  }

  set title(value: string) {
    const title = this.child<TextView>('title')
    if (title) title.text = value
  }

  get icon() {
    return this.child<Picture>('icon')?.src ?? ''
  }

  set icon(address: string) {
    const icon = this.child<Picture>('icon')
    if (!icon) return
    icon.src = address
    icon.visible = address !== ''
  }

  override build(address: string, data: ComponentData, pick?: Record<string, number>) {
    super.build(address, data, pick)
    if (!this.icon) this.icon = ''
  }
}
