/** Which way one faces who heads along (x, y), with y upwards. */
import { DirectionType } from '../peopleDefine.ts'

export function directionOf(x: number, y: number) {
  if (x >= 0) return y >= 0 ? DirectionType.Up : DirectionType.Right
  return y >= 0 ? DirectionType.Left : DirectionType.Down
}
