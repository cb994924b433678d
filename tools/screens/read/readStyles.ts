/** Reads `styles.xml`: the names of colours, text styles and surfaces. */
import type { StylesData, TextStyleData } from '../../../src/gui/shared/data.ts'
import type { Edges } from '../../../src/gui/shared/layout.ts'
import type { Problems } from '../Problems.ts'
import type { Tag } from './readXml.ts'
import { toEdges } from './toEdges.ts'

/** What a box gets with the picture of this name behind it. */
export interface Surface {
  padding?: Edges
  gap: number
}

const FONTS = ['title', 'heavy', 'body']

export function readStyles(root: Tag | undefined, problems: Problems) {
  const styles: StylesData = { colors: {}, texts: {} }
  const surfaces = new Map<string, Surface>()

  for (const tag of root?.children ?? []) {
    const name = textOf(tag, 'name')
    if (tag.name === 'color') styles.colors[name] = textOf(tag, 'value')
    else if (tag.name === 'text') styles.texts[name] = textStyle(tag, styles.colors, problems)
    else if (tag.name === 'back') {
      surfaces.set(name, { padding: toEdges(textOf(tag, 'padding')), gap: Number(textOf(tag, 'gap')) })
    } else problems.unknown(tag.place, 'kind of style', tag.name, ['color', 'text', 'back'])
  }
  return { styles, surfaces }
}

const textOf = (tag: Tag, attribute: string) => tag.attributes.get(attribute)?.value ?? ''

function textStyle(tag: Tag, colors: StylesData['colors'], problems: Problems): TextStyleData {
  const color = (word: string) => {
    if (!word.startsWith('#') && !colors[word]) problems.unknown(tag.place, 'colour', word, Object.keys(colors))
    return colors[word] ?? word
  }
  const font = textOf(tag, 'font')
  if (!FONTS.includes(font)) problems.unknown(tag.place, 'font', font, FONTS)

  const [edgeColor, edgeWidth] = textOf(tag, 'edge').split(' ')
  return {
    font: font as TextStyleData['font'],
    size: Number(textOf(tag, 'size')),
    color: color(textOf(tag, 'color')),
    edge: edgeWidth ? [color(edgeColor), Number(edgeWidth)] : undefined,
  }
}
