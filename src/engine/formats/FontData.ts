/** The fonts come in cuts; a cut has one file for each face, `<path>.<face>.woff2`. */

/** `font/game.json`: the characters of each cut by its path, the most needed cut first. */
export type GameFontData = Record<string, string>

/** `font/more.json`: for each face, its further files with the characters they hold, as a CSS `unicode-range`. */
export type MoreFontData = Record<string, Record<string, string>>
