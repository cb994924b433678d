/** Whether a target can no longer own a listener or timer: nothing would end one that came now, as after an `await`. */
export function hasEnded(target: object) {
  const { destroyed, refusesCallbacks } = target as { destroyed?: unknown; refusesCallbacks?: unknown }
  return destroyed === true || refusesCallbacks === true
}
