/** What covers the land and grows on it: trees, bushes, meadows, banks, waters, fields; and fences. */
export * from '../farm/field.ts'
export * from './bamboo.ts'
export * from './bank.ts'
export * from './fence.ts'
export * from './leaves.ts'
export * from './trees.ts'
export * from './waters.ts'
export * from './woodland.ts'
