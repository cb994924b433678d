/** What the placement preview draws of a building: its model, or in the base view its plate. */
import type { BuildingDescRow, BuildingRow } from '../../../tables/generated/Tables.ts'
import type { Node } from '../../engine/index.ts'
import { BUILD_BASE_PATH } from '../build/buildDefine.ts'
import { createModel, createPlate } from '../build/buildModels.ts'
import { MapViewMode } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'

const OVER_THE_FLOOR = 2
/** Faint enough for the crosses under it to be seen. */
const BLOCKED_OPACITY = 205

export class PreviewModel {
  private model?: Node
  private readonly plate: Node

  constructor(
    private readonly preview: Node,
    private readonly row: BuildingRow,
    { width, length }: BuildingDescRow,
  ) {
    this.plate = this.lift(createPlate(`${BUILD_BASE_PATH}${width}_${length}`, row.id), 'basenode')
    this.plate.setAnchor(width / (width + length), 0)
  }

  /** A turned building has a model of its own. Until that has loaded, the former one stands in, mirrored. */
  face(isTurned: boolean) {
    const former = this.model
    const name = this.row.spine_model || this.row.model
    const model = createModel({ form: 'skeleton', name, isTurned }, () => former?.destroy())
    if (former?.isValid) {
      Object.assign(model.addChild(former), { name: 'former', active: true, opacity: 255, y: 0 })
      former.setScale(-1, 1)
    }
    this.model = this.lift(model, 'buildnode')
    this.plate.scaleX = isTurned ? -1 : 1
    this.followViewMode()
  }

  followViewMode() {
    this.plate.active = mapMgr.modes.MapViewMode === MapViewMode.base
    if (this.model) this.model.active = !this.plate.active
  }

  showFit(fits: boolean) {
    for (const node of [this.model, this.plate]) if (node) node.opacity = fits ? 255 : BLOCKED_OPACITY
  }

  /** It hovers, so that it looks picked up and the floor shows under it. */
  private lift(node: Node, name: string) {
    node.name = name
    node.setPosition(0, mapMgr.grids.TilePixelSize.height / 2)
    return this.preview.addChild(node, OVER_THE_FLOOR)
  }
}
