/** While a window shows something on the map, nothing covers it: what stands before it fades, and no cloud drifts past. */
import type { Node } from '../../engine/index.ts'
import type { MapLayers } from './MapLayers.ts'
import type { NodeOwner } from './MapNodes.ts'

/** Buildings or people. They are asked for in every frame, as a push puts a new building in the place of the old one. */
export type Subjects = () => readonly (NodeOwner | undefined)[]

interface Standing {
  /** Buildings and scenery, sorted by depth. */
  things: readonly Node[]
  /** They hang over workshops, and all go. */
  signs: readonly Node[]
}

const NONE: Subjects = () => []
const FADE_SECONDS = 0.4
const FRONT_CORNER = { x: 0, y: 0 }
/** Of a picture's box so much is air at each side. */
const AIR = 0.1
/** So much of the height may be covered: the yard before the walls, or somebody's legs. */
const LOW = 0.2

export class MapForeground {
  private subjects = NONE
  private readonly faded = new Set<Node>()

  constructor(private readonly layers: MapLayers) {}

  clearFor(subjects: Subjects) {
    this.subjects = subjects
    this.showClouds(false)
  }

  restore() {
    if (this.subjects !== NONE) this.showClouds(true)
    this.subjects = NONE
  }

  forget() {
    this.subjects = NONE
    this.faded.clear()
  }

  /** In every frame, after the depth sort: the map also brings others into view, and workshops begin another job. */
  update(seconds: number, standing: () => Standing) {
    if (this.subjects === NONE && this.faded.size === 0) return
    const inTheWay = new Set(this.subjects === NONE ? [] : this.findInTheWay(standing()))
    for (const node of inTheWay) this.faded.add(node)
    const step = (255 * seconds) / FADE_SECONDS
    for (const node of this.faded) {
      node.opacity += inTheWay.has(node) ? -step : step
      if (!node.isValid || node.opacity === 255) this.faded.delete(node)
    }
  }

  private findInTheWay({ things, signs }: Standing) {
    const shown = this.subjects().flatMap(subject => (subject?.node?.activeInHierarchy ? subject.node : []))
    return [...signs, ...things.filter(thing => thing.active && shown.some(each => covers(thing, each)))]
  }

  private showClouds(areShown: boolean) {
    if (this.layers._cloudLayer) this.layers._cloudLayer.active = areShown
  }
}

/** Whether it reaches over the walls. Their foot rises from the front corner to both sides, by half of the way. */
function covers(thing: Node, shown: Node) {
  if (thing.zIndex <= shown.zIndex) return false
  const [front, back] = [thing.getOwnWorldBounds(), shown.getOwnWorldBounds()]
  const left = Math.max(front.x + front.width * AIR, back.x + back.width * AIR)
  const right = Math.min(front.x + front.width * (1 - AIR), back.x + back.width * (1 - AIR))
  const corner = shown.toWorld(FRONT_CORNER)
  const foot = corner.y + Math.max(left - corner.x, corner.x - right, 0) / 2 + back.height * LOW
  return left < right && front.y + front.height > foot && front.y < back.y + back.height
}
