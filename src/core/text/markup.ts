/** Wraps texts in the markup of rich text views. */

/** The colour is six hexadecimal digits, with or without "#". */
export const formatColor = (text: string | number, color: string) =>
  `[color=${color.startsWith('#') ? '' : '#'}${color}]${text}[/color]`

/** The colour is taken as it is. */
export const formatUbbStr = (text: string | number, color: string, size = 22) =>
  `[size=${size}][color=${color}]${text}[/color][/size]`
