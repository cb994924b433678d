/** The bubble over someone who has a story to tell. */
import { Log } from '../../../core/Log.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { storylineData } from '../../../module/storyline/storylineData.ts'
import { EventTriggerType } from '../../../module/storyline/storylineDefine.ts'
import { peopleCtrl } from '../../people/peopleCtrl.ts'
import { BaseUI } from '../BaseUI.ts'
import type { UIParams, UIType } from '../uiDefine.ts'

/**
 * Looks up the story by its id, lights the one background that fits its type, and passes a tap on
 * to the person's object.
 */
export class SpeakUI extends BaseUI<UIParams[UIType.SpeakUI]> {
  protected override _onLoad() {
    const story = storylineData.getData(this.params.storyID)
    if (!story) {
      // Returning here keeps the lines below from reading the type of a missing story, and leaves
      // the hidden bubble without a click handler.
      Log.e('A story bubble has no story', this.params.storyID)
      return this.hide()
    }
    this.child('randomBg').active = story.type === EventTriggerType.random
    this.child('singleBg').active = story.type === EventTriggerType.single
    this.child('multiBg').active = story.type === EventTriggerType.multi
    this.uiNode.on('click', () => {
      // Looked up at the tap, so if the person is no longer found only the sound plays.
      peopleCtrl.getPeopleObject(this.params.peopleID)?.onHit()
      SoundManager.play('All', 'btn', 'click')
    })
  }
}
