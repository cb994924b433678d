/** The name of the building that makes an item; empty if none does. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { buildData } from '../../map/build/buildData.ts'

export function producerName({ get_jump: [, kind] }: ItemRow) {
  return (kind ? buildData.getBuildingDescConf(kind)?.name : undefined) ?? ''
}
