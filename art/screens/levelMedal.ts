/** A rosette between ears of rice; the game writes the new level on it. */
import { ear } from '../icons/bodies/plants.ts'
import { at, circle, contour, dim, fade, flip, g, lit, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'

const SCALLOPS = 16

const both = (half: string) => half + flip(half)

function medal() {
  const tail = path('M8 40L52 30L72 102L46 92L28 112Z', fade(dim(C.red, 0.2), C.red))
  const ears = ear(44, 56, -38, C.straw, 5, 12) + ear(52, 36, -62, C.straw, 5, 12)
  const scallops = Array.from({ length: SCALLOPS }, (_, i) => {
    const angle = (2 * Math.PI * i) / SCALLOPS
    return circle(66 * Math.cos(angle), 66 * Math.sin(angle), 15, C.gold)
  })
  const rim = circle(0, 0, 68, fade(lit(C.gold, 0.6), dim(C.gold, 0.12)))
  const face = circle(0, 0, 59, dim(C.gold, 0.3)) + circle(0, 0, 56, fade('#8fd04e', '#5fae3a'))
  const outlined = (svg: string) => g(svg, { filter: contour(3, C.ink, 1) })
  return at(120, 85, outlined(both(ears)) + outlined(both(tail)) + outlined(scallops.join('') + rim + face))
}

export const levelMedal: Drawing = { svg: medal, size: [240, 200], bleed: [30, 6, 30, 6] }
