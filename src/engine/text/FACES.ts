/** The game's three type faces. "More …" holds the characters that the game's own texts do not use. */
const BODY = ['"Game body"', '"More body"', 'sans-serif']

/** The names are quoted as in CSS: Pixi would otherwise add the quotes, in these very lists. */
export const FACES: Record<Face, { fontFamily: string[]; fontWeight: 'normal' }> = {
  // The title face knows fewer characters than the others.
  title: { fontFamily: ['"Game title"', '"More title"', ...BODY], fontWeight: 'normal' },
  heavy: { fontFamily: ['"Game heavy"', '"More heavy"', 'sans-serif'], fontWeight: 'normal' },
  body: { fontFamily: BODY, fontWeight: 'normal' },
}

export type Face = 'title' | 'heavy' | 'body'
