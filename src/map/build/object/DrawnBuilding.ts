/** The part of a `BuildObject` that draws it: model, base plate, scaffold, glow and finish effect. */
import { SpriteNode } from '../../../core/SpriteNode.ts'
import { Utils } from '../../../core/Utils.ts'
import { Node } from '../../../engine/index.ts'
import { TrainData } from '../../../module/train/TrainData.ts'
import { TruckData } from '../../../module/truck/TruckData.ts'
import { MapViewMode } from '../../mapDefine.ts'
import { mapMgr } from '../../mapMgr.ts'
import { BUILD_BASE_PATH, BUILD_NO_TRAIN, BUILD_NO_TRUCK, BUILD_SCAFFOLD_PATH, BuildState } from '../buildDefine.ts'
import { createModel } from './createModel.ts'
import { createPlate } from './createPlate.ts'
import { FinishEffect } from './FinishEffect.ts'
import { isSameLook, type Look, lookOf } from './Look.ts'
import { PlacedBuilding } from './PlacedBuilding.ts'

export class DrawnBuilding extends PlacedBuilding {
  /** The model, or for a moment the finish effect that holds it. */
  node = new Node()
  /** The plate of the base view; a visited building has none. */
  baseNode?: Node
  private look?: Look
  private scaffold?: Node
  private isGlowing = false

  /** Also while the finish effect holds it. */
  get model() {
    return this.node instanceof FinishEffect ? this.node.held : this.node
  }

  /** While it is off the map. */
  updateBuildModel() {
    if (this.node instanceof FinishEffect) this.node = this.node.release()
    const look = lookOf(this, this.isGlowing)
    if (isSameLook(look, this.look)) return
    const former = this.node
    const model = createModel(look, () => {
      former.destroy()
      if (look.form === 'picture') Utils.addOutGlowEffect(model)
    })
    // The former model stands in until the new one has loaded: otherwise the house would blink with every new job.
    former.active = true
    former.setPosition(0, 0)
    former.setScale(former.scaleY / model.scaleY)
    model.addChild(former)
    this.node = model
    this.look = look
  }

  /** While it is off the map. */
  updateBaseModel() {
    if (this.baseNode instanceof FinishEffect) this.baseNode = this.baseNode.release()
    const { width, length } = this.kind
    const path = `${BUILD_BASE_PATH}${width}_${length}`
    if (this.baseNode instanceof SpriteNode) this.baseNode.resetRes(path)
    this.baseNode ??= createPlate(path, this.row.id)
    this.baseNode.setAnchor(width / (width + length), 0)
    this.baseNode.setScale(this.isTurned ? -1 : 1, 1)
  }

  updateViewMode() {
    if (this.BuildState === BuildState.layouting) return
    this.takeOffMap()
    if (this.baseNode && this.kind.ignore_base && mapMgr.modes.MapViewMode === MapViewMode.base)
      mapMgr.nodes.addBaseNode(this)
    else mapMgr.nodes.addBuildNode(this)
  }

  changeBuildNode() {
    mapMgr.nodes.removeBuildNode(this)
    this.updateBuildModel()
    this.updateViewMode()
  }

  /** Station and truck yard glow when there is something to do in them. Only a still picture can. */
  updateOutFlowEffect() {
    const { building } = this.row
    const source = building === BUILD_NO_TRAIN ? TrainData : building === BUILD_NO_TRUCK ? TruckData : undefined
    const isGlowing = source?.isShowOutFlow() ?? false
    if (isGlowing === this.isGlowing) return
    this.isGlowing = isGlowing
    this.changeBuildNode()
  }

  addFinishEffect() {
    const slot = this.node.activeInHierarchy ? 'node' : 'baseNode'
    const shown = this[slot]
    if (!shown?.activeInHierarchy) return
    this.takeOffMap()
    shown.name = slot === 'node' ? 'build' : 'base'
    const effect: FinishEffect = new FinishEffect(this, shown, () => {
      this.takeOffMap()
      this[slot] = effect.release()
      this.updateViewMode()
    })
    this[slot] = effect
    this.updateViewMode()
  }

  protected showScaffold(isShown: boolean) {
    if (isShown && this.scaffold?.parent === this.model) return
    this.scaffold?.destroy()
    this.scaffold = undefined
    if (!isShown) return
    const path = `${BUILD_SCAFFOLD_PATH}${this.tileSize.width}_${this.tileSize.height}`
    this.scaffold = this.model.addChild(new SpriteNode(path, node => node.sprite?.takeAnchor()), 1)
    this.scaffold.setScale(1 / this.model.scaleY)
  }

  protected takeOffMap() {
    mapMgr.nodes.removeBuildNode(this)
    mapMgr.nodes.removeBaseNode(this)
  }
}
