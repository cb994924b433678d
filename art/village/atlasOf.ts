/**
 * Which atlas holds a building. A house takes up to 1 MB of graphics memory, so each level has its own, and a village
 * loads just those that stand in it. Small things share theirs.
 */
import type { Model } from './listModels.ts'

/** In the order of the tables, which is roughly the order in which players get them. */
const DECORATIONS_TOGETHER = 12
const SMALL = /^(fruittree|mailbox|noticeboard|fence|forest|site_1_1)/

/**
 * Those with wheels, flags and the like. The map shows them in pieces and lists show them whole: the two are kept
 * apart, so that neither loads the other. Known beforehand because listing assets must not draw.
 */
const IN_PIECES =
  /^(grainshop_\d|yarnshop_\d|toyshop_\d|farmland_5|mainhouse_8|truckyard|friendhall|2012(?!1020)\d+|deco_(15|21|28|31|32|53|57|59))$/

export const isInPieces = ({ file }: Model) => IN_PIECES.test(file)

export function atlasOf({ file, suffix }: Model) {
  const decoration = file.match(/^deco_(\d+)$/)
  if (decoration)
    return `atlas/build/decorations-${Math.floor(Number(decoration[1]) / DECORATIONS_TOGETHER) + 1}${suffix}`
  return `atlas/build/${SMALL.test(file) ? 'small' : file}${suffix}`
}

export const atlasOfWhole = (model: Model) =>
  isInPieces(model) ? `atlas/buildmodel/${model.file}${model.suffix}` : atlasOf(model)
