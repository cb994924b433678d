/** The named colours and text styles of `styles.xml`, as the engine needs them. */
import { FACES, type Pen, prepareFont } from '../../engine/index.ts'
import type { StylesData } from '../shared/data.ts'
import { widthOf } from './widthOf.ts'

/** What numbers, amounts and short sentences hold beside Chinese characters. */
const UNEVEN = ' 0123456789+-*/%:.,()ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz，。、！？：（）¥×'

export interface TextLook {
  style: string
  size: number
  color?: string
  isGray?: boolean
}

class StyleSheet {
  /** Comes with the first package. */
  data?: StylesData
  private readonly made = new Map<string, Pen>()

  text(name: string) {
    const style = this.data?.texts[name]
    if (!style) throw new Error(`There is no text style "${name}"`)
    return style
  }

  /** A colour by its name or as "#rrggbb". Texts from outside may hold anything else: that is no colour. */
  colorOf(word = '', isGray = false) {
    const color = this.data?.colors[word] ?? word
    if (!/^#[\da-f]{6}$/i.test(color)) return undefined
    if (!isGray) return color
    const [red, green, blue] = [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16))
    return `#${Math.round(brightnessOf(red, green, blue))
      .toString(16)
      .padStart(2, '0')
      .repeat(3)}`
  }

  get names() {
    return Object.keys(this.data?.texts ?? {})
  }

  /** For idle time: the browser sets a font up, once for each size, when it is first used. */
  prepare(style: string) {
    const { size, font } = this.text(style)
    prepareFont(this.pen({ style, size }))
    widthOf(UNEVEN, font, size)
  }

  /** Texts of equal look share one. */
  pen({ style, size, color, isGray }: TextLook) {
    const key = `${style} ${size} ${color} ${isGray}`
    const pen = this.made.get(key) ?? this.makePen({ style, size, color, isGray })
    this.made.set(key, pen)
    return pen
  }

  private makePen({ style, size, color, isGray }: TextLook): Pen {
    const { font, color: usual, edge } = this.text(style)
    const { fontWeight, fontFamily } = FACES[font]
    return {
      font: `${fontWeight} ${size}px ${fontFamily.join()}`,
      size,
      color: this.colorOf(color, isGray) ?? this.colorOf(usual, isGray) ?? 'black',
      edge: edge && { color: this.colorOf(edge[0], isGray)!, width: edge[1] },
    }
  }
}

export const Styles = new StyleSheet()

/** The grey that looks as bright as a colour. */
const brightnessOf = (red: number, green: number, blue: number) => 0.299 * red + 0.587 * green + 0.114 * blue
