/** The items that the code knows by their number. All of them lie in the bag. */
export const GOLD_ITEM_ID = 10000001
/** The premium currency, which players know as credit vouchers. */
export const DIAMOND_ITEM_ID = 10000002
/** Experience, as an entry of a reward. */
export const EXP_ITEM_ID = 10000004
/** Unlocks a production slot. */
export const UNLOCK_SLOT_ITEM_ID = 10000005
/** Skips one rewarded advertisement. */
export const AD_TICKET_ITEM_ID = 10000007
