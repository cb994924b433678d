/** Draws one element and removes it from the list; nothing from an empty one. */
import { Utils } from '../../../core/Utils.ts'

export function takeRandom<Element>(list: Element[]): Element | undefined {
  return list.length > 0 ? list.splice(Utils.randomFromTo(0, list.length - 1, true), 1)[0] : undefined
}
