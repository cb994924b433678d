/** The red badge. It follows one channel of the red points while it is shown. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, type RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { UI_redPoint } from '../../ui/Common/UI_redPoint.ts'

type RedPointId = Parameters<typeof RedPointManager.getRedPoint>[1]

export class ItemRedPoint extends BaseComp(UI_redPoint) {
  #type?: RedPointType
  #id: RedPointId
  #isGroup = false

  get rpTy() {
    return this.#type
  }

  get rpId() {
    return this.#id
  }

  get isGroup() {
    return this.#isGroup
  }

  protected override doInit() {
    this.showCount(0)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RedPoint, this.onRedPoint, this)
    this.updateRedPoint()
  }

  /** Counts the whole channel, one id in it, or with `isGroup` the marked ids of a group. */
  initRedPoint(type: RedPointType, id?: RedPointId, isGroup = false) {
    this.#type = type
    this.#id = id
    this.#isGroup = isGroup
    this.updateRedPoint()
  }

  updateRedPoint() {
    if (this.#type !== undefined) this.showCount(RedPointManager.getRedPoint(this.#type, this.#id, this.#isGroup))
  }

  /** For a badge without a channel, whose owner counts. */
  showCount(count: number) {
    this.m_redPoint.visible = this.m_txtNums.visible = count > 0
    if (count > 0) this.m_txtNums.text = count
  }

  private onRedPoint(type: RedPointType) {
    if (type === this.#type) this.updateRedPoint()
  }
}
