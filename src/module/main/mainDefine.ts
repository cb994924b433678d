/** The enumerations and constants that nearly every feature shares. Those that the server needs too lie in `rules/`. */
import { TUTORIAL_DONE } from '../../../rules/ids.ts'
import { SETTINGS } from '../../../tables/generated/Settings.ts'

export { AdType } from '../../../rules/AdType.ts'
export * from '../../../rules/items.ts'
export { JumpType } from '../../../rules/JumpType.ts'
export { FuncEnum } from '../../../rules/unlocking.ts'

/** The `Global` row that names the gift code of the community group. */
export const QQ_EXCHANGE_GLOBAL_CODE = SETTINGS.communityGift.id

/** The last step of the tutorial. */
export const MAXGUIDESTEP = TUTORIAL_DONE - 1

export const FULL_PRICE = 10

const COMPLAINT_HOST: string | undefined = import.meta.env.VITE_COMPLAINT_HOST
/** Without a host among the build's settings, complaints go to the server that the page came from. */
export const ComplaintUrl = `${COMPLAINT_HOST ? `http://${COMPLAINT_HOST}:8099` : ''}/api/fcm/feedback`

/** The priority of a window that opens by itself: the lower first. */
export enum WinAutoIndex {
  Other = 0,
  Rank = 1,
  Decoration = 2,
  Wonder = 3,
  Sign = 4,
}

/** How items are graded, found and shown. */
export enum ItemQuailty {
  White = 1,
  Green = 2,
  Blue = 3,
  Purple = 4,
  Orange = 5,
  Red = 6,
  Gold = 7,
  Nothing = 8,
}

export enum HeadFrameQuailty {
  White = 0,
  Green = 1,
  Blue = 2,
  Purple = 3,
  Orange = 4,
  Red = 5,
  Gold = 6,
}

/** The first element of an item's `get_jump`. */
export enum ItemJumpEnum {
  toBuild = 1,
  toTrain = 2,
  toTruck = 3,
}

/** What flies to its counter when it is gained. */
export enum GetEffectType {
  Exp = 1,
  Gold = 2,
  Diamond = 3,
  StoreHouse = 4,
  Bag = 5,
  ToTargetPos = 6,
  ToTargetOneByOne = 7,
}

export enum LackShowState {
  None = 0,
  Buy = 1,
  Get = 2,
  Produc = 3,
}

export enum LackState {
  Lack = 0,
  Full = 1,
  LackNoBt = 2,
  FullNoBt = 3,
  None = 4,
}

/** Where the pictures and effects lie that many features show. */
export const ITEM_ICON_PATH = 'texture/item/'
export const SMALL_ITEM_ICON_PATH = 'texture/smallitem/'
export const FUNCTION_ICON_PATH = 'texture/functionicon/'
export const HEAD_ICON_PATH = 'texture/head/'
export const SKILL_PATH = 'texture/skills/'
export const IMAGE_AREA_UNLOCK_PATH = 'texture/area/unlock/'

export const SMALL_HUMAN_ICON_PATH = 'texture/smallitem/item10001'

/** The arrow that points at something in a window, and the one over a building. */
export const SPINE_ARROW_PATH = 'spine/wineffect/arrow/spine'
export const SPINE_BUILD_ARROW_PATH = 'spine/buildeffect/arrow/spine'
export const SPINE_TASK_LIGHT_PATH = 'spine/wineffect/light/spine'
export const ANIM_FINGER_PATH = 'anim/finger'
