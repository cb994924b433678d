/** A villager's saying, which a tap ends. */
import { Label } from '../../../engine/index.ts'
import { peopleCtrl } from '../../people/peopleCtrl.ts'
import { peopleData } from '../../people/peopleData.ts'
import { BaseUI } from '../BaseUI.ts'
import type { UIParams, UIType } from '../uiDefine.ts'

/**
 * Fills its label once, on loading, and leaves the ending to the villager's own object, which it
 * looks up afresh at each tap.
 */
export class NpcSpeakui extends BaseUI<UIParams[UIType.NpcSpeakUI]> {
  protected override _onLoad() {
    const { peopleID, tipID } = this.params
    // A tip without a row gives a blank label, not the prefab's own text.
    this.child('bg/talk').getComponent(Label)!.text = peopleData.getBubbleTalkingConf(tipID)?.text ?? ''
    this.uiNode.on('click', () => peopleCtrl.getPeopleObject(peopleID)?.finishShowTips())
  }
}
