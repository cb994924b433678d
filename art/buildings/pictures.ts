/** Every picture file of the map that this folder provides: path → drawing. */
import { DELIVERY } from '../vehicles/index.ts'
import { type Art, turnedArt } from './art.ts'
import { FILES } from './files.ts'
import { GOODS_SHOWN, liesOnField } from './goods-signs.ts'
import { drawBuilding, FOOTPRINTS, PUBLIC } from './index.ts'
import { plate } from './plates.ts'
import { boat, ripples } from './scenery.ts'

type Entry = [path: string, draw: () => Art]
const picture = (svg: string): Art => ({ w: 1, l: 1, still: svg, parts: [] })
const withTurned = ([path, draw]: Entry): Entry[] => [
  [path, draw],
  [`${path}_turned`, () => turnedArt(draw())],
]

/** Decorations also go by their names in the list; the game's files have numbers. */
const isName = (file: string) => /\p{Script=Han}/u.test(file)
const buildings = Object.entries(FILES)
  .filter(([file]) => !isName(file))
  .flatMap(([file, { slug, level }]): Entry[] => {
    const entry: Entry = [`texture/buildmodel/${file}`, () => drawBuilding(slug, level)]
    return slug in PUBLIC ? [entry] : withTurned(entry)
  })

/** Crops, herds and trees lie over their fields and turn with them; a sign looks the same from everywhere. */
const goods = Object.entries(GOODS_SHOWN).flatMap(([file, draw]): Entry[] => {
  const entry: Entry = [`spine/build/${file}`, draw]
  return liesOnField(file) ? withTurned(entry) : [entry]
})

/** Trucks drive to the lower right and to the upper right; the game mirrors these two. */
const trucks = Object.entries(DELIVERY).flatMap(([look, draw]): Entry[] => [
  [`spine/truck/${look}/rd`, () => picture(draw('px'))],
  [`spine/truck/${look}/rt`, () => picture(draw('ny'))],
])

export const PICTURES: Record<string, () => Art> = Object.fromEntries([
  ...buildings,
  ...goods,
  ...FOOTPRINTS.map(([w, l]): Entry => [`texture/build/base/${w}_${l}`, () => plate(w, l)]),
  ...trucks,
  ['spine/decorate/water/boat', boat],
  ['spine/decorate/water/shuiwen1', ripples],
])
