/** The bubble over the villager who asks for help; his owner switches it between open and done. */
import { peopleCtrl } from '../../people/peopleCtrl.ts'
import { BaseUI } from '../BaseUI.ts'
import type { UIParams, UIType } from '../uiDefine.ts'

export class NpcTaskUI extends BaseUI<UIParams[UIType.NpcTaskUI]> {
  protected override _onLoad() {
    const { switchState, id } = this.params
    this.params = { id }
    switchState?.(state => this.setState(state))
    this.uiNode.on('click', () => peopleCtrl.getPeopleObject(id)?.onHit())
  }

  private setState(state: number) {
    if (!this.isValid) return
    this.child('bg/tips').active = state === 0
    this.child('bg/finished').active = state === 1
  }
}
