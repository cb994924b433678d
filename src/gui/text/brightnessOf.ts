/** The grey that looks as bright as a colour. */
export const brightnessOf = (red: number, green: number, blue: number) => 0.299 * red + 0.587 * green + 0.114 * blue
