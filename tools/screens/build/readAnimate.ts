/** <animate in="show" time="0.3" alpha="0 1"/>: the tracks that an element adds to a transition. */
import type { TrackData } from '../../../src/gui/shared/data.ts'
import type { Tag } from '../read/readXml.ts'
import { NOTES } from '../vocabulary.ts'
import type { Values } from './Values.ts'

const PROPERTIES = ['x', 'y', 'alpha', 'scale', 'rotation'] as const

/**
 * Problems are reported but do not stop the reading, so a result comes back even when `in` is
 * missing and the name is undefined.
 */
export function readAnimate(note: Tag, target: number[], values: Values) {
  const { problems } = values
  const words = NOTES.animate
  const read: Record<string, unknown> = {}

  for (const [name, attribute] of note.attributes) {
    if (name in words) read[name] = values.read(words[name], attribute)
    else problems.unknown(attribute.place, 'attribute of <animate>', name, Object.keys(words))
  }
  if (!read.in) problems.add(note.place, '<animate> needs the name of its transition: <animate in="show" …/>')

  // The defaults stand in only for undefined, so a written time of 0 is kept and reported below.
  const { after: start = 0, time = 0.3 } = read as Record<string, number>
  if (time <= 0) problems.add(note.place, '<animate> needs a time above 0')
  // Tracks follow the order of PROPERTIES, not that of the tag, and share one start, time and
  // ease. For alpha="0 1" the track gets the values [0, 1].
  const tracks = PROPERTIES.filter(property => read[property]).map((property): TrackData => {
    const steps = read[property] as number[]
    if (steps.length < 2) problems.add(note.place, `${property} needs at least two values: from and to`)
    return { target, property, values: steps, start, time, ease: read.ease as TrackData['ease'] }
  })
  return { name: read.in as string, tracks }
}
