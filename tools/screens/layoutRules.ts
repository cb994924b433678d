/** From the attributes of a tag to the rules of the layout arithmetic. */
import type { ElementData } from '../../src/gui/shared/data.ts'
import type { Edges, Pair, Size } from '../../src/gui/shared/layout.ts'
import type { Problems } from './problems.ts'
import { type Project, toEdges } from './project.ts'
import type { Tag } from './readXml.ts'

export type BoxKind = 'row' | 'column' | 'stack'
/**
 * Values already read from their text. The raw words and their places in the file are still in
 * tag.attributes.
 */
export type Attributes = Record<string, unknown>

const SCREEN: Pair = [750, 1334]
/**
 * Words of both directions share this table, so looking a word up does not tell whether it fits
 * the direction; alignment and pinPoint test that themselves.
 */
const PLACES: Record<string, number> = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 }
const JUSTIFY: Record<string, number | 'between'> = { start: 0, center: 0.5, end: 1, between: 'between' }

/** These are as wide as the column they stand in, unless they say otherwise. */
const WIDE = ['row', 'column', 'stack', 'text', 'list', 'input']

/**
 * The box is the way the element arranges its own children, the parent that of the box around it.
 * Mistakes go to problems and reading goes on, so one run can report several.
 */
export function layoutRules(
  tag: Tag,
  attributes: Attributes,
  box: BoxKind | undefined,
  parent: BoxKind | undefined,
  project: Project,
  problems: Problems,
) {
  const rules: Partial<ElementData> = {}
  const at = tag.attributes.get('at')
  const fillsParent = at?.value === 'fill'
  // A text in a column gets the width fill, the same text in a row or with its own "at" does not.
  const fillsColumn = parent === 'column' && !at && WIDE.includes(tag.name)

  rules.w = (attributes.width as Size) ?? (fillsParent || fillsColumn ? 'fill' : undefined)
  rules.h = (attributes.height as Size) ?? (fillsParent ? 'fill' : undefined)
  // Comes after width and height, and so replaces both.
  if (attributes.screen) [rules.w, rules.h] = SCREEN

  if (attributes.maxWidth || attributes.maxHeight) {
    // A limit for one direction leaves the other practically open: maxWidth 300 gives 300 and 1e6.
    rules.max = [(attributes.maxWidth as number) ?? 1e6, (attributes.maxHeight as number) ?? 1e6]
  }
  if (at) rules.at = pinPoint(at.value, tag, problems)
  if (attributes.shift) rules.shift = attributes.shift as Pair
  if (attributes.inset) rules.inset = attributes.inset as Edges
  // Without children to arrange, padding, gap, align and the rest have no meaning.
  if (!box) return rules

  // A surface such as "card" brings its own padding and gap.
  const surface = project.surfaces.get(tag.attributes.get('back')?.value ?? '')
  const padding = (attributes.padding as Edges) ?? (surface?.padding && toEdges(surface.padding))
  // A gap of 0 on the tag still beats the surface's gap, because ?? passes over missing values and
  // not over 0.
  const gap = (attributes.gap as number) ?? Number(surface?.gap ?? 0)

  rules.box = box
  if (padding) rules.pad = padding
  if (gap) rules.gap = gap
  // Needs the final height, so it must stay below the lines that set rules.h.
  if (attributes.back) rules.min = cornersOf(attributes.back, rules.h, project)
  if (attributes.align) rules.align = alignment(attributes.align as string, box, tag, problems)
  if (attributes.justify) rules.justify = JUSTIFY[attributes.justify as string]
  return rules
}

function alignment(word: string, box: BoxKind, tag: Tag, problems: Problems) {
  const allowed = box === 'row' ? ['top', 'middle', 'bottom'] : ['left', 'center', 'right']
  if (!allowed.includes(word)) {
    problems.add(
      tag.attributes.get('align')!.place,
      `the children of a ${box} stand next to each other, so align can only be ${allowed.join(', ')}`,
    )
  }
  return PLACES[word]
}

/** "right top", "bottom", "fill": a word that is missing means the middle. */
function pinPoint(value: string, tag: Tag, problems: Problems): Pair {
  if (value === 'fill') return [0, 0]
  const words = value.split(/\s+/)
  for (const word of words) {
    if (!(word in PLACES)) {
      problems.unknown(tag.attributes.get('at')!.place, 'place', word, [...Object.keys(PLACES), 'fill'])
    }
  }

  // "right top" gives 1 and 0, "bottom" alone gives 0.5 and 1.
  const x = words.find(word => ['left', 'center', 'right'].includes(word)) ?? 'center'
  const y = words.find(word => ['top', 'middle', 'bottom'].includes(word)) ?? 'middle'
  return [PLACES[x], PLACES[y]]
}

/** A box is never smaller than the corners of the picture behind it. */
function cornersOf(back: unknown, height: Size | undefined, { pictures }: Project): Pair | undefined {
  // A background that follows a controller comes as one value per page; the first page stands for
  // all.
  const address = typeof back === 'string' ? back : (back as { values: string[] }).values[0]
  const { cuts, size } = pictures.get(address) ?? {}
  if (!cuts || !size) return undefined

  const [left, top, right, bottom] = cuts
  // With no cuts above and below, the picture is scaled to a fixed height and its side corners
  // grow along: cuts of 20 and 20 in a picture 40 high need 80 px of width in a box 80 high.
  const scale = top + bottom === 0 && typeof height === 'number' ? height / size[1] : 1
  return [(left + right) * scale, top + bottom]
}
