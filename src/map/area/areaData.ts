/** The player's land, and the way into its tables. */
import { rowOrTable } from '../../core/rowOrTable.ts'
import { AreaRecords } from './AreaRecords.ts'

class AreaModel extends AreaRecords {
  readonly getInitAreaConf = rowOrTable('InitArea')
  /** Row n is the price for a player who holds n records. */
  readonly getAreaCostConf = rowOrTable('AreaCost')
  readonly getInitMapObjectsConf = rowOrTable('InitMapObjects')
}

export const areaData = new AreaModel()
