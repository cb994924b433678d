/** Carries a product under the finger, and orders it each time that it passes over the queue's next free place. */
import type { FederatedPointerEvent } from 'pixi.js'
import type { ProductRow } from '../../../../tables/generated/Tables.ts'
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { Point } from '../../../engine/index.ts'
import { DragAgent } from '../../../gui/index.ts'
import { ITEM_ICON_PATH } from '../../main/mainDefine.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { touchesRect } from './touchesRect.ts'

/** Large enough to be seen around a thumb. */
const PICTURE_SIZE = 140

export class ProductDrag {
  private last?: Point

  constructor(private readonly panel: BuildingProduceComp) {}

  begin(event: FederatedPointerEvent, { id, icon }: ProductRow) {
    if (DragAgent.isDragging) return
    this.panel.dropItemId = id
    this.last = this.panel.shelf.pressedAt
    DragAgent.begin(event, {
      value: id,
      picture: ITEM_ICON_PATH + icon,
      size: PICTURE_SIZE,
      name: 'SpriteNode',
      onMove: ({ point }) => this.move(point),
      onEnd: () => this.end(),
    })
  }

  end() {
    if (this.panel.dropItemId) DragAgent.cancel()
    this.panel.dropItemId = 0
  }

  private move(point: Point) {
    const { panel } = this
    const from = this.last ?? point
    this.last = point
    if (UIManager.isWinShowing(WinType.ReconnectMask)) return this.end()
    if (!touchesRect(point, point, panel.m_produce_list.rectIn())) panel.m_material.selectedPage = 'hidden'

    // The queue grows only with the server's answer, so one stroke fills each place once.
    const next = panel.jobs.length
    const place = panel.queue.nextFree?.m_produceImg
    if (!place || next <= panel.preAddIndex || !touchesRect(from, point, place.rectIn())) return
    if (panel.addQueue(panel.dropItemId)) panel.preAddIndex = next
    // A dialogue tells why not, and every further move would open another.
    else this.end()
  }
}
