/**
 * UI kit: paper, wood and a tiled eave.
 * Every piece is drawn at any width and height; PIECES says where the nine-slice cuts go when it is saved as one small picture.
 */
export * from './buttons.ts'
export * from './cells.ts'
export * from './marks.ts'
export { INK, SIZE } from './measures.ts'
export { PIECES } from './pieces.ts'
export * from './surfaces.ts'
