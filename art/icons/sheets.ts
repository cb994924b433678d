/**
 * Contact sheets: every icon at 128 px with its name and slug, and at 44 px as in a list.
 * Run: `tsx src/icons/sheets.ts [folder]`.
 */
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import { at, doc, slim } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { furnished, ROOM } from './furniture/room.ts'
import { GROUPS, good, ICONS } from './index.ts'

/**
 * The large icon is centred 74 below the top of its cell and the small one 134 further down, so
 * the small one ends at 230, just inside the height of 236.
 */
const CELL = { width: 142, height: 236 }
const COLUMNS = 10

/**
 * Fills rows from the left. Index 12 is column 2 of row 1, so x = 142 * 2.5 = 355 and y = 236 + 74
 * = 310. The slug is left out where it equals the name.
 */
function cell(slug: string, i: number) {
  const x = CELL.width * ((i % COLUMNS) + 0.5)
  const y = CELL.height * Math.floor(i / COLUMNS) + 74
  const label = (line: string, dy: number, size: number) => text(line, x, y + dy, size, C.ink, { anchor: 'middle' })
  const name = ICONS[slug][0]
  return (
    good(slug, x, y, 128) +
    label(name, 86, 17) +
    (slug === name ? '' : label(slug, 102, 12)) +
    good(slug, x, y + 134, 44)
  )
}

async function sheet(file: string, slugs: string[]) {
  // A row that is only partly filled still counts in full: 51 slugs need 6 rows, so 6 * 236 + 12 =
  // 1428.
  const height = Math.ceil(slugs.length / COLUMNS) * CELL.height + 12
  await slim(file, doc(0, 0, COLUMNS * CELL.width, height, slugs.map(cell).join(''), '#fff3d8'), 1, 160)
}

/** The furnished room, poor, modest and proud. */
async function rooms(file: string) {
  const scale = 0.36
  const [width, height] = [ROOM.width * scale, ROOM.height * scale]
  // Levels count from 1, so subtracting a half gives the middle of each third of the picture.
  const room = (level: number) => at(width * (level - 0.5), height / 2, furnished(level), scale)
  await slim(file, doc(0, 0, 3 * width, height, room(1) + room(2) + room(3), '#fff3d8'), 1, 160)
}

const folder = process.argv[2] ?? '.'
// With recursive set, missing parent folders are made as well and an existing folder is no error.
mkdirSync(folder, { recursive: true })
const slugs = (...groups: string[]) => groups.flatMap(group => Object.keys(GROUPS[group]))
/**
 * The goods are split after 50, which is five full rows; whatever follows goes to the second
 * sheet.
 */
const sheets: Record<string, string[]> = {
  'goods-1': slugs('goods').slice(0, 50),
  'goods-2': slugs('goods').slice(50),
  items: slugs('items'),
  buttons: slugs('functions', 'skills', 'hints', 'trucks', 'places'),
  heads: slugs('heads'),
  treasures: slugs('treasures'),
  furniture: slugs('furniture', 'rooms'),
}
for (const [name, list] of Object.entries(sheets)) await sheet(join(folder, `icons-${name}.png`), list)
await rooms(join(folder, 'icons-room.png'))
