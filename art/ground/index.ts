/** Ground tiles, drawn as one diamond each with the front corner as origin, and what lies on them. */
export { grass, stone } from './meadow.ts'
export { lily } from './water.ts'
