/** The tray over a workshop or a field: the running job with its countdown, and the goods that wait to be collected. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { Layout, PrefabAsset } from '../../engine/index.ts'
import { harvest, type Tray } from '../../module/building/harvest.ts'
import { buildData } from '../build/buildData.ts'
import { ProductQueueType } from '../build/buildDefine.ts'
import { BaseUI } from './BaseUI.ts'
import { Stroke } from './Stroke.ts'
import { RUNNING_SLOT, TrayCell } from './TrayCell.ts'

/**
 * Loading makes the cells once from a single template. After that, records and clock only switch
 * them on or off and fill them. Cell 0 takes the head of the building's product queue, and each
 * other cell takes the finished goods whose slot equals its own. A record event that names this
 * building leads to a full refresh, while a new server time redraws the running job alone. Between
 * enabling and disabling the tray stands in `harvest.trays`, where a stroke that began on another
 * tray finds its cells too.
 */
const SLOTS = 5
const PAPER = 'produceRoot/itemListBg'
const ROW = `${PAPER}/itemList`

export class ProduceWaitUI extends BaseUI<number> implements Tray {
  cells: TrayCell[] = []
  private shownTime = 0

  protected override _onLoad() {
    const row = this.child(ROW)
    const template = this.child('itemRoot')
    for (const child of row.children) child.destroy()
    template.active = this.child('itemRoot/num').active = false
    for (let slot = 0; slot < SLOTS; slot++) {
      // The index in `cells` equals the slot number, and both `cells[RUNNING_SLOT]` and `slice(1)`
      // rely on that.
      this.cells.push(new TrayCell(this.params, slot, row.addChild(PrefabAsset.copy(template))))
    }
    // They would pull the cells away from under the finger.
    for (const path of [PAPER, ROW]) this.child(path).getComponent(Layout)!.enabled = false
    row.on('touchStart', touch => new Stroke(touch, this).begin())
    EventManager.regEvent(EventType.UpdateProductQueue, this.onRecordsChanged, this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.onRecordsChanged, this)
  }

  protected override _onEnable() {
    harvest.trays.add(this)
    this.refresh()
  }

  protected override _onDisable() {
    harvest.trays.delete(this)
  }

  /** Follows the clock and not a timer of its own, so that all trays tick together. */
  protected override _update() {
    // Runs each frame but redraws once per server time.
    if (this.shownTime !== TimeManager.serverTime && this.cells[RUNNING_SLOT].node.active) this.showJob()
  }

  arrange() {
    // Closing a gap under a finger would push another cell beneath it, so the stroke calls this
    // again when it ends.
    if (!harvest.isUnderFinger(this.params)) this.lineUp()
  }

  private lineUp() {
    this.child(PAPER).getComponent(Layout)!.arrange()
  }

  private onRecordsChanged(buildIds: number[]) {
    if (buildIds.includes(this.params)) this.refresh()
  }

  private refresh() {
    // Must be read before the cells are filled, to tell which of them appear anew. If slot 3 gets
    // goods, the row is lined up at once, even under a finger. If slot 2 only empties, its gap may
    // wait.
    const hidden = this.cells.filter(cell => !cell.node.active)
    const box = buildData.getFinishProduct(this.params)
    this.showJob()
    for (const cell of this.cells.slice(1)) cell.showGoods(box?.find(goods => goods.slot === cell.slot))
    this.child('produceRoot').active = this.cells.some(cell => cell.node.active)
    if (hidden.some(cell => cell.node.active)) this.lineUp()
    else this.arrange()
  }

  private showJob() {
    const head = buildData.getProductQueue(this.params)?.[0]
    this.shownTime = TimeManager.serverTime
    // A head that is not producing hides the cell, which also stops the ticking in `_update` until
    // a refresh shows it again.
    this.cells[RUNNING_SLOT].showJob(head?.status === ProductQueueType.producing ? head : undefined)
  }
}
