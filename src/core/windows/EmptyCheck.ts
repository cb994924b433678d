/** Tells the game when the last dialogue has closed, a tick later: often the next one opens in the same frame. */
import { EventType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { TimerManager } from '../TimerManager.ts'

export class EmptyCheck {
  private locks = 0

  constructor(private readonly manager: { isWinStackEmpty(): boolean }) {}

  /** Checks once at the end, however many windows close on the way. */
  after(closing: () => void) {
    this.locks++
    try {
      closing()
    } finally {
      this.locks--
    }
    this.run()
  }

  run() {
    const { manager } = this
    if (this.locks > 0 || !manager.isWinStackEmpty()) return
    TimerManager.scheduleOnce(() => {
      if (manager.isWinStackEmpty()) EventManager.sendEvent(EventType.UIStackEmpty)
    }, manager)
  }
}
