/** Draws the QR code of a text in black, as large as a <graph> without a colour, or as the node of a `Graphics`. */
import { Graphics, type Rect } from '../../engine/index.ts'
import { arrangeNow, type Graph } from '../../gui/index.ts'
import { Log } from '../Log.ts'

/** The encoder is fetched at the first use. A `Graphics` is drawn on to the right of and below its anchor point. */
export async function genQRC(target: Graph | Graphics, text: string) {
  try {
    const { encodeQrCode } = await import('../../third/encodeQrCode.ts')
    if (target instanceof Graphics) drawOnNode(target, encodeQrCode(text))
    else drawOnView(target, encodeQrCode(text))
  } catch (error) {
    Log.e(`The QR code cannot be drawn: ${error}`)
  }
}

function drawOnNode(graphics: Graphics, modules: boolean[][]) {
  if (!graphics.isValid) return
  graphics.clear()
  graphics.fillColor = 0x000000
  for (const { x, y, width, height } of darkCells(modules, graphics.node)) graphics.rect(x, y, width, height)
  graphics.fill()
}

function drawOnView(graph: Graph, modules: boolean[][]) {
  if (graph.destroyed) return
  arrangeNow()
  graph.surface.clear()
  for (const { x, y, width, height } of darkCells(modules, graph)) graph.surface.rect(x, -y - height, width, height)
  graph.surface.fill(0x000000)
}

/**
 * From the upper left corner with y up. The first row is on top, since not every scanner reads a mirrored code, and
 * neighbours share an edge: a gap or an overlap can make a small code unreadable.
 */
function darkCells(modules: boolean[][], size: { width: number; height: number }): Rect[] {
  const edge = (place: number, length: number) => Math.round((place * length) / modules.length)
  const cellAt = (row: number, column: number) => {
    const [left, right] = [edge(column, size.width), edge(column + 1, size.width)]
    const [top, bottom] = [edge(row, size.height), edge(row + 1, size.height)]
    return { x: left, y: -bottom, width: right - left, height: bottom - top }
  }
  return modules.flatMap((line, row) => line.flatMap((isDark, column) => (isDark ? [cellAt(row, column)] : [])))
}
