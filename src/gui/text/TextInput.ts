/** A text field: drawn like any text, and a real input of the page while somebody types. */
import { Graphics } from 'pixi.js'
import { Engine, FACES, Screen } from '../../engine/index.ts'
import { lineHeightOf } from '../shared/breakLines.ts'
import { View } from '../view/View.ts'
import { keepAboveKeyboard } from './keepAboveKeyboard.ts'
import { Styles } from './Styles.ts'
import { TextView } from './TextView.ts'

/** Room between the field's edge and its text. */
const MARGIN = 16
/** The same above and below a text of several lines. */
const MARGIN_Y = 12

export class TextInput extends View {
  /** While the finger is down that has ended somebody's typing. */
  static isBeingLeft = false

  override opaque = true
  /** Only digits, with the matching keyboard. */
  digits = false
  /** 0 for no limit. */
  maxLength = 0
  onBeginEditing?: () => void
  /** After every edit of the player. */
  onChange?: () => void
  onEndEditing?: () => void
  /** The field of a form that Enter and Tab lead to. */
  next?: TextInput
  /** Enter in the last field. */
  onSubmit?: () => void

  readonly #words = this.addChild(Object.assign(new TextView(), { markup: false, zIndex: 1, x: MARGIN }))
  #text = ''
  #hint = ''
  #password = false
  #element?: HTMLInputElement | HTMLTextAreaElement
  /** Hides the lines that have no room; only a field of several lines has it. */
  #window?: Graphics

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

  /** The text wraps, and Enter begins a new line. Such a field needs a height. */
  get multiline() {
    return this.#words.lines === 'any'
  }
  set multiline(multiline) {
    this.#words.lines = multiline ? 'any' : 1
    this.#window?.destroy()
    this.#window = multiline ? this.addChild(new Graphics({ eventMode: 'none' }).rect(0, 0, 1, 1).fill()) : undefined
    this.#words.mask = this.#window ?? null
    this.onResize()
  }

  set hint(hint: string) {
    this.#hint = hint
    this.#show()
  }

  set style(style: string) {
    this.#words.style = style
  }

  set align(align: TextView['align']) {
    this.#words.align = align
  }

  get isEditing() {
    return !!this.#element
  }

  /** Gives it the focus. */
  edit() {
    if (this.#element || !this.shown) return
    const element = document.createElement(this.multiline ? 'textarea' : 'input')
    this.#element = element
    element.inputMode = this.digits ? 'numeric' : 'text'
    element.autocapitalize = 'off'
    element.spellcheck = false
    if (!this.multiline) element.enterKeyHint = this.next ? 'next' : this.onSubmit ? 'go' : 'done'
    if (this.maxLength) element.maxLength = this.maxLength
    element.oninput = () => this.#typed(element.value)
    // Enter also picks a word while Chinese is being composed.
    element.onkeydown = event => void (event.isComposing || this.#keyPressed(event))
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
    this.#words.y = this.#marginY
    this.#words.height = Math.max(0, this.height - 2 * this.#marginY)
    this.#window?.position.set(0, this.#marginY)
    this.#window?.scale.set(this.width, this.#words.height)
  }

  get #marginY() {
    return this.multiline ? MARGIN_Y : 0
  }

  readonly #pressed = (event: Event) => {
    if (event.target === this.#element) return
    TextInput.isBeingLeft = true
    document.addEventListener('pointerup', () => Object.assign(TextInput, { isBeingLeft: false }), { once: true })
    this.endEditing()
  }

  #keyPressed(event: KeyboardEvent) {
    const movesOn = event.key === 'Tab' ? this.next && !event.shiftKey : event.key === 'Enter' && !this.multiline
    if (!movesOn) return
    event.preventDefault()
    this.endEditing()
    if (this.next) this.next.edit()
    else this.onSubmit?.()
  }

  #typed(value: string) {
    this.text = this.digits ? value.replace(/\D/g, '') : value
    this.onChange?.()
  }

  #show() {
    const element = this.#element
    this.#words.visible = !element
    if (element) {
      if (element instanceof HTMLInputElement) element.type = this.#password ? 'password' : 'text'
      if (element.value !== this.#text) element.value = this.#text
    } else {
      this.#words.color = this.#text ? '' : 'soft'
      this.#words.cutsEnd = this.#text !== ''
      this.#words.text = (this.#password ? '•'.repeat(this.#text.length) : this.#text) || this.#hint
    }
  }

  /** In every frame: the keyboard changes the size of the page, and windows move. */
  #place() {
    const { x, y, width, height } = this.rectIn()
    keepAboveKeyboard(Engine.renderer.canvas, (y + height) * Screen.scale)
    const canvas = Engine.renderer.canvas.getBoundingClientRect()
    const { font, size, color } = Styles.text(this.#words.style)
    this.#element!.style.cssText = `
      position: fixed; left: ${canvas.left + x * Screen.scale}px; top: ${canvas.top + y * Screen.scale}px;
      width: ${this.width}px; height: ${this.height}px; padding: 0 ${MARGIN}px; box-sizing: border-box; margin: 0;
      transform: scale(${(Screen.scale * width) / this.width}); transform-origin: 0 0;
      border: solid transparent; border-width: ${this.#marginY}px 0; outline: 0; background: none;
      text-align: ${this.#words.align}; user-select: text; resize: none; scrollbar-width: none; overscroll-behavior: contain;
      font: ${size}px/${lineHeightOf(size)}px ${FACES[font].fontFamily.join()}; color: ${color}`
  }
}
