/** What a player may say of himself. */

/** What a player may type as a name or a signature. */
export const LONGEST_NAME = 12
export const LONGEST_SIGN = 60

/** So many of his villagers a player can show to others. */
export const SHOWN_VILLAGERS = 5

/** A Chinese character or a space counts twice. */
export const typedLength = (text: string) => text.length + (text.match(/[\u4e00-\u9fa5 ]/g)?.length ?? 0)

/** Chinese characters, ASCII letters and digits only. */
export const isPlainText = (text: string) => /^[\u4e00-\u9fa5A-Za-z0-9]*$/.test(text)
