/** The rows of `CardRolls` and `Global` that drawing knows by their number. */
export const AD_POOL = 1
export const NORMAL_POOL = 2

export const CARD_LIMIT_SETTING = 36
export const AD_DRAW_PAUSE_SETTING = 66
