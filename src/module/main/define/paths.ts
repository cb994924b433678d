/** Where the pictures and effects lie that many features show. */
export const ITEM_ICON_PATH = 'texture/item/'
export const SMALL_ITEM_ICON_PATH = 'texture/smallitem/'
export const FUNCTION_ICON_PATH = 'texture/functionicon/'
export const HEAD_ICON_PATH = 'texture/head/'
export const SKILL_PATH = 'texture/skills/'
export const IMAGE_AREA_UNLOCK_PATH = 'texture/area/unlock/'

export const SMALL_HUMAN_ICON_PATH = 'texture/smallitem/item10001'
export const HUMAN_X_ICON_PATH = 'ui://Common/s_human_x'
export const SIGN_IN_ICON_PATH = 'ui://Main/signIn'
export const SIGN_IN_AlREADY_ICON_PATH = 'ui://Main/signInAlready'

/** The arrow that points at something in a window, and the one over a building. */
export const SPINE_ARROW_PATH = 'spine/wineffect/arrow/spine'
export const SPINE_BUILD_ARROW_PATH = 'spine/buildeffect/arrow/spine'
export const SPINE_TASK_LIGHT_PATH = 'spine/wineffect/light/spine'
export const ANIM_LIGHT_PATH = 'anim/light'
export const ANIM_FINGER_PATH = 'anim/finger'
