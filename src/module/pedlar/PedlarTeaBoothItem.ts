/** A place at the tea booth: its pedlar with his wishes, or the time until one comes, or the level that opens it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_PedlarTeaBoothItem } from '../../ui/Pedlar/UI_PedlarTeaBoothItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import type { LackItemGrid } from '../common/LackItemGrid.ts'
import { mainData } from '../main/mainData.ts'
import { PedlarData } from './PedlarData.ts'
import { PEDLAR_IMAGE_PATH } from './PedlarDefine.ts'

/**
 * Setting pedlarId is what draws a row: refresh looks the id up and shows the locked place for 0,
 * the pedlar if there is one, or else the time until the next comes. Only the id and the wishes
 * are kept; the rest is read anew from PedlarData at each refresh. The tip has to be set before
 * the id, because drawing the wishes hands it on to their cells.
 */
export class PedlarTeaBoothItem extends BaseComp(UI_PedlarTeaBoothItem) {
  /** The window's bubble, in which a pressed good is described. */
  tip!: CommonItemDesc
  /**
   * -1 means that no id has been given yet. 0 can't serve for that, since it is the locked place.
   */
  #pedlarId = -1
  private wishes: Proto.Common.Item[] = []

  protected override doInit() {
    this.m_listNeed.renderItem = (index, cell) => this.showWish(cell, this.wishes[index])
  }

  /** A row that scrolls away loses its timers. */
  protected override doShown() {
    if (this.#pedlarId >= 0) this.refresh()
  }

  get pedlarId() {
    return this.#pedlarId
  }
  set pedlarId(id) {
    this.#pedlarId = id
    this.refresh()
  }

  private refresh() {
    const id = this.#pedlarId
    const pedlar = PedlarData.getPedlarData(id)
    this.m_ctrlState.selectedPage = id === 0 ? 'lock' : 'unlock'
    this.m_txtUnlockLv.text = CommonText.Pedlar.unlock.format(PedlarData.getNextIncreaseCountLvl())
    this.m_ctrlBg.selectedPage = 'normal'
    this.m_choices.visible = !!pedlar
    this.m_loaderIcon.url = pedlar ? PEDLAR_IMAGE_PATH + PedlarData.getPedlarImage(id) : ''
    if (pedlar) this.showPedlar(pedlar)
    else if (id > 0) this.countDown('refresh', PedlarData.getPedlarCdData(id)?.time)
  }

  private showPedlar({ id, itemList, expire }: Proto.Pedlar.Pedlar) {
    const arrival = PedlarData.getPedlarArriveCdData(id)?.time ?? 0
    // An expiry still ahead wins over an arrival. At server time 1000, with expire 1500 and
    // arrival 1200, the row counts to 1500; with expire 0 it counts to 1200 and then refreshes
    // into the last branch.
    if (expire > TimeManager.serverTime) {
      this.m_ctrlUnlockState.selectedPage = 'expire'
      TimeManager.countdown(this.m_txtTime, this, expire)
    } else if (arrival > TimeManager.serverTime) {
      this.countDown('arrive', arrival, () => this.refresh())
    } else {
      this.m_ctrlUnlockState.selectedPage = 'noExpire'
      this.m_ctrlBg.selectedPage = PedlarData.checkLackMaterials(id) ? 'normal' : 'green'
      // Stored before the count is set, because renderItem takes each wish from this array by its
      // index.
      this.wishes = itemList
      this.m_listNeed.numItems = itemList.length
    }
  }

  private countDown(caption: 'refresh' | 'arrive', endTime?: number, onEnd?: () => void) {
    this.m_ctrlUnlockState.selectedPage = 'refresh'
    this.m_ctrlRefreshTxt.selectedPage = caption
    TimeManager.countdown(this.m_txtRefreshTime, this, endTime, 1, undefined, onEnd)
  }

  private showWish(cell: LackItemGrid, { itemNo, itemNum }: Proto.Common.Item) {
    cell.setItem(itemNo, itemNum, false, false, mainData.getItemConf(itemNo)?.name)
    Utils.showItemInfo(cell, this.tip, itemNo)
  }
}
