/** Fourteen kinds of furniture, and the buttons that mark where one may still be put. */
import { HouseDressType } from '../../../rules/houseDress.ts'
import type { MainHouseDecorationRow } from '../../../tables/generated/Tables.ts'
import { at, circle, dim, g, line } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { polished, silhouette } from '../bodies/shade.ts'
import { fitToFrame } from '../fitToFrame.ts'
import type { Icon, Icons } from '../icon.ts'
import { LARGE } from './large.ts'
import { SMALL } from './small.ts'

export const FURNITURE: Icons = { ...LARGE, ...SMALL }

/** The piece 302 is drawn as "bed-2". */
export const slugOfPiece = ({ type, level }: MainHouseDecorationRow) => `${HouseDressType[type].toLowerCase()}-${level}`

const plus = (x: number, y: number) =>
  at(
    x,
    y,
    circle(0, 0, 19, dim(C.leaf, 0.5)) + circle(0, -1, 16, polished(C.leaf)) + line('M-8 -1H8M0 -9V7', C.white, 6),
  )

/** An empty place: the shadow of the simplest piece on a wooden disc. */
const place = (slug: string) =>
  g([
    circle(0, 3, 58, C.woodDim),
    circle(0, 0, 58, polished(C.woodLit)),
    circle(0, 0, 48, C.paper),
    g(silhouette(fitToFrame(FURNITURE[slug][1]())), { transform: 'scale(.6)' }),
    plus(38, 36),
  ])

/** Walls and floors are never missing. */
const MOVABLE = Object.keys(FURNITURE).filter(slug => /^(?!wall|floor).+-1$/.test(slug))
export const PLACES_TO_FILL: Icons = Object.fromEntries(
  MOVABLE.map((slug): [string, Icon] => [`place-${slug}`, [FURNITURE[slug][0], () => place(slug)]]),
)
