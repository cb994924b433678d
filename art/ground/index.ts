/** Ground tiles: one diamond each, drawn back to front. Origin = the tile's front corner. */
export { blob, type Near } from './blob.ts'
export { earth, grass, stone } from './meadow.ts'
export { lily, water } from './water.ts'
export { road } from './ways.ts'
