/** The room in the main house: fourteen kinds of furniture in three levels, from poor to proud. */
import { HouseDressType } from '../../rules/houseDress.ts'
import type { MainHouseDecorationRow } from '../../tables/generated/Tables.ts'
import { centred } from '../baking/Picture.ts'
import { polished } from '../icons/bodies/shade.ts'
import { fitToFrame } from '../icons/fitToFrame.ts'
import type { Icons } from '../icons/icon.ts'
import { at, circle, dim, g, line, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { brickKang, clayKang, woodenKang } from './beds.ts'
import { clothWardrobe, lacquerWardrobe, plainWardrobe } from './cabinets.ts'
import { oldChest, safe, woodenChest } from './chests.ts'
import { brownDesk, oldDesk, yellowDesk } from './desks.ts'
import { FLOORS } from './floors.ts'
import {
  bronzeMirror,
  colourTv,
  cordless,
  dialPhone,
  flatTv,
  grandLamp,
  grandMirror,
  greyTv,
  LAMPLIGHT,
  officePhone,
  oilLamp,
  oldMirror,
  oldRadio,
  recorder,
  retroLamp,
  stereo,
} from './onDesk.ts'
import {
  almanac,
  colourPhoto,
  electricCalendar,
  grandClock,
  greyPhoto,
  mural,
  oldClock,
  plainClock,
  wallCalendar,
} from './onWalls.ts'
import { BUTTON, type Kind, PLACES } from './places.ts'
import { withoutLines } from './solids.ts'
import { WALLS } from './walls.ts'

interface Piece {
  name: string
  /** As it stands in the room, with the back corner of its foot on (0, 0). */
  draw: () => string
  /** Around it in the room, but not on its icon. */
  light?: string
  /** Instead of the same drawing. */
  icon?: () => string
}
const piece = (name: string, draw: () => string, light?: string): Piece => ({ name, draw, light })

export const FURNITURE: Record<string, Piece> = {
  'wall-1': { name: '泥土墙', ...WALLS[0] },
  'wall-2': { name: '水泥墙', ...WALLS[1] },
  'wall-3': { name: '绿漆墙', ...WALLS[2] },
  'floor-1': { name: '泥土地板', ...FLOORS[0] },
  'floor-2': { name: '水泥地板', ...FLOORS[1] },
  'floor-3': { name: '瓷砖地板', ...FLOORS[2] },
  'bed-1': piece('土炕', clayKang),
  'bed-2': piece('红砖炕', brickKang),
  'bed-3': piece('实木炕', woodenKang),
  'desk-1': piece('老式木桌', oldDesk),
  'desk-2': piece('黄木桌', yellowDesk),
  'desk-3': piece('棕木桌', brownDesk),
  'decoration-1': piece('黑白照片', greyPhoto),
  'decoration-2': piece('彩色照片', colourPhoto),
  'decoration-3': piece('壁画', mural),
  'calendar-1': piece('老黄历', almanac),
  'calendar-2': piece('挂历', wallCalendar),
  'calendar-3': piece('电子日历', electricCalendar),
  'clock-1': piece('老式挂钟', oldClock),
  'clock-2': piece('简约挂钟', plainClock),
  'clock-3': piece('欧式挂钟', grandClock),
  'cabinet-1': piece('简易衣柜', clothWardrobe),
  'cabinet-2': piece('实木衣柜', plainWardrobe),
  'cabinet-3': piece('烤漆衣柜', lacquerWardrobe),
  'box-1': piece('老式木箱', oldChest),
  'box-2': piece('实木箱', woodenChest),
  'box-3': piece('密码箱', safe),
  'tv-1': piece('黑白电视', greyTv),
  'tv-2': piece('彩色电视', colourTv),
  'tv-3': piece('液晶电视', flatTv),
  'phone-1': piece('老式电话', dialPhone),
  'phone-2': piece('商务机', officePhone),
  'phone-3': piece('子母机', cordless),
  'lamp-1': piece('煤油灯', oilLamp, LAMPLIGHT),
  'lamp-2': piece('复古台灯', retroLamp, LAMPLIGHT),
  'lamp-3': piece('欧式台灯', grandLamp, LAMPLIGHT),
  'mirror-1': piece('老式镜子', oldMirror),
  'mirror-2': piece('复古镜', bronzeMirror),
  'mirror-3': piece('欧式镜', grandMirror),
  'radio-1': piece('老式收音机', oldRadio),
  'radio-2': piece('收录机', recorder),
  'radio-3': piece('音响', stereo),
}

/** The piece 302 is drawn as "bed-2". */
export const slugOfPiece = ({ type, level }: MainHouseDecorationRow) => `${HouseDressType[type].toLowerCase()}-${level}`

const placeOf = (slug: string) => PLACES[slug.split('-')[0] as Kind]

/** A piece as the room shows it. */
export function inRoom(slug: string) {
  const { draw, light = '' } = FURNITURE[slug]
  return { svg: light + draw(), field: placeOf(slug).field }
}

/** The same drawing, so small that an icon's frame can be measured around it. */
function asIcon(slug: string) {
  const { draw, icon } = FURNITURE[slug]
  const [x, y, width, height] = placeOf(slug).field
  const drawing = icon ? icon() : at(-x - width / 2, -y - height / 2, draw())
  return sized(Math.min(1, 300 / Math.max(width, height)), withoutLines(drawing))
}
export const FURNITURE_ICONS: Icons = Object.fromEntries(
  Object.entries(FURNITURE).map(([slug, { name }]) => [slug, [name, () => asIcon(slug)]]),
)

/**
 * Marks a place where something can be put, with the simplest piece in it. It is small, so that an empty room stays
 * calm; the button around it is as large as a finger needs.
 */
export function emptyPlace(slug: string) {
  const plus =
    circle(0, 0, 11, dim(C.leaf, 0.45)) +
    circle(0, -0.6, 9, polished(C.leaf)) +
    line('M-4.5 -.6H4.5M0 -5.1V3.9', C.white, 3.4)
  const sign = g([
    circle(0, 2, 30, dim(C.wood, 0.4), { opacity: 0.35 }),
    circle(0, 0, 29, C.woodLit) + circle(0, 0, 26, C.paper),
    g(sized(0.4, fitToFrame(asIcon(slug))), { opacity: 0.75 }),
    at(21, 19, plus),
  ])
  return { svg: sign, field: centred(BUTTON) }
}
