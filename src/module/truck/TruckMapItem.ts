/** A destination on the map: what it looks like, what it wants and gives, and what is going on there. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { placeBeside } from '../../gui/index.ts'
import { UI_TruckMapItem } from '../../ui/Truck/UI_TruckMapItem.ts'
import type { UI_TruckUnlock } from '../../ui/Truck/UI_TruckUnlock.ts'
import { showArrow } from '../common/showArrow.ts'
import { mainData } from '../main/mainData.ts'
import { TruckData } from './TruckData.ts'
import { SMALL_TRUCK_MAP_ITEM, TruckMapItemState, TruckMapState } from './TruckDefine.ts'
import { getShowReward, getTruckMapCfg } from './truckTables.ts'

/**
 * Draws one destination from its table row and its record in TruckData; having such a record is
 * what makes it open. setMapId has to come first, because the other methods read the mapId that it
 * stores. It replaces the handlers and redraws everything, so a cell can be given another
 * destination. A tap on an open place asks for its orders by event, while pressing a closed one
 * fills the tip that is passed in and letting go hides it.
 */
const SECONDS_BETWEEN_LOOKS = 2

export class TruckMapItem extends BaseComp(UI_TruckMapItem) {
  private mapId = 0

  private get isOpen() {
    return Boolean(TruckData.getMapData(this.mapId))
  }

  setMapId(mapId: number, tip: UI_TruckUnlock) {
    this.mapId = mapId
    // The handlers ask isOpen when they are used, not when they are set, so a record that arrives
    // later counts at once.
    this.onTap = () => this.isOpen && EventManager.sendEvent(EventType.ShowTruckLogisticsInfo, mapId)
    this.onPress = () => !this.isOpen && this.explainLock(tip)
    this.onRelease = this.onRollOut = () => {
      tip.visible = false
    }
    this.showPlace()
    this.showDoings()
  }

  private showPlace() {
    const { mapId } = this
    const row = getTruckMapCfg(mapId)
    if (!row) return
    const wanted = TruckData.getShowItem(mapId)
    const prizes = getShowReward(mapId, false)
    this.m_txtName.text = row.name
    this.m_loaderMap.url = SMALL_TRUCK_MAP_ITEM + row.icon
    this.m_ctrlLockState.selectedIndex = this.isOpen ? TruckMapState.Unlock : TruckMapState.Lock
    this.m_ctrlMark.selectedPage = wanted ? 'hide' : 'show'
    if (wanted) this.m_loaderItem.url = mainData.getItemSmallIcon(wanted)
    this.m_listDisplay.renderItem = (index, cell) => {
      cell.m_loaderIcon.url = mainData.getItemSmallIcon(prizes[index])
    }
    this.m_listDisplay.numItems = prizes.length
    showArrow(this.m_arrow, TruckData.arrowMapId === mapId)
  }

  private showDoings() {
    const state = TruckData.getMapShowState(this.mapId)
    const isBack = state === TruckMapItemState.Reward
    this.m_ctrlState.selectedIndex = state
    this.m_ctrlBubble.selectedPage = isBack ? 'show' : 'hide'
    this.m_mapOrder.m_ctrlState.selectedPage = isBack ? 'reward' : 'none'
    if (isBack) this.m_mapOrder.m_hop.play({ times: Number.POSITIVE_INFINITY })
    else this.m_mapOrder.m_hop.stop()
    // Ends the timer of the former state or destination. Without it a redraw would add a second
    // one, and a place whose truck is back would go on updating its ring.
    TimerManager.unscheduleForTarget(this)
    if (state !== TruckMapItemState.Transporting) return
    // Drawn at once, since the timer first runs only after two seconds.
    this.showProgress()
    TimerManager.scheduleForver(this.showProgress, this, SECONDS_BETWEEN_LOOKS, SECONDS_BETWEEN_LOOKS)
  }

  /** Full when the truck should be there and the server has yet to say so. */
  private showProgress() {
    const { totalTime, remainingTime } = TruckData.getMapRemainingTime(this.mapId)
    // With 100 in total and 25 remaining the ring is 0.75 full.
    this.m_imgCirProcess.pie = remainingTime > 0 ? (totalTime - remainingTime) / totalTime : 1
  }

  /**
   * A destination opens by deliveries to the one before it: with unlock 10 and 4 finished there,
   * the bar reads 4/10. Where the one before has no row or record, the name is empty and the count
   * 0.
   */
  private explainLock(tip: UI_TruckUnlock) {
    const [row, before] = [getTruckMapCfg(this.mapId), getTruckMapCfg(this.mapId - 1)]
    if (!row) return
    tip.m_txtDesc.setValues({ name: before?.name ?? '', count: row.unlock })
    tip.m_processUnlock.max = row.unlock
    tip.m_processUnlock.value = TruckData.getMapData(this.mapId - 1)?.finishCount ?? 0
    tip.m_processUnlock.title = `${tip.m_processUnlock.value}/${row.unlock}`
    tip.visible = true
    placeBeside(tip, this, 'above')
  }
}
