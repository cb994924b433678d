/** Holds a current state and reports every change; what follows from a change is up to its owner. */
export class StateMachine<State> {
  private state?: State
  private onStateChange?: (oldState: State | undefined, newState: State) => void

  /** Reports the first state too, with no old one. */
  init(state: State, onStateChange: (oldState: State | undefined, newState: State) => void) {
    this.onStateChange = onStateChange
    this.curState = state
  }

  /** Not to be read before `init`. */
  get curState() {
    return this.state as State
  }
  set curState(state) {
    const oldState = this.state
    if (state === oldState) return
    this.state = state
    this.onStateChange?.(oldState, state)
  }
}
