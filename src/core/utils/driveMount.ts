/** What the events of a building's skeleton do to the goods and workers on its bones. */
import { SpineNode } from '../SpineNode.ts'
import type { SpriteNode } from '../SpriteNode.ts'
import { TimerManager } from '../TimerManager.ts'

export type Mount = SpriteNode | SpineNode

export function driveMount(mount: Mount, action: string, text: string) {
  if (!mount.isValid) return
  if (action === 'hideanim') mount.active = false
  if (action === 'showanim' || action === 'changeanim') mount.active = true
  if (action === 'changeanim' && mount instanceof SpineNode) mount.play(text, true)
  if (action === 'changealpha') fade(mount, text.split('|').map(wholeNumber))
  if (action === 'changeorder') {
    mount.zIndex = wholeNumber(text)
    // It is alone on its bone: the order shows among the bones.
    mount.parent!.zIndex = mount.zIndex
  }
}

function fade(mount: Mount, [start, target, frames]: number[]) {
  TimerManager.unscheduleForTarget(mount)
  mount.opacity = frames > 0 ? start : target
  let framesLeft = frames
  const step = () => {
    mount.opacity += (target - mount.opacity) / framesLeft--
  }
  if (frames > 0) TimerManager.scheduleByFrame(step, mount, frames)
}

const wholeNumber = (text: string) => Number.parseInt(text, 10) || 0
