/**
 * What stands behind each animation that the tables and the game's code name: `tsx src/animations.ts [tables] [folder]`.
 *
 * { figure }    a person or an animal: its parts are in figures.json, its clips in motions.json (see people/motion.ts).
 *               "…_rt" (upper right) is the back view, "…_ld" (lower left) the mirrored front view
 * { portrait }  the same figure for a window: its parts are in portraits.json
 * { picture }   a picture with parts that move: map.json tells how
 * { pictures }  several of these, by name: the goods that a building shows, the two directions of a truck
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { ANIMALS } from './animals/index.ts'
import { GOODS_SHOWN } from './buildings/goods-signs.ts'
import { rows } from './icons/tables.ts'
import { EVERYBODY } from './people/everybody.ts'
import { DELIVERY } from './vehicles/index.ts'

type Animation = { figure: string } | { portrait: string } | { picture: string } | { pictures: Record<string, string> }
type Entry = [path: string, animation: Animation]

const figures = [...EVERYBODY.map(({ slug }) => `people/${slug}`), ...ANIMALS.map(({ slug }) => `animal/${slug}`)].map(
  (figure): Entry => [`spine/${figure}`, { figure }],
)

const portraits = rows('People').flatMap(({ display, spine }): Entry[] => {
  const { res } = Object(display) as { res?: string }
  return res && res === spine ? [[`spine/display/${res}`, { portrait: `people/${spine}` }]] : []
})

/** Goods in the making, and those that are ready. */
const goods: Record<string, Record<string, string>> = {}
for (const file of Object.keys(GOODS_SHOWN)) {
  const [building, part] = file.split('/')
  goods[building] = { ...goods[building], [part]: `spine/build/${file}` }
}

const trucks = Object.keys(DELIVERY).map((look): Entry => {
  const path = `spine/truck/${look}`
  return [path, { pictures: { rd: `${path}/rd`, rt: `${path}/rt` } }]
})
const moving = ['fruittree', 'fruittree_small'].map(
  (tree): Entry => [`spine/build/${tree}`, { picture: `texture/buildmodel/${tree}` }],
)
const onWater = ['boat', 'shuiwen1'].map((thing): Entry => {
  const path = `spine/decorate/water/${thing}`
  return [path, { picture: path }]
})

const entries: Entry[] = [
  ...figures,
  ...portraits,
  ...Object.entries(goods).map(([building, pictures]): Entry => [`spine/build/${building}`, { pictures }]),
  ...trucks,
  ...moving,
  ...onWater,
]
const list = Object.fromEntries(entries.map(([path, animation]) => [`${path}/spine`, animation]))
writeFileSync(join(process.argv[3] ?? 'out', 'animations.json'), JSON.stringify(list))
console.log(`${entries.length} animations`)
