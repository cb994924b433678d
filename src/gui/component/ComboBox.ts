/** A button that shows one of several items, and opens a list to choose another. */
import type { List } from '../list/List.ts'
import { create } from '../packages/create.ts'
import { showPopUp } from '../root/showPopUp.ts'
import { Button } from './Button.ts'
import type { Component } from './Component.ts'

export class ComboBox extends Button {
  /** Address of the component that opens; it has a list named `list`. */
  dropdown = ''
  /** What each of the choices stands for. */
  values: string[] = []

  #choices: string[] = []
  #index = -1
  #popUp?: Component

  constructor() {
    super()
    this.on('pointertap', () => this.#open())
    this.on('destroyed', () => this.#popUp?.destroy())
  }

  /** The texts to choose from. The chosen number stays if it can; otherwise the first is chosen. */
  get choices() {
    return this.#choices
  }
  set choices(choices) {
    this.#choices = choices
    this.selectedIndex = this.#index in choices ? this.#index : 0
  }

  /** -1 for none. Only a choice of the player calls `onChange`. */
  get selectedIndex() {
    return this.#index
  }
  set selectedIndex(index) {
    this.#index = index in this.#choices ? index : -1
    this.title = this.#choices[index] ?? ''
  }

  get value(): string | undefined {
    return this.values[this.#index]
  }
  set value(value: string) {
    this.selectedIndex = this.values.indexOf(value)
  }

  #open() {
    this.#popUp ??= create(this.dropdown)
    const list = this.#popUp.child<List>('list')!
    list.renderItem = (index, row) => {
      row.title = this.#choices[index]
    }
    list.numItems = this.#choices.length
    list.selectedIndex = this.#index

    const close = showPopUp(this.#popUp, this)
    list.onItemTap = (_row, index) => {
      close()
      if (index === this.#index) return
      this.selectedIndex = index
      this.onChange?.()
    }
  }
}
