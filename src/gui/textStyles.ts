/** Named text styles as Pixi styles, and the widths of characters in them. */
import { CanvasTextMetrics, TextStyle } from 'pixi.js'
import type { StylesData } from './shared/data.ts'
import type { MeasureRun } from './shared/lines.ts'

const FONTS = {
  title: { fontFamily: ['ZCOOL KuaiLe', 'Noto Sans SC', 'sans-serif'], fontWeight: '400' },
  heavy: { fontFamily: ['Noto Sans SC', 'sans-serif'], fontWeight: '900' },
  body: { fontFamily: ['Noto Sans SC', 'sans-serif'], fontWeight: '700' },
} as const

export interface TextLook {
  style: string
  size?: number
  color?: string
  align: number
}

let styles: StylesData = { colors: {}, texts: {} }
const made = new Map<string, TextStyle>()

export function setStyles(data: StylesData) {
  styles = data
}

/** A colour by its name in styles.xml, or as it is. */
export const colorOf = (name: string) => styles.colors[name] ?? name

export const sizeOf = ({ style, size }: TextLook) => size ?? styles.texts[style].size
export const lineHeightOf = (size: number) => Math.round(size * 1.4)

/** Texts of equal look share one Pixi style; Pixi then shares the drawn text too. */
export function pixiStyle(look: TextLook): TextStyle {
  const { style, color, align } = look
  const size = sizeOf(look)
  const key = `${style} ${size} ${color} ${align}`
  let result = made.get(key)

  if (!result) {
    const { font, color: usual, edge } = styles.texts[style]
    result = new TextStyle({
      ...FONTS[font],
      fontFamily: [...FONTS[font].fontFamily],
      fontSize: size,
      fill: colorOf(color ?? usual),
      stroke: edge && { color: edge[0], width: edge[1], join: 'round' },
      lineHeight: lineHeightOf(size),
      align: align === 0 ? 'left' : align === 1 ? 'right' : 'center',
    })
    made.set(key, result)
  }
  return result
}

/**
 * How far Pixi's first baseline lies from where the look wants it: a third of the size below the middle of the line.
 */
export function baselineShift(style: TextStyle, tagged: boolean) {
  const { ascent, fontSize } = CanvasTextMetrics.measureFont(style._fontString)
  const edge = (style.stroke as { width: number } | null)?.width ?? 0
  const lineShift = tagged ? 0 : Math.max(0, (style.lineHeight - fontSize) / 2)
  return style.lineHeight / 2 + style.fontSize * 0.36 - (edge / 2 + ascent + lineShift)
}

// ---------------------------------------------------------------- widths

const SAMPLE_SIZE = 100
const context = document.createElement('canvas').getContext('2d')!
const widths = new Map<string, number>()

/** Characters are measured once; after that a text costs only additions. */
export function measureWith(look: TextLook): MeasureRun {
  const { font } = styles.texts[look.style]
  const size = sizeOf(look)

  return (text, run) => {
    let width = 0
    for (const character of text) width += widthOf(character, font)
    return width * (run.size ?? size)
  }
}

function widthOf(character: string, font: keyof typeof FONTS) {
  const key = font + character
  let width = widths.get(key)

  if (width === undefined) {
    const { fontWeight, fontFamily } = FONTS[font]
    context.font = `${fontWeight} ${SAMPLE_SIZE}px ${fontFamily.map(name => `"${name}"`).join(',')}`
    width = context.measureText(character).width / SAMPLE_SIZE
    widths.set(key, width)
  }
  return width
}

/** Widths taken before a font file had arrived are wrong. */
export const forgetWidths = () => widths.clear()
