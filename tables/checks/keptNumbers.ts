/**
 * Villages store the numbers of what they hold. `tables/numbers.txt` remembers what each number stands for, so that no row
 * loses its own or takes another's. The check adds new rows to it.
 */
import type { RowOf, TableName, Tables } from '../generated/Tables.ts'
import type { Breach } from './Breach.ts'

/** What a text says, however many it asks for. */
const gist = (text: string) => text.replace(/\[.*?\]|\d+/g, '')

const MEANING: { [Name in TableName]?: (row: RowOf<Name>) => string | number } = {
  Item: row => row.name,
  BuildingDesc: row => row.name,
  People: row => row.spine,
  Card: row => row.name,
  CardPartner: row => row.name,
  Map: row => row.name,
  RandomEvent: ({ params, tips }) => params.join(' ') || tips,
  TrainTemplate: row => `quality ${row.quality}`,
  PedlarTalking: row => `said by ${row.people}`,
  TaskPart: row => row.part_name.split(' ')[1],
  Task: row => gist(row.tips),
  Helptaskcontent: row => gist(row.tips),
  ShowcaseItem: row => row.name,
  CollectReward: row => row.num,
  MainHouseDecoration: row => row.name,
  DecorationShop: row => `${row.item} from ${row.house}`,
  Recharge: row => `${gist(row.name)} ${row.money}`,
  LimitTimeGift: row => row.recharge,
  TotalRecharge: row => row.recharge,
  Mail: row => row.title,
  RedeemCode: row => row.code,
}

/** "Item 10000001 硬币", one row a line. */
export function numbersIn(tables: Tables): string {
  const rows = Object.entries(MEANING).flatMap(([table, meaning]) =>
    Object.entries(tables[table as TableName]).map(([id, row]) => `${table} ${id} ${meaning(row as never)}`.trim()),
  )
  return `${rows.join('\n')}\n`
}

/** `known` is what `numbersIn` has once returned. */
export function checkNumbers(tables: Tables, known: string): Breach[] {
  const now = new Set(numbersIn(tables).split('\n'))
  const changed = known.split('\n').filter(line => !now.has(line))
  return changed.map(line => {
    const [table, row, ...meaning] = line.split(' ')
    const rule = `stored villages know it as "${meaning.join(' ')}", so that must have this number. If it just has a new name, change its line in tables/numbers.txt`
    return { table, row, field: 'id', rule }
  })
}
