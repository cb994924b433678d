/** The modules of a text's QR code, row by row and true where dark: the smallest version, level L, no border. */
import { encode } from 'uqr'

export const encodeQrCode = (text: string) => encode(text, { ecc: 'L', border: 0 }).data
