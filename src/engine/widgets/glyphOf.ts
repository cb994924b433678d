/** Single characters, drawn once for each look and kept. Pixi's bitmap text does this too, in many times the code. */
import { CanvasSource, DOMAdapter, fontStringFromTextStyle, Rectangle, Texture } from 'pixi.js'
import type { LabelLook } from '../formats/PrefabData.ts'
import { styleOf } from './styleOf.ts'

export interface Glyph {
  /** Two squares with the character in their middle. Apart, so that no edge covers its neighbour's face. */
  edge: Texture
  face: Texture
  advance: number
}

/** From the middle of a line down to its baseline, in letter sizes. */
const BASELINE = 0.38

const glyphs = new Map<string, Glyph>()

export function glyphOf(character: string, look: LabelLook, resolution: number) {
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
