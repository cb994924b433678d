/** How a village is written down. */
import type { Hud } from '../../art/mock/hud.ts'
import type { Tile } from '../geometry.ts'
import type { Thing } from '../render/things.ts'

export interface Placed {
  /** Slug of a kind, or name of a decoration. */
  name: string
  front: Tile
  shown?: string
}
export interface Plan {
  /** The player's level; 0 is the very first minute. */
  level: number
  /** Ground point in the middle of the screen. */
  view: [x: number, y: number]
  /** Reclaimed areas, beside those that are free at the start. */
  areas: number[]
  buildings: Placed[]
  life: Thing[]
  hud: Hud
}

/** Reads "farmland 57,65 ready/tex-10030001", one building a line. */
export const placed = (text: string): Placed[] =>
  text
    .trim()
    .split('\n')
    .filter(Boolean)
    .map(line => {
      const [name, at, shown] = line.trim().split(/\s+/)
      const [x, y] = at.split(',').map(Number)
      return { name, front: [x, y], shown }
    })
