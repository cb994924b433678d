/** The named colours and text styles of `styles.xml`, as Pixi needs them. */
import { CanvasTextMetrics, TextStyle } from 'pixi.js'
import { FACES } from '../../engine/index.ts'
import type { StylesData } from '../shared/data.ts'

export interface TextLook {
  style: string
  size: number
  color?: string
  isGray?: boolean
}

class StyleSheet {
  /** Comes with the first package. */
  data?: StylesData
  private readonly made = new Map<string, TextStyle>()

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

  /** For idle time: the browser sets a font up, once for each size, when it is first measured. */
  prepare(style: string) {
    const { size } = this.text(style)
    CanvasTextMetrics.measureText('0村', this.pixiStyle({ style, size }))
  }

  /** Texts of equal look share one Pixi style; Pixi then shares the drawn text too. */
  pixiStyle({ style, size, color, isGray }: TextLook) {
    const { font, color: usual, edge } = this.text(style)
    const fill = this.colorOf(color, isGray) ?? this.colorOf(usual, isGray)
    const key = `${style} ${size} ${fill} ${isGray}`
    let made = this.made.get(key)
    if (!made) {
      const stroke = edge && { color: this.colorOf(edge[0], isGray), width: edge[1], join: 'round' as const }
      // Pixi sizes its canvas by Latin letters, which Chinese ones overtop.
      made = new TextStyle({ ...FACES[font], fontSize: size, fill, stroke, padding: Math.ceil(size / 8) })
      this.made.set(key, made)
    }
    return made
  }
}

export const Styles = new StyleSheet()

/** The grey that looks as bright as a colour. */
const brightnessOf = (red: number, green: number, blue: number) => 0.299 * red + 0.587 * green + 0.114 * blue
