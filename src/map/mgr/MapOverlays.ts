/** What lies over the village: the mask and the guide's arrow. For a picture of all of it the mask steps aside. */
import { SpineNode } from '../../core/SpineNode.ts'
import type { Point } from '../../engine/index.ts'
import { SPINE_BUILD_ARROW_PATH } from '../../module/main/mainDefine.ts'
import { areaData } from '../area/areaData.ts'
import { buildData } from '../build/buildData.ts'
import { BuildDirection } from '../build/buildDefine.ts'
import type { MapGrids } from './MapGrids.ts'
import type { MapLayers } from './MapLayers.ts'
import { MapMask } from './MapMask.ts'

const ARROW_OVER_SIGN = 100

interface PointedBuilding {
  readonly buildId: number
  readonly dir: BuildDirection
  /** Its node is no guide: in the base view, a new building has none on the map. */
  readonly anchorPoint: Point
}

export class MapOverlays {
  private mask?: MapMask
  private arrow?: SpineNode

  constructor(
    private readonly layers: MapLayers,
    private readonly grids: MapGrids,
  ) {}

  addMapMask() {
    const map = this.layers.TiledMap
    this.mask?.node.destroy()
    this.mask = map && new MapMask(map, this.grids.SceneryRect)
  }

  /** After the view has changed. */
  adjustMapMask() {
    this.mask?.fit()
  }

  /** Over a building, or over the sign of the area with that id. There is one arrow: a second call moves it. */
  showArrowNode(target: PointedBuilding | number) {
    const place = typeof target === 'number' ? this.overArea(target) : overBuilding(target)
    if (!place || !this.layers._uiLayer) return
    this.arrow ??= this.layers._uiLayer.addChild(
      new SpineNode(SPINE_BUILD_ARROW_PATH, node => node.play('animation', true)),
    )
    this.arrow.setPosition(place.x, place.y)
  }

  hideArrowNode() {
    this.arrow?.destroy()
    this.arrow = undefined
  }

  /** Shows the whole village, for a picture that is taken in the same frame. */
  beginClipScreen() {
    this.setClipping(true)
    this.layers.QuadTree.showAll()
  }

  endClipScreen() {
    this.setClipping(false)
  }

  forget() {
    this.mask = undefined
    this.arrow = undefined
  }

  /** The mask covers only the view: in a picture of everything it would be a tinted box. */
  private setClipping(isClipping: boolean) {
    for (const layer of this.layers.tileLayers) layer.culling = !isClipping
    if (this.mask) this.mask.node.active = !isClipping
  }

  private overArea(areaID: number): Point | undefined {
    const tile = areaData.getInitAreaConf(areaID)?.ui_tile_pos
    if (!tile) return undefined
    const { x, y } = this.grids.convertTileToPixelPos(tile[0], tile[1])
    return { x, y: y + ARROW_OVER_SIGN }
  }
}

function overBuilding({ anchorPoint, buildId, dir }: PointedBuilding): Point {
  const build = buildData.getBuildData(buildId)
  const row = build && buildData.getBuildingConf(build.buildNo)
  const side = dir === BuildDirection.normal ? 1 : -1
  return { x: anchorPoint.x + side * (row?.ation_offX ?? 0), y: anchorPoint.y + (row?.ation_offY ?? 0) }
}
