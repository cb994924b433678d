/** From the attributes of a tag to the rules of the layout arithmetic. */
import type { ElementData, PerPage } from '../../../src/gui/shared/data.ts'
import type { Edges, Pair, Rules, Size } from '../../../src/gui/shared/layout.ts'
import type { Project } from '../read/readProject.ts'
import type { Tag } from '../read/readXml.ts'
import type { Attributes } from './settingsOf.ts'
import type { Values } from './Values.ts'

export type BoxKind = NonNullable<Rules['box']>

const SCREEN: Pair = [750, 1334]
const UNLIMITED = 1e6
const JUSTIFY: Record<string, number | 'between'> = { start: 0, center: 0.5, end: 1, between: 'between' }
const WRAP: Record<string, Rules['wrap']> = { left: -1, right: 1 }

/** These are as wide as the column they stand in, unless they say otherwise. */
const WIDE = ['row', 'column', 'stack', 'scroll', 'text', 'list', 'input']

/** Where the element stands in its parent, and how large it is. */
export function placeRules(tag: Tag, attributes: Attributes, parent?: BoxKind): Partial<ElementData> {
  const { width, height, maxWidth, maxHeight, at, shift, inset, screen } = attributes
  const fillsParent = tag.attributes.get('at')?.value === 'fill'
  const fillsColumn = parent === 'column' && !at && WIDE.includes(tag.name)

  return {
    w: screen ? SCREEN[0] : ((width as Size) ?? (fillsParent || fillsColumn ? 'fill' : undefined)),
    h: screen ? SCREEN[1] : ((height as Size) ?? (fillsParent ? 'fill' : undefined)),
    max: maxWidth || maxHeight ? ([maxWidth ?? UNLIMITED, maxHeight ?? UNLIMITED] as Pair) : undefined,
    at: at as Pair,
    shift: shift as Pair,
    inset: inset as Edges,
  }
}

/** How a box arranges its children. A surface such as "card" brings its own padding and gap. */
export function boxRules(tag: Tag, attributes: Attributes & { box: BoxKind }, values: Values): Partial<ElementData> {
  const { box, back, padding, gap, align, justify, wrap, height } = attributes
  const surface = values.project.surfaces.get(tag.attributes.get('back')?.value ?? '')

  return {
    box,
    pad: (padding as Edges) ?? surface?.padding,
    gap: ((gap as number) ?? surface?.gap) || undefined,
    min: back ? cornersOf(back as string | PerPage, height as Size, values.project) : undefined,
    align: align ? alignment(tag, box, values) : undefined,
    justify: JUSTIFY[justify as string],
    wrap: WRAP[wrap as string],
  }
}

function alignment(tag: Tag, box: BoxKind, { problems }: Values) {
  const { value, place } = tag.attributes.get('align')!
  const allowed = box === 'row' ? ['top', 'middle', 'bottom'] : ['left', 'center', 'right']
  if (!allowed.includes(value)) problems.add(place, `in a ${box}, align can only be ${allowed.join(', ')}`)
  return allowed.indexOf(value) / 2
}

/** A box is never smaller than the corners of the picture behind it. */
function cornersOf(back: string | PerPage, height: Size | undefined, { pictures }: Project): Pair | undefined {
  const address = typeof back === 'string' ? back : (back.values.find(Boolean) as string)
  const { cuts, size } = pictures.get(address) ?? {}
  if (!cuts || !size) return undefined

  const [left, top, right, bottom] = cuts
  const scale = top + bottom === 0 && typeof height === 'number' ? height / size[1] : 1
  return [(left + right) * scale, top + bottom]
}
