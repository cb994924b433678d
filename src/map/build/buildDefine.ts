/** The kinds of building that the code knows by their number. */
export const BUILD_NO_MAINHOUSE = 10100001
export const BUILD_NO_STOREHOUSE = 10110001
