/** The bubbles over people: what they want, tell or say. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { Label } from '../../engine/index.ts'
import { mainData } from '../../module/main/mainData.ts'
import { PedlarData } from '../../module/pedlar/PedlarData.ts'
import { storylineData } from '../../module/storyline/storylineData.ts'
import { EventTriggerType } from '../../module/storyline/storylineDefine.ts'
import { peopleCtrl } from '../people/peopleCtrl.ts'
import { peopleData } from '../people/peopleData.ts'
import { BaseUI } from './BaseUI.ts'
import { showPicture } from './showPicture.ts'
import type { UIParams, UIType } from './uiDefine.ts'

/** Over a pedlar: the good that he wants, and whether the player has enough of everything. */
export class DealUI extends BaseUI<UIParams[UIType.DealUI]> {
  protected override _onLoad() {
    // The events below tell only of later changes, so the first filling has to be done here.
    this.refresh()
    // `refresh` is handed over unbound, so the bubble goes along as the target to serve as its
    // `this`.
    EventManager.regEvent(EventType.ItemChange, this.refresh, this)
    EventManager.regEvent(EventType.StateRenewed, this.refresh, this)
    this.uiNode.on('click', () => {
      peopleCtrl.getPeopleObject(this.params.peopleID)?.onHit()
      SoundManager.play('All', 'btn', 'click')
    })
  }

  /**
   * Shows the first lacking good with the disabled look, or the list's first good with the enabled
   * one. If 3 each of goods 1 and 2 are wanted and 3 and 2 are held, good 2 appears as disabled.
   */
  private refresh() {
    const pedlar = PedlarData.getPedlarData(this.params.pedlarID)
    // Without data for the pedlar the bubble stays as it last looked.
    if (!pedlar) return
    const lacking = PedlarData.getLackMaterials(this.params.pedlarID)
    this.child('disable_speak').active = !!lacking
    this.child('enable_speak').active = !lacking
    // An empty list leaves `good` undefined, and then the icon is not touched.
    const good = lacking ?? pedlar.itemList.at(0)
    const icon = good && mainData.getItemIcon(good.itemNo)
    // `showPicture` ignores a path that the node already wants, so frequent item events don't load
    // the same icon again.
    if (icon) showPicture(this.child('icon'), icon)
  }
}

/** Over someone who has a story to tell. */
export class SpeakUI extends BaseUI<UIParams[UIType.SpeakUI]> {
  protected override _onLoad() {
    const story = storylineData.getData(this.params.storyID)
    if (!story) {
      Log.e('A story bubble has no story', this.params.storyID)
      // Leaves before the type is read and before a click handler exists.
      return this.hide()
    }
    // All three are set each time, so whatever the prefab has switched on, at most one background
    // remains.
    this.child('randomBg').active = story.type === EventTriggerType.random
    this.child('singleBg').active = story.type === EventTriggerType.single
    this.child('multiBg').active = story.type === EventTriggerType.multi
    this.uiNode.on('click', () => {
      // The person is looked up at the tap and not kept, so one who has gone is passed over.
      peopleCtrl.getPeopleObject(this.params.peopleID)?.onHit()
      SoundManager.play('All', 'btn', 'click')
    })
  }
}

/** A villager's saying, which a tap ends. */
export class NpcSpeakui extends BaseUI<UIParams[UIType.NpcSpeakUI]> {
  protected override _onLoad() {
    const { peopleID, tipID } = this.params
    // The text is set even when the tip has no row, so the prefab's own words never stay.
    this.child('bg/talk').getComponent(Label)!.text = peopleData.getBubbleTalkingConf(tipID)?.text ?? ''
    this.uiNode.on('click', () => peopleCtrl.getPeopleObject(peopleID)?.finishShowTips())
  }
}

/** Over the villager who asks for help; his owner switches it between open and done. */
export class NpcTaskUI extends BaseUI<UIParams[UIType.NpcTaskUI]> {
  protected override _onLoad() {
    const { switchState, id } = this.params
    // `switchState` has been read out above, because from here on the params keep just the id.
    this.params = { id }
    // The owner receives a function to call whenever its task changes; the bubble itself never
    // asks for the state.
    switchState?.(state => this.setState(state))
    this.uiNode.on('click', () => peopleCtrl.getPeopleObject(id)?.onHit())
  }

  /**
   * 0 lights the tips, 1 the finished mark, and any other number neither. The owner may hold this
   * function longer than the bubble lives, hence the check for validity before any child is
   * touched.
   */
  private setState(state: number) {
    if (!this.isValid) return
    this.child('bg/tips').active = state === 0
    this.child('bg/finished').active = state === 1
  }
}
