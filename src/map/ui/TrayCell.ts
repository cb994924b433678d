/** One place in the tray over a workshop: the job that runs, or the goods of one that has ended. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { jobLength } from '../../../rules/speedUp.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { Label, type Node, ProgressBar } from '../../engine/index.ts'
import { BuildingData } from '../../module/building/BuildingData.ts'
import { mainData } from '../../module/main/mainData.ts'
import { ITEM_ICON_PATH } from '../../module/main/mainDefine.ts'
import { showPicture } from './showPicture.ts'

type Job = Proto.Building.ProductQueueData

/** The slot of the running job. Goods lie in those from 1 on, by the server's numbers. */
export const RUNNING_SLOT = 0

export class TrayCell {
  constructor(
    readonly buildId: number,
    readonly slot: number,
    readonly node: Node,
  ) {
    node.name = `slot_${slot}`
    node.y = 0
    node.active = false
    this.part('num').active = false
    this.part('mark').active = slot !== RUNNING_SLOT
    this.part('time').active = this.part('progressBar').active = slot === RUNNING_SLOT
  }

  /** The same for the cell that takes its place when the tray is made anew. */
  get key() {
    return `${this.buildId}:${this.slot}`
  }

  showJob(job: Job | undefined) {
    this.node.active = !!job
    if (!job) return
    const product = BuildingData.getProduceConf(job.productNo)
    showPicture(this.part('image'), product ? ITEM_ICON_PATH + product.icon : undefined)
    const left = Math.max(job.endTime - TimeManager.serverTime, 0)
    this.part('time').getComponent(Label)!.text = TextManager.getTimeStr(left)
    this.part('progressBar').getComponent(ProgressBar)!.progress = 1 - left / jobLength(job)
  }

  showGoods(goods: Proto.Building.FinishProductData | undefined) {
    this.node.active = !!goods
    if (!goods) return
    showPicture(this.part('image'), mainData.getItemIcon(goods.productNo))
    this.part('num').getComponent(Label)!.text = String(goods.productNum)
  }

  private part(name: string) {
    return this.node.getChildByName(name)!
  }
}
