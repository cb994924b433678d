/** Plays an effect of the cards to its end. A show that has no button must end also when a file is missing. */
import { TimerManager } from '../../core/TimerManager.ts'
import type { SkeletonLoader } from '../../gui/index.ts'

/** Longer than any effect and its loading usually take. */
const LONGEST_SECONDS = 6

/** `owner` is the window or component; when it hides, `onEnd` is no longer called. */
export function playOnce(
  owner: object,
  view: SkeletonLoader,
  path: string,
  onEnd?: () => void,
  animation = 'animation',
) {
  view.loop = false
  view.url = path
  if (!onEnd) return view.play(animation)
  const end = () => {
    TimerManager.unscheduleForTarget(owner, end)
    onEnd()
  }
  view.play(animation, end)
  TimerManager.scheduleOnce(end, owner, LONGEST_SECONDS)
}

/** Also frees the files. */
export function stopEffects(...views: SkeletonLoader[]) {
  for (const view of views) {
    view.play('')
    view.url = ''
  }
}
