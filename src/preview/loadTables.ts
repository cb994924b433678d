/** The tables that say what stands and walks in the village. */
import type { Tables } from '../../tables/generated/Tables.ts'
import { Assets, JsonAsset } from '../engine/index.ts'

const NAMES = ['Building', 'BuildingDesc', 'InitBuilding', 'InitMapObjects', 'People'] as const

export type VillageTables = Pick<Tables, (typeof NAMES)[number]>

export async function loadTables() {
  const tables = NAMES.map(async name => [name, (await Assets.load(`json/${name}`, JsonAsset)).data])
  return Object.fromEntries(await Promise.all(tables)) as VillageTables
}
