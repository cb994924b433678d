/** The two ways in which a label's text is drawn. Both put its middle on their (0, 0). */
import {
  CanvasSource,
  Container,
  DOMAdapter,
  fontStringFromTextStyle,
  Rectangle,
  Sprite,
  Text,
  TextStyle,
  Texture,
} from 'pixi.js'
import type { LabelLook } from '../formats/PrefabData.ts'
import { FACES } from '../text/FACES.ts'

export interface Lettering extends Container {
  /** `resolution` is pixels for each unit. Returns the size of the text. */
  write(text: string, resolution: number): { width: number; height: number }
}

/** Text in one texture, which is drawn anew at every change. */
export class WholeText extends Text implements Lettering {
  constructor(look: LabelLook) {
    super({ style: styleOf(look), anchor: 0.5, autoGenerateMipmaps: true })
  }

  write(text: string, resolution: number) {
    this.text = text
    this.resolution = resolution
    return this.getSize()
  }
}

/** One line of text, set from characters that are already drawn: a change costs no drawing and no upload. */
export class GlyphRow extends Container implements Lettering {
  constructor(private readonly look: LabelLook) {
    super()
  }

  write(text: string, resolution: number) {
    const glyphs = Array.from(text, character => glyphOf(character, this.look, resolution))
    const width = glyphs.reduce((sum, { advance }) => sum + advance, 0)
    let left = -width / 2
    for (const [index, { edge, face, advance }] of glyphs.entries()) {
      this.place(index, edge, left + advance / 2)
      this.place(glyphs.length + index, face, left + advance / 2)
      left += advance
    }
    for (const [index, sprite] of this.children.entries()) sprite.visible = index < 2 * glyphs.length
    return { width, height: styleOf(this.look).lineHeight }
  }

  private place(index: number, texture: Texture, x: number) {
    while (this.children.length <= index) this.addChild(new Sprite({ anchor: 0.5 }))
    Object.assign(this.children[index], { texture, x })
  }
}

interface Glyph {
  /** Two squares with the character in their middle. Apart, so that no edge covers its neighbour's face. */
  edge: Texture
  face: Texture
  advance: number
}

/** From the middle of a line down to its baseline, in letter sizes. */
const BASELINE = 0.38

const glyphs = new Map<string, Glyph>()

/** Single characters, drawn once for each look and kept. Pixi's bitmap text does this too, in many times the code. */
function glyphOf(character: string, look: LabelLook, resolution: number) {
  const key = [character, look.face, look.size, look.color, look.edge, resolution].join('/')
  const glyph = glyphs.get(key) ?? draw(character, look, resolution)
  glyphs.set(key, glyph)
  return glyph
}

function draw(character: string, look: LabelLook, resolution: number): Glyph {
  const { size, color, edge } = look
  const font = fontStringFromTextStyle(styleOf(look))
  const side = Math.ceil(size * 1.3 + (edge?.[1] ?? 0))
  const canvas = DOMAdapter.get().createCanvas(2 * side * resolution, side * resolution)
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D
  const baseline = side / 2 + size * BASELINE
  pen.scale(resolution, resolution)
  Object.assign(pen, { font, textAlign: 'center', lineJoin: 'round', fillStyle: color })
  if (edge) Object.assign(pen, { strokeStyle: edge[0], lineWidth: edge[1] }).strokeText(character, side / 2, baseline)
  pen.fillText(character, side * 1.5, baseline)
  const source = new CanvasSource({ resource: canvas, resolution, autoGenerateMipmaps: true })
  const square = (left: number) => new Texture({ source, frame: new Rectangle(left, 0, side, side) })
  return { edge: square(0), face: square(side), advance: pen.measureText(character).width }
}

const LINE_HEIGHT = 1.4
const styles = new Map<string, TextStyle>()

/** Equal looks share one style, and with it Pixi shares the textures of equal texts. */
function styleOf({ face, size, color, edge, align, wrapAt }: LabelLook) {
  const key = [face, size, color, edge, align, wrapAt].join('/')
  const style =
    styles.get(key) ??
    new TextStyle({
      ...FACES[face],
      fontSize: size,
      lineHeight: Math.round(size * LINE_HEIGHT),
      fill: color,
      stroke: edge && { color: edge[0], width: edge[1], join: 'round' },
      align: align ?? 'center',
      // Chinese has no blanks to break at.
      ...(wrapAt && { wordWrap: true, wordWrapWidth: wrapAt, breakWords: true }),
    })
  styles.set(key, style)
  return style
}
