/** src="cell-{quality}": one value for each page of the controller `quality`. */
import type { ElementData, PerPage } from '../../../src/gui/shared/data.ts'
import type { Attribute } from '../read/readXml.ts'
import type { Kind } from '../vocabulary.ts'
import type { Values } from './Values.ts'

export function valuePerPage(
  attribute: Attribute & { kind: Kind },
  element: ElementData,
  values: Values,
): PerPage | undefined {
  const { kind, value, place } = attribute
  const [hole, name] = /\{(\w+)\}/.exec(value)!
  const of = values.controllerNumber(name, place)
  if (of < 0) return undefined

  // Pages on which the element is not seen need no picture.
  const isSeen = (page: number) => element.show?.[of]?.includes(page) ?? true
  const read = (page: string) => values.read(kind, { value: value.replace(hole, page), place })
  return { of, values: values.source.controllers[of].pages.map((page, index) => (isSeen(index) ? read(page) : null)) }
}
