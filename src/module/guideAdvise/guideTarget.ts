/** Where on the screen a stage of the guide points. */
import type { GuideExRow } from '../../../tables/generated/Tables.ts'
import type { CaptureImgInfo } from '../../core/CaptureImgInfo.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { distance, type Node, type Point, type Rect, Screen } from '../../engine/index.ts'
import { View } from '../../gui/index.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { friendManorCtrl } from '../friendManor/friendManorCtrl.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { GuideBoundingBoxType, GuideMaskType } from './GuideAdviseDefine.ts'

type Found = View | Node | null | undefined

const SEARCHES: Record<string, (inside: string) => Found> = {
  ui: inside => UIManager.searchUIObject(inside),
  build(inside) {
    const found = buildCtrl.searchBuildObject(inside)
    return found && 'picture' in found ? found.picture : found
  },
  area: inside => areaCtrl.searchAreaUIObject(inside),
  gift: inside => friendManorCtrl.searchGiftObject(inside),
  house: inside => HouseDressCtrl.searchHouseUIObj(inside),
}

export interface TargetInfo {
  /** In the screens' space, y down. Nothing for a target that is not there, is empty or lies off the screen. */
  rect?: Rect
  /** Its picture, for a stage that lays it over the dark. */
  texture?: CaptureImgInfo
}

/** `target` is "ui:Window:path", "build:12", "build:12:ui", "area:3", "gift:1" or "house:301". */
export function getTargetInfo(stage: GuideExRow, target: string, former?: CaptureImgInfo): TargetInfo {
  const [kind, ...inside] = target.split(':')
  const found = SEARCHES[kind]?.(inside.join(':'))
  const bare = found && (found instanceof View ? rectOfView(found) : rectOfNode(found, stage.bounding_box))
  if (!found || !bare || bare.width <= 0 || bare.height <= 0) return {}
  const [right = 0, up = 0, wider = 0, higher = 0] = stage.offset
  const rect = {
    x: Math.floor(bare.x + right),
    y: Math.floor(bare.y - up - higher),
    width: Math.floor(bare.width + wider),
    height: Math.floor(bare.height + higher),
  }
  if (!isOnScreen(rect)) return {}
  return stage.mask === GuideMaskType.img ? { rect, texture: Utils.capture(found, null, null, null, former) } : { rect }
}

/** The way of the finger across the target: its points, and each one's share of the time. */
export function getMoveInfo({ move }: GuideExRow, { x, y, width, height }: Rect) {
  const [count, ...numbers] = move.length > 0 ? move : [2, 0, 0, 1, 1, 1]
  const t = numbers[2 * count] ?? 1
  const places = Array.from({ length: count }, (_, i): Point => {
    const [across, up] = numbers.slice(2 * i)
    return { x: x + across * width, y: y + (1 - up) * height }
  })
  const legs = places.map((place, i) => (i === 0 ? 0 : distance(places[i - 1], place)))
  const length = legs.reduce((sum, leg) => sum + leg, 0)
  return { point: places.map((place, i) => ({ ...place, t: (legs[i] / length) * t })), t }
}

const rectOfView = (view: View) => (view.shown ? view.rectIn() : undefined)

function rectOfNode(node: Node, box: GuideBoundingBoxType) {
  if (!node.activeInHierarchy) return undefined
  const own = node.getOwnWorldBounds()
  // The root of a prefab has no size of its own.
  const isWhole = box === GuideBoundingBoxType.world || own.width === 0
  return Utils.convertRect(isWhole ? node.getWorldBounds() : own)
}

function isOnScreen({ x, y, width, height }: Rect) {
  const [middleX, middleY] = [x + width / 2, y + height / 2]
  return middleX >= 0 && middleX <= Screen.width && middleY >= 0 && middleY <= Screen.height
}
