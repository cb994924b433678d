/** Everything that a drawing needs: colour, randomness, shapes, paint, light, materials, documents. */
export * from './colour.ts'
export * from './document.ts'
export * from './light.ts'
export * from './materials.ts'
export * from './paint.ts'
export * from './random.ts'
export * from './shapes.ts'
