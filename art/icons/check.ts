/**
 * Has every row of the tables its picture, and can any two goods be mistaken for each other in a list?
 * Run: `tsx src/icons/check.ts [folder of the tables]`.
 */
import sharp from 'sharp'
import { doc, png } from '../kit/index.ts'
import { FILES } from './files.ts'
import { GOODS, GROUPS, good, ICONS } from './index.ts'
import { PICTURES } from './pictures.ts'
import { rows } from './tables.ts'

/** Table | field that names a picture | folder of the picture. */
const SHOWN = `
  Item                | icon         | item
  Item                | small_icon   | smallitem
  Mall                | icon         | item
  ShowcaseItem        | icon         | item
  ShowcaseItem        | unlock_icon  | item
  FuncUnlock          | icon         | functionicon
  CardSkill           | icon         | skills
  GetJump             | icon         | taskicon
  Task                | icon         | taskicon
  TaskPart            | name_source  | taskicon
  TaskPart            | image_source | taskicon
  Map                 | icon         | truck
  Truck               | icon         | truck/truckIcon
  HeadIcon            | Unlock_icon  | head
  MainHouseDecoration | icon         | housedress/icon
  MainHouseDecoration | image        | housedress
  Ornament            | icon         | decoration/icon
  Ornament            | name         | decoration/name`
const shown = SHOWN.trim()
  .split('\n')
  .map(line => line.split('|').map(cell => cell.trim()))

const faults = new Set<string>()
for (const [table, field, folder] of shown) {
  for (const row of rows(table)) {
    const file = `${folder}/${row[field]}`
    if (row[field] !== '' && !(file in PICTURES)) faults.add(`${table} ${row.id} ${row.name ?? ''}: no picture ${file}`)
  }
}
for (const [folder, files] of Object.entries(FILES)) {
  for (const [file, slug] of Object.entries(files)) {
    if (!(slug in ICONS)) faults.add(`${folder}/${file}: no icon "${slug}"`)
  }
}

/** Numbers in the tables may move: an item's picture must bear the item's name. */
for (const { id, name, icon } of rows('Item')) {
  const drawn = ICONS[FILES.item[icon]]?.[0]
  if (drawn && drawn !== name) faults.add(`Item ${id} ${name}: its picture shows ${drawn}`)
}

/** An icon as it stands in a list. */
const inList = (slug: string) =>
  sharp(png(doc(-22, -22, 44, 44, good(slug, 0, 0, 44), '#fff3d8')))
    .removeAlpha()
    .raw()
    .toBuffer()

/** Mean difference of two pictures, 0 to 255. */
function difference(a: Buffer, b: Buffer) {
  let sum = 0
  for (let i = 0; i < a.length; i++) sum += Math.abs(a[i] - b[i])
  return sum / a.length
}
async function closestGoods(count: number) {
  const small = await Promise.all(Object.keys(GOODS).map(async slug => ({ slug, pixels: await inList(slug) })))
  const pairs = small.flatMap((a, i) =>
    small.slice(i + 1).map(b => ({ pair: `${a.slug} / ${b.slug}`, apart: difference(a.pixels, b.pixels) })),
  )
  return pairs.sort((a, b) => a.apart - b.apart).slice(0, count)
}

const counts = Object.entries(GROUPS).map(([group, icons]) => `${group} ${Object.keys(icons).length}`)
console.log(counts.join(', '))
console.log(faults.size ? [...faults].join('\n') : 'every picture is there')
console.log('Most alike:', (await closestGoods(8)).map(({ pair, apart }) => `${pair} ${apart.toFixed(1)}`).join(', '))
process.exitCode = faults.size ? 1 : 0
