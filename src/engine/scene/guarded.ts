/** Calls code that the engine does not own. What it throws is logged, so one fault never stops the frame. */
export function guarded<Value>(callback: ((value: Value) => void) | undefined, owner?: unknown, value?: Value) {
  try {
    callback?.call(owner, value as Value)
  } catch (error) {
    console.error(error)
  }
}
