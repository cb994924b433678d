/** The one-character name of a kind of building, in the middle of its base plate. */
import { Label, type Node } from '../../../engine/index.ts'
import { buildData } from '../../build/buildData.ts'
import { mapMgr } from '../../mapMgr.ts'
import { BaseUI } from '../BaseUI.ts'

export class BuildBaseUI extends BaseUI<number> {
  private plate?: Node | null

  protected override _onLoad() {
    this.plate = this.node.parent
    this.plate?.on('scale', this.followPlate, this)
    this.followPlate()
  }

  protected override _start() {
    const row = buildData.getBuildingConf(this.params)
    const kind = row && buildData.getBuildingDescConf(row.building)
    if (!kind?.simp_name) return
    const tile = mapMgr.grids.TilePixelSize
    const { width, length } = kind
    this.child('bg/name').getComponent(Label)!.text = kind.simp_name
    this.child('bg').setPosition(((length - width) * tile.width) / 4, ((width + length) * tile.height) / 4)
  }

  protected override _onDestroy() {
    this.plate?.off('scale', this.followPlate, this)
  }

  /** Mirrored once more on a mirrored plate, so that it can be read. */
  private followPlate() {
    this.child('bg').scaleX = this.plate?.scaleX ?? 1
  }
}
