/**
 * A line of text in one look. Those that appear in the same frame share a sheet: one drawing, one upload and one texture
 * in place of dozens. A sheet is drawn when the graphics card asks for it, so the card alone holds it.
 */
import {
  type DestroyOptions,
  type ExtensionMetadata,
  ExtensionType,
  type GLTextureUploader,
  Rectangle,
  Sprite,
  Texture,
  TextureSource,
} from 'pixi.js'
import { hasJoinedSigns } from './signs.ts'

export interface Pen {
  /** As in CSS, with the size in pixels. */
  font: string
  size: number
  color: string
  edge?: { color: string; width: number }
}

interface Line {
  text: string
  pen: Pen
  width: number
  /** Equal ones are drawn once. */
  readonly users: Set<Writing>
  sheet?: Sheet
  texture?: Texture
}

/** Pixels. */
const SHEET_WIDTH = 2048
const SHEET_HEIGHT = 1024
/** Every graphics card can do a little more. A line that needs it is wider than any screen, so it is shown smaller anyway. */
const LONGEST_LINE = 4000
/** Above and below the baseline, in letter sizes: Chinese overtops Latin, and its signs hang lower. */
const ABOVE = 1.1
const BELOW = 0.4

const lines = new Map<string, Line>()
/** Without a place yet. */
const fresh = new Set<Line>()
let lastResolution = 0
let pictureResolution: number | undefined
let canvas: HTMLCanvasElement | undefined

/** Its (0, 0) is the beginning of the baseline. */
export class Writing extends Sprite {
  #key = ''

  constructor() {
    super({ texture: Texture.EMPTY, eventMode: 'none' })
  }

  /** `width` is that of the text without its edge. */
  write(text: string, pen: Pen, width: number) {
    const key = [text, pen.font, pen.color, pen.edge?.color, pen.edge?.width].join('\n')
    if (key === this.#key) return
    const line = lines.get(key) ?? { text, pen, width, users: new Set() }
    line.users.add(this)
    lines.set(key, line)
    this.#leave()
    this.#key = key
    this.pivot.set(marginOf(pen), riseOf(pen))
    // An empty texture tells Pixi of the change; the right one comes before it draws.
    this.texture = line.texture ?? Texture.EMPTY
    if (!line.texture) fresh.add(line)
  }

  override destroy(options?: DestroyOptions) {
    this.#leave()
    super.destroy(options)
  }

  #leave() {
    const line = lines.get(this.#key)
    if (!line?.users.delete(this) || line.users.size > 0) return
    lines.delete(this.#key)
    fresh.delete(line)
    line.sheet?.remove(line)
  }
}

class Sheet extends TextureSource {
  readonly lines = new Set<Line>()
  override uploadMethodId = 'text'
  /** What nobody has seen for a while leaves the card, and is drawn again when it is needed. */
  override autoGarbageCollect = true

  /** It is never destroyed: Pixi may bind it once more with a batch that it has not made anew. */
  remove(line: Line) {
    this.lines.delete(line)
    if (this.lines.size === 0) this.unload()
  }

  draw() {
    // Pixi has no say in it: a canvas on the graphics card would make each upload wait for the card.
    canvas ??= document.createElement('canvas')
    Object.assign(canvas, { width: this.pixelWidth, height: this.pixelHeight })
    const context = canvas.getContext('2d', { willReadFrequently: true })!
    context.scale(this.resolution, this.resolution)
    context.lineJoin = 'round'
    for (const { text, pen, texture } of this.lines) {
      const { frame } = texture!
      const [x, y] = [frame.x + marginOf(pen), frame.y + riseOf(pen)]
      // Marks can be piled up to any height.
      const mayOverflow = hasJoinedSigns(text)
      if (mayOverflow) {
        context.save()
        context.beginPath()
        context.rect(frame.x, frame.y, frame.width, frame.height)
        context.clip()
      }
      context.font = pen.font
      if (pen.edge) {
        Object.assign(context, { strokeStyle: pen.edge.color, lineWidth: pen.edge.width }).strokeText(text, x, y)
      }
      Object.assign(context, { fillStyle: pen.color }).fillText(text, x, y)
      if (mayOverflow) context.restore()
    }
    return canvas
  }
}

/** For idle time: the browser sets a font up, once for each size, when it is first used. */
export function prepareFont({ font }: Pen) {
  const context = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
  Object.assign(context, { font }).fillText('0村', 0, 0)
}

/** For a picture with more pixels than the screen: all texts are drawn for it, and anew for the next frame. */
export function withWritingsAt(resolution: number, draw: () => void) {
  pictureResolution = resolution
  try {
    draw()
  } finally {
    pictureResolution = undefined
  }
}

/** To be called before each drawing: gives every new line its place. */
export function placeWritings(screenResolution: number) {
  const resolution = pictureResolution ?? screenResolution
  if (resolution !== lastResolution) for (const line of lines.values()) fresh.add(line)
  lastResolution = resolution
  const waiting = [...fresh].sort((a, b) => heightOf(b.pen) - heightOf(a.pen))
  fresh.clear()
  const isLong = (line: Line) => widthOf(line) * resolution > SHEET_WIDTH
  for (const line of waiting.filter(isLong)) fillSheet([line], Math.min(resolution, LONGEST_LINE / widthOf(line)))
  const others = waiting.filter(line => !isLong(line))
  while (others.length > 0) fillSheet(others, resolution)
}

/** Takes as many as there is room for, row by row. */
function fillSheet(waiting: Line[], resolution: number) {
  const placed = new Map<Line, Rectangle>()
  let [x, y, width, bottom] = [0, 0, 0, 0]
  // On whole pixels, and one apart.
  const [whole, gap] = [(length: number) => Math.ceil(length * resolution) / resolution, 1 / resolution]
  for (const line of waiting) {
    const size: [number, number] = [whole(widthOf(line)), whole(heightOf(line.pen))]
    if (x > 0 && (x + size[0]) * resolution > SHEET_WIDTH) [x, y] = [0, bottom]
    if (y > 0 && (y + size[1]) * resolution > SHEET_HEIGHT) break
    placed.set(line, new Rectangle(x, y, ...size))
    x += size[0] + gap
    width = Math.max(width, x)
    bottom = Math.max(bottom, y + size[1] + gap)
  }
  waiting.splice(0, placed.size)
  const sheet = new Sheet({ width, height: bottom, resolution, label: 'text' })
  for (const [line, frame] of placed) {
    line.sheet?.remove(line)
    line.sheet = sheet
    sheet.lines.add(line)
    line.texture = new Texture({ source: sheet, frame })
    for (const user of line.users) user.texture = line.texture
  }
}

const marginOf = ({ size, edge }: Pen) => Math.ceil(size / 8 + (edge?.width ?? 0) / 2)
const widthOf = ({ width, pen }: Line) => width + 2 * marginOf(pen)
const riseOf = ({ size, edge }: Pen) => Math.ceil(size * ABOVE + (edge?.width ?? 0) / 2)
const heightOf = (pen: Pen) => riseOf(pen) + Math.ceil(pen.size * BELOW + (pen.edge?.width ?? 0) / 2)

/** To be added to Pixi's extensions. */
export const writingUploader: GLTextureUploader & { extension: ExtensionMetadata } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'text' },
  id: 'text',
  upload(source, { target, internalFormat, format, type }, gl) {
    gl.texImage2D(target, 0, internalFormat, format, type, (source as Sheet).draw())
  },
}
