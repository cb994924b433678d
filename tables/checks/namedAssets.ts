/** Every picture, animation and sound that the game loads because a table names it. */
import type { AssetKind } from '../../src/engine/formats/Catalog.ts'
import type { Field } from '../fields.ts'
import type { TableName, Tables } from '../generated/Tables.ts'
import { schema } from '../schema.ts'
import type { Breach } from './Breach.ts'

/** What is asked of an asset, and the place that asks. */
export interface NamedAsset extends Omit<Breach, 'rule'> {
  path: string
  kind: AssetKind
  animations?: readonly string[]
  loops?: boolean
}

export const namedAssets = (tables: Tables): NamedAsset[] => [...inFields(tables), ...implied(tables)]

function inFields(tables: Tables) {
  return Object.entries(schema).flatMap(([table, { fields }]) =>
    Object.entries(tables[table as TableName]).flatMap(([row, values]) =>
      inRecord(fields, values, '').map(asset => ({ table, row, ...asset, ...demands(tables, table, row) })),
    ),
  )
}

type Found = Pick<NamedAsset, 'field' | 'path' | 'kind'>

const inRecord = (fields: Record<string, Field>, record: object, before: string): Found[] =>
  Object.entries(fields).flatMap(([name, type]) => inValue(type, Reflect.get(record, name), before + name))

function inValue(type: Field, value: unknown, field: string): Found[] {
  if (type.is === 'either') return type.options.flatMap(option => inValue(option, value, field))
  if (type.is === 'asset' && value) return [{ field, path: type.before + value + type.after, kind: type.kind }]
  if (type.is === 'record' && value instanceof Object) return inRecord(type.fields, value, `${field}.`)
  if (type.is !== 'list' || !Array.isArray(value)) return []
  return value.flatMap((entry, i) => inValue(type.of, entry, `${field}[${i}]`))
}

/** Some rows also say how their file is played. */
function demands({ Sound, InitMapObjects }: Tables, table: string, row: string): Partial<NamedAsset> {
  if (table === 'Sound') return { loops: Sound[row].loop === 0 }
  return table === 'InitMapObjects' ? { animations: [InitMapObjects[row].anima_name] } : {}
}

/** Names that follow from a row without standing in it: base plates, and what is mounted on a working building. */
function implied({ BuildingDesc, SpineInfo }: Tables): NamedAsset[] {
  const plates = Object.entries(BuildingDesc).map(([row, { width, length }]): NamedAsset => {
    return {
      table: 'BuildingDesc',
      row,
      field: 'width',
      path: `texture/build/base/${width}_${length}`,
      kind: 'picture',
    }
  })
  const mounts = Object.entries(SpineInfo).flatMap(([row, { anim, mount_list }]) =>
    mount_list.map((name, i) => ({ table: 'SpineInfo', row, field: `mount_list[${i}]`, ...mounted(anim, name) })),
  )
  return [...plates, ...mounts]
}

const mounted = (building: string, name: string): Pick<NamedAsset, 'path' | 'kind'> =>
  name.startsWith('tex-')
    ? { path: `spine/build/${building}/${name}`, kind: 'picture' }
    : { path: `spine/people/buildnpc/${name}/spine`, kind: 'skeleton' }
