/** The part of a picture that lies under the view when the whole picture is laid over the scenery. */
import type { Rect } from '../../../engine/index.ts'
import type { Size } from '../../mapDefine.ts'

/** From the picture's upper left corner. A window that would pass an edge is moved back to end there. */
export function maskWindow(view: Rect, scenery: Rect, picture: Size): Rect {
  const width = Math.min(view.width / scenery.width, 1) * picture.width
  const height = Math.min(view.height / scenery.height, 1) * picture.height
  const x = ((view.x - scenery.x) / scenery.width) * picture.width
  const y = (1 - (view.y + view.height - scenery.y) / scenery.height) * picture.height
  return { x: within(x, picture.width - width), y: within(y, picture.height - height), width, height }
}

const within = (value: number, highest: number) => Math.max(Math.min(value, highest), 0)
