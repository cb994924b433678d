/**
 * Which atlas holds a building. A house takes up to 1 MB of graphics memory, so each level has its own, and a village
 * loads just those that stand in it. Small things share theirs.
 */
import { DECORATIONS } from '../decorations/index.ts'
import type { Model } from './listModels.ts'

/** In the order of the tables, which is roughly the order in which players get them. */
const DECORATIONS_TOGETHER = 12
const SMALL = /^(fruittree|mailbox|noticeboard|fence|forest|site_1_1)/

/** Decorations are quickly looked at; drawing all houses would hold up the list of assets. */
const MOVING_HOUSES = /^(grainshop_\d|yarnshop_\d|toyshop_\d|farmland_5|mainhouse_8|truckyard|friendhall)$/
const MOVING_DECORATIONS = Object.keys(DECORATIONS).filter(name =>
  DECORATIONS[name]().parts.some(({ motion }) => motion.kind !== 'rise'),
)

/**
 * Those with wheels, flags and the like. The map shows them in pieces and lists show them whole: the two are kept
 * apart, so that neither loads the other.
 */
export const isInPieces = ({ file, slug }: Model) => MOVING_HOUSES.test(file) || MOVING_DECORATIONS.includes(slug)

export function atlasOf({ file, suffix }: Model) {
  const decoration = file.match(/^deco_(\d+)$/)
  if (decoration)
    return `atlas/build/decorations-${Math.floor(Number(decoration[1]) / DECORATIONS_TOGETHER) + 1}${suffix}`
  return `atlas/build/${SMALL.test(file) ? 'small' : file}${suffix}`
}

export const atlasOfWhole = (model: Model) =>
  isInPieces(model) ? `atlas/buildmodel/${model.file}${model.suffix}` : atlasOf(model)
