/** The shining button over an empty place that can be furnished now. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { Component } from '../../engine/index.ts'
import { showPicture } from '../../map/ui/showPicture.ts'
import { HOUSE_DRESS_BTN_EFFECT1, HOUSE_DRESS_BTN_EFFECT2, HOUSE_DRESS_BTN_PATH } from './HouseDressDefine.ts'

const BEHIND = 1
const BUTTON = 2
const BEFORE = 3
/** The effects are made for a point so far to the right. */
const ASIDE = 10

export class HouseDressUnlockBtnComp extends Component {
  updateView(type: number) {
    const button = this.node.getChildByName('unlockBtn')!
    button.zIndex = BUTTON
    showPicture(button, HOUSE_DRESS_BTN_PATH + type)
    this.addEffect(HOUSE_DRESS_BTN_EFFECT1, BEHIND, button.height / 2)
    this.addEffect(HOUSE_DRESS_BTN_EFFECT2, BEFORE, button.height / 2)
    button.on('click', () => {
      SoundManager.play('All', 'btn', 'click')
      EventManager.sendEvent(EventType.HouseDressShowUnlockView, type)
    })
  }

  private addEffect(path: string, zIndex: number, y: number) {
    const effect = this.node.addChild(new SpineNode(path, ok => ok && effect.play('animation', true)), zIndex)
    effect.setPosition(ASIDE, y)
  }
}
