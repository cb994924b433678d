/** What all strokes share: the trays in view, and the requests under way, so that no cell is asked for twice. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import type { Point } from '../../engine/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { Stroke } from '../../map/ui/Stroke.ts'
import type { TrayCell } from '../../map/ui/TrayCell.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** `fromPos` is in the world. */
    [EventType.PlayGetStorehouseEffect]: { fromPos: Point; itemList: { num: number; itemNo: number }[] }
    [EventType.PlayGetExpEffect]: { fromPos: Point; num: number }
  }
}

export interface Tray {
  readonly cells: readonly TrayCell[]
  /** Closes the gaps between its cells, unless a finger is at work on it. */
  arrange(): void
}

/** After this a request counts as lost with the connection. */
const PATIENCE_SECONDS = 5

class Harvest {
  readonly trays = new Set<Tray>()
  readonly strokes = new Set<Stroke>()
  /** Since when a reply is awaited: for a cell by its key, for the new numbers of a whole box by the building's id. */
  private readonly awaited = new Map<string | number, number>()

  init() {
    this.trays.clear()
    this.strokes.clear()
    this.awaited.clear()
  }

  isUnderFinger(buildId: number) {
    return [...this.strokes].some(stroke => stroke.buildIds.has(buildId))
  }

  collect({ buildId, slot, key, node }: TrayCell, onRefused: () => void) {
    if (this.awaits(key) || this.awaits(buildId)) return
    this.awaited.set(key, TimeManager.serverTime)
    SoundManager.play('Tips', 'harvest')
    const fromPos = node.toWorld({ x: 0, y: 0 })
    const accepted = (reply: Proto.Building.G2C_BuildCollectProduct) => {
      this.awaited.delete(key)
      announceGains(reply, fromPos)
    }
    const failed = () => {
      this.awaited.delete(key)
      onRefused()
    }
    BuildingCtrl.CollectProduct(buildId, slot, { accepted, failed })
  }

  /** The server numbers the cells anew: so not under another finger, and the old numbers are not used meanwhile. */
  closeGaps(buildId: number) {
    if (this.isUnderFinger(buildId)) return
    const staying = buildData.getFinishProduct(buildId)?.filter(({ slot }) => !this.awaits(`${buildId}:${slot}`)) ?? []
    if (staying.some(({ slot }) => slot > staying.length)) this.awaited.set(buildId, TimeManager.serverTime)
    BuildingCtrl.BuildUpdateFinishProduct(buildId, () => this.awaited.delete(buildId))
  }

  private awaits(what: string | number) {
    return TimeManager.serverTime - (this.awaited.get(what) ?? -Infinity) < PATIENCE_SECONDS
  }
}

export function announceGains({ itemList: goods, exp }: Proto.Building.G2C_BuildCollectProduct, fromPos: Point) {
  const itemList = goods.map(({ itemNo, itemNum }) => ({ num: itemNum, itemNo }))
  if (itemList.length > 0) EventManager.sendEvent(EventType.PlayGetStorehouseEffect, { fromPos, itemList })
  if (exp > 0) EventManager.sendEvent(EventType.PlayGetExpEffect, { fromPos, num: exp })
}

export const harvest = new Harvest()
