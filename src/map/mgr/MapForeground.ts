/** While a window shows something on the map, nothing covers it: what stands before it fades, and so do the clouds. */
import { Node } from '../../engine/index.ts'
import type { MapLayers } from './MapLayers.ts'
import type { NodeOwner } from './MapNodes.ts'

/** Buildings or people. They are asked for in every frame, as a push puts a new building in the place of the old one. */
export type Subjects = () => readonly (NodeOwner | undefined)[]

interface Building {
  readonly node: Node
  readonly signs: readonly Node[]
}

/** What may stand before them. */
interface OnTheLand {
  buildings: readonly Building[]
  scenery: readonly Node[]
  signs: readonly Node[]
}

const FADE_SECONDS = 0.4
const FRONT_CORNER = { x: 0, y: 0 }
/** Of a picture's box so much is air at each side. */
const AIR = 0.1
/** So much of the height may be covered: the yard before the walls, or somebody's legs. */
const LOW = 0.2

export class MapForeground {
  private subjects?: Subjects
  /** How much is still seen of each, up to 255. A building keeps it when its next job gives it another node. */
  private readonly faded = new Map<Node | Building, number>()

  constructor(private readonly layers: MapLayers) {}

  clearFor(subjects: Subjects) {
    this.subjects = subjects
  }

  restore() {
    this.subjects = undefined
  }

  forget() {
    this.subjects = undefined
    this.faded.clear()
  }

  /** In every frame, after the depth sort: the map also brings others into view, and workshops begin another job. */
  update(seconds: number, { buildings, scenery, signs }: OnTheLand) {
    const { subjects, faded } = this
    if (!subjects && faded.size === 0) return
    for (const building of buildings) for (const sign of building.signs) sign.active = !subjects
    const inTheWay = new Set(subjects && this.findInTheWay(subjects(), [...buildings, ...scenery, ...signs]))
    for (const thing of inTheWay) if (!faded.has(thing)) faded.set(thing, 255)
    const step = (255 * seconds) / FADE_SECONDS
    for (const [thing, before] of faded) {
      const mustGo = inTheWay.has(thing)
      const opacity = Math.min(Math.max(before + (mustGo ? -step : step), 0), 255)
      nodeOf(thing).opacity = opacity
      if (mustGo || opacity < 255) faded.set(thing, opacity)
      else faded.delete(thing)
    }
  }

  private findInTheWay(subjects: ReturnType<Subjects>, things: readonly (Node | Building)[]) {
    const shown = subjects.flatMap(subject => (subject?.node?.activeInHierarchy ? subject.node : []))
    const covering = things.filter(thing => nodeOf(thing).active && shown.some(each => covers(nodeOf(thing), each)))
    return [...covering, this.layers._cloudLayer].filter(thing => !!thing)
  }
}

const nodeOf = (thing: Node | Building) => (thing instanceof Node ? thing : thing.node)

/** Whether it reaches over the walls. Their foot rises from the front corner to both sides, by half of the way. */
function covers(thing: Node, shown: Node) {
  if (thing.zIndex <= shown.zIndex) return false
  const [front, back] = [thing.getWorldBounds(), shown.getWorldBounds()]
  const left = Math.max(front.x + front.width * AIR, back.x + back.width * AIR)
  const right = Math.min(front.x + front.width * (1 - AIR), back.x + back.width * (1 - AIR))
  const corner = shown.toWorld(FRONT_CORNER)
  const toSide = Math.max(left - corner.x, corner.x - right, 0)
  return left < right && front.y + front.height > corner.y + toSide / 2 + back.height * LOW
}
