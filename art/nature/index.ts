/** What grows: trees, bushes, fields; and fences. */
export * from '../farm/field.ts'
export * from './bamboo.ts'
export * from './fence.ts'
export * from './leaves.ts'
export * from './trees.ts'
