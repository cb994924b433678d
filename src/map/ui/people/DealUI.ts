/** The bubble over a pedlar: the good that he wants, and whether the player has enough of everything. */
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { mainData } from '../../../module/main/mainData.ts'
import { PedlarData } from '../../../module/pedlar/PedlarData.ts'
import { peopleCtrl } from '../../people/peopleCtrl.ts'
import { BaseUI } from '../BaseUI.ts'
import { showPicture } from '../showPicture.ts'
import type { UIParams, UIType } from '../uiDefine.ts'

/**
 * Shows one of two backgrounds, by whether the pedlar's wishes can be met, and draws it again when
 * items change or the state is renewed. A tap is passed on to the pedlar himself.
 */
export class DealUI extends BaseUI<UIParams[UIType.DealUI]> {
  protected override _onLoad() {
    this.refresh()
    EventManager.regEvent(EventType.ItemChange, this.refresh, this)
    EventManager.regEvent(EventType.StateRenewed, this.refresh, this)
    this.uiNode.on('click', () => {
      peopleCtrl.getPeopleObject(this.params.peopleID)?.onHit()
      SoundManager.play('All', 'btn', 'click')
    })
  }

  private refresh() {
    const pedlar = PedlarData.getPedlarData(this.params.pedlarID)
    // Without a record of the pedlar the bubble keeps what it showed before.
    if (!pedlar) return
    const lacking = PedlarData.getLackMaterials(this.params.pedlarID)
    this.child('disable_speak').active = !!lacking
    this.child('enable_speak').active = !lacking
    // A lacking good goes first, so the player sees what is missing; otherwise the first of the
    // pedlar's list stands for all. An empty list leaves the picture alone.
    const good = lacking ?? pedlar.itemList.at(0)
    const icon = good && mainData.getItemIcon(good.itemNo)
    if (icon) showPicture(this.child('icon'), icon)
  }
}
