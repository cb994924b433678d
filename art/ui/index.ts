/** UI kit: paper, wood and a tiled eave, at any size. `art/screens/` says how the pieces are cut and named. */
export * from './buttons.ts'
export * from './cells.ts'
export * from './marks.ts'
export * from './surfaces.ts'
