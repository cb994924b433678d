/** The folder of the sets' pictures. */
export const STAMP_PIC = 'texture/stamp/'
