/** One place of the room with the piece that stands there, and the fourteen places of a room's prefab. */
import { canStand } from '../../../rules/houseDress.ts'
import { Log } from '../../core/Log.ts'
import { ResManager } from '../../core/ResManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { Component, type Node, PictureAsset, Sprite } from '../../engine/index.ts'
import { HouseDressData } from './HouseDressData.ts'
import {
  HOUSE_DRESS_CHANGE_EFFECT,
  HOUSE_DRESS_FURNITURE_PATH,
  HOUSE_DRESS_SELECT_EFFECT,
  HouseDressType,
} from './HouseDressDefine.ts'

/** The sizes for which the two effects are made. */
const SELECT_SIZE = [233, 230] as const
const CHANGE_SIZE = [800, 648] as const

/** By the names of their nodes. Where several are equally far back, the later one stands in front. */
const PLACES = {
  floor: HouseDressType.Floor,
  wall: HouseDressType.Wall,
  bed: HouseDressType.Bed,
  desk: HouseDressType.Desk,
  radio: HouseDressType.Radio,
  mirror: HouseDressType.Mirror,
  lamp: HouseDressType.Lamp,
  phone: HouseDressType.Phone,
  tv: HouseDressType.TV,
  box: HouseDressType.Box,
  cabinet: HouseDressType.Cabinet,
  calendar: HouseDressType.Calendar,
  decoration: HouseDressType.Decoration,
  clock: HouseDressType.Clock,
}

export class HouseDressFurnitureComp extends Component {
  /** The piece that stands here; 0 for none. */
  uid = 0
  private selectEffect?: SpineNode
  private layoutEffect?: SpineNode

  /** The old picture stays until the new one is there. */
  updateFurnitureView(id: number) {
    const piece = HouseDressData.getDecorationCfgs(id)
    if (!piece || id === this.uid) return
    this.uid = id
    ResManager.loadRes(HOUSE_DRESS_FURNITURE_PATH + piece.image, PictureAsset, (_error, picture) => {
      if (picture && this.isValid && this.uid === id) this.sprite.picture = picture
    })
  }

  destroySp() {
    this.uid = 0
    this.sprite.picture = undefined
  }

  showSelectEffect() {
    this.destroySelectEffect()
    const [width, height] = SELECT_SIZE
    this.selectEffect = this.addEffect(HOUSE_DRESS_SELECT_EFFECT, effect => {
      effect.setScale(this.node.width / width, this.node.height / height)
      effect.play('animation', true)
    })
  }

  destroySelectEffect() {
    this.selectEffect?.destroy()
    this.selectEffect = undefined
  }

  showLayoutEffect() {
    this.layoutEffect?.destroy()
    SoundManager.play('Tips', 'reward')
    const [width, height] = CHANGE_SIZE
    this.layoutEffect = this.addEffect(HOUSE_DRESS_CHANGE_EFFECT, effect => {
      const scale = Math.max(this.node.width / width, this.node.height / height)
      effect.setScale(scale, scale)
      effect.play('animation', false, () => effect.destroy())
    })
  }

  private addEffect(path: string, play: (effect: SpineNode) => void) {
    const effect = new SpineNode(path, ok => ok && play(effect))
    effect.setPosition(0, this.node.height / 2)
    return this.node.addChild(effect)
  }

  private get sprite() {
    return this.node.getComponent(Sprite)!
  }
}

export function placesOf(room: Node) {
  return new Map(
    Object.entries(PLACES).flatMap(([name, type]): [HouseDressType, HouseDressFurnitureComp][] => {
      const node = room.getChildByName(name)
      if (node) return [[type, node.addComponent(HouseDressFurnitureComp)]]
      Log.e(`The room has no place "${name}".`)
      return []
    }),
  )
}

/** Draws these pieces, as far as they have something to stand on, and clears all other places. */
export function furnish(places: ReturnType<typeof placesOf>, ids: readonly number[]) {
  const pieces = ids.flatMap(id => HouseDressData.getDecorationCfgs(id) ?? []).filter(piece => canStand(piece, ids))
  for (const [type, place] of places) {
    const piece = pieces.find(each => each.type === type)
    if (piece) place.updateFurnitureView(piece.id)
    else place.destroySp()
  }
}
