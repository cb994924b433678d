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
 * From the upper left corner with y up. The first row is on top, since not every scanner reads a mirrored code. All
 * modules are of one whole size, or scanners lose count in a large picture; what is left over widens the border.
 */
function darkCells(modules: boolean[][], size: { width: number; height: number }): Rect[] {
  const count = modules.length
  const [width, height] = [size.width, size.height].map(length => Math.max(1, Math.floor(length / count)))
  const [left, top] = [(size.width - count * width) / 2, (size.height - count * height) / 2].map(Math.floor)
  const cellAt = (row: number, column: number) => ({
    x: left + column * width,
    y: -top - (row + 1) * height,
    width,
    height,
  })
  return modules.flatMap((line, row) => line.flatMap((isDark, column) => (isDark ? [cellAt(row, column)] : [])))
}
