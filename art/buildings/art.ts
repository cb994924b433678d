/** What every building of the game is made of: a still sprite and the parts that move on it. */
import {
  building,
  drawPart,
  type Part,
  type PlacedPart,
  type Plan,
  turnedDrawing,
  turnedPart,
  turnedPlan,
} from '../house/index.ts'
import { frame } from '../kit/iso.ts'
import { once } from '../sprites/once.ts'

export interface Art {
  /** Footprint in tiles; the anchor is its front corner. */
  w: number
  l: number
  /** Drawn when first asked for: whoever lists what moves needs only the parts. */
  still: string
  parts: PlacedPart[]
  /** Draws it anew, turned by a quarter. */
  turned?: () => Art
}

/** A moving part at a place of the plot: tiles, and pixels above the ground. */
export type Fixture = [x: number, y: number, z: number, part: Part]

export function place(w: number, l: number, fixtures: Fixture[]): PlacedPart[] {
  const f = frame(w, l)
  return fixtures.map(([x, y, z, part]) => {
    const [screenX, screenY] = f(x, y, z)
    return { ...part, x: screenX, y: screenY }
  })
}

export function art(plan: Plan, fixtures: Fixture[] = []): Art {
  const { w, l } = plan
  const still = once(() => building(plan))
  return {
    w,
    l,
    get still() {
      return still()
    },
    parts: place(w, l, fixtures),
    turned: () =>
      art(
        turnedPlan(plan),
        fixtures.map(([x, y, z, part]) => [y, x, z, turnedPart(part)]),
      ),
  }
}

/** The picture turned by a quarter; one that knows no plan is mirrored. */
export function turnedArt(drawing: Art): Art {
  if (drawing.turned) return drawing.turned()
  const { w, l, still, parts } = drawing
  return { w: l, l: w, still: turnedDrawing(still), parts: parts.map(part => ({ ...turnedPart(part), x: -part.x })) }
}

/** The whole picture at a moment of its idle motion, 0..1. */
export const whole = ({ still, parts }: Art, moment = 0) => still + parts.map(part => drawPart(part, moment)).join('')
