/** A text field of one line: drawn like any text, and a real input of the page while somebody types. */
import { Engine, FACES, Screen } from '../../engine/index.ts'
import { View } from '../view/View.ts'
import { Styles } from './Styles.ts'
import { TextView } from './TextView.ts'

/** Room between the field's edge and its text. */
const MARGIN = 16

export class TextInput extends View {
  override opaque = true
  /** Only digits, with the matching keyboard. */
  digits = false
  /** 0 for no limit. */
  maxLength = 0
  onBeginEditing?: () => void
  /** After every edit of the player. */
  onChange?: () => void
  onEndEditing?: () => void

  readonly #words = this.addChild(Object.assign(new TextView(), { markup: false, zIndex: 1, x: MARGIN }))
  #text = ''
  #hint = ''
  #password = false
  #element?: HTMLInputElement

  constructor() {
    super()
    // A phone opens its keyboard only if the field gets the focus during the tap itself.
    this.on('pointertap', () => this.edit())
    this.on('hidden', () => this.endEditing())
  }

  get text() {
    return this.#text
  }
  set text(text) {
    this.#text = text
    this.#show()
  }

  get password() {
    return this.#password
  }
  set password(password) {
    this.#password = password
    this.#show()
  }

  set hint(hint: string) {
    this.#hint = hint
    this.#show()
  }

  set style(style: string) {
    this.#words.style = style
  }

  get isEditing() {
    return !!this.#element
  }

  /** Gives it the focus. */
  edit() {
    if (this.#element || !this.shown) return
    const element = document.createElement('input')
    this.#element = element
    element.inputMode = this.digits ? 'numeric' : 'text'
    if (this.maxLength) element.maxLength = this.maxLength
    element.oninput = () => this.#typed(element.value)
    // Enter also picks a word while Chinese is being composed.
    element.onkeydown = event => void (event.key === 'Enter' && !event.isComposing && this.endEditing())
    element.onblur = () => this.endEditing()
    // The game keeps the page from taking the focus away by itself.
    document.addEventListener('pointerdown', this.#pressed, true)
    Engine.events.on('beforeDraw', this.#place, this)

    this.#show()
    this.#place()
    document.body.appendChild(element).focus({ preventScroll: true })
    this.onBeginEditing?.()
  }

  endEditing() {
    const element = this.#element
    if (!element) return
    this.#element = undefined
    document.removeEventListener('pointerdown', this.#pressed, true)
    Engine.events.off('beforeDraw', this.#place, this)
    element.onblur = null
    element.remove()
    this.#show()
    this.onEndEditing?.()
  }

  protected override onResize() {
    this.#words.width = Math.max(0, this.width - 2 * MARGIN)
    this.#words.height = this.height
  }

  readonly #pressed = (event: Event) => {
    if (event.target !== this.#element) this.endEditing()
  }

  #typed(value: string) {
    this.text = this.digits ? value.replace(/\D/g, '') : value
    this.onChange?.()
  }

  #show() {
    const element = this.#element
    this.#words.visible = !element
    if (element) {
      element.type = this.#password ? 'password' : 'text'
      if (element.value !== this.#text) element.value = this.#text
    } else {
      this.#words.color = this.#text ? '' : 'soft'
      this.#words.text = (this.#password ? '•'.repeat(this.#text.length) : this.#text) || this.#hint
    }
  }

  /** In every frame: the keyboard changes the size of the page, and windows move. */
  #place() {
    const canvas = Engine.renderer.canvas.getBoundingClientRect()
    const { x, y, width } = this.rectIn()
    const { font, size, color } = Styles.text(this.#words.style)
    this.#element!.style.cssText = `
      position: fixed; left: ${canvas.left + x * Screen.scale}px; top: ${canvas.top + y * Screen.scale}px;
      width: ${this.width}px; height: ${this.height}px; padding: 0 ${MARGIN}px; box-sizing: border-box;
      transform: scale(${(Screen.scale * width) / this.width}); transform-origin: 0 0;
      border: 0; outline: 0; background: none; user-select: text;
      font: ${size}px ${FACES[font].fontFamily.join()}; color: ${color}`
  }
}
