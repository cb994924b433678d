/** A person as a figure: parts with all that they can show, and the clips that move them. */
import { measure } from '../sprites/measure.ts'
import { bodyOf } from './body.ts'
import type { FaceState } from './face.ts'
import { type Detail, orderOf, part, person, SHADOW, skeleton } from './figure.ts'
import type { Look } from './look.ts'
import type { Figure, FigurePart } from './motion.ts'
import { clipsOf } from './motions/index.ts'
import type { PartName, View } from './parts.ts'
import { sideSeenOf } from './seats.ts'

const FACES: FaceState[] = ['still', 'blink', 'talk', 'joy']

/** `line` is the width of the contour. */
export function personFigure(look: Look, line?: number): Figure {
  const settled = sideSeenOf(look.seat)
  return {
    size: bodyOf(look).size,
    shadow: SHADOW,
    settled,
    field: measure(person(look, settled)),
    parts: { front: partsOf(look, 'front', line), back: partsOf(look, 'back', line) },
    clips: { front: clipsOf(look, 'front'), back: clipsOf(look, 'back') },
  }
}

function partsOf(look: Look, view: View, line?: number): FigurePart[] {
  const joints = skeleton(look, view)
  const parts = ['hips' as const, ...orderOf(look, view)].map(name => {
    const { usual, details } = choicesOf(look, name, view)
    const drawings = details.map(([shown, detail]) => [shown, part(look, name, view, { ...detail, line })])
    return { name, ...joints[name], usual, pictures: Object.fromEntries(drawings.filter(([, svg]) => svg)) }
  })
  return parts.filter(({ name, pictures }) => name === 'hips' || Object.keys(pictures).length > 0)
}

function choicesOf(look: Look, name: PartName, view: View): { usual?: string; details: [string, Detail][] } {
  if (name === 'face') return { usual: 'still', details: FACES.map(face => [face, { face }]) }
  if (name !== 'tool') return { usual: name, details: [[name, {}]] }
  const tools = [look.tool, ...Object.values(clipsOf(look, view)).map(clip => clip.tool)]
  return { usual: look.tool, details: tools.filter(tool => tool !== undefined).map(tool => [tool, { tool }]) }
}
