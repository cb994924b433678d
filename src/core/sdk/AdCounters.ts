/** How many advertisements of each type were watched today. The server keeps the real limit; this refuses early. */
import { ConfigManager } from '../ConfigManager.ts'

export class AdCounters {
  private readonly watched = new Map<number, number>()
  /** Those of them that an answer has told of. */
  private readonly answered = new Map<number, number>()

  clear() {
    this.watched.clear()
    this.answered.clear()
  }

  fill(list: readonly { type: number; count: number }[]) {
    for (const { type, count } of list) this.watched.set(type, count)
    for (const type of limitedTypes()) if (!this.watched.get(type)) this.watched.set(type, 0)
  }

  startNewDay() {
    for (const type of this.watched.keys()) this.watched.set(type, 0)
    this.answered.clear()
  }

  countOne(type: number) {
    const watched = this.watched.get(type)
    if (watched === undefined) return
    this.watched.set(type, watched + 1)
    this.answered.set(type, (this.answered.get(type) ?? 0) + 1)
  }

  unanswered(type: number) {
    return (this.watched.get(type) ?? 0) - (this.answered.get(type) ?? 0)
  }

  /** What is left of today's `total`; nothing for a type without a counter or without a limit. */
  allowance(type: number) {
    const watched = this.watched.get(type)
    const total = ConfigManager.getConfig('Ads')?.[type]?.limit
    if (watched === undefined || total === undefined) return undefined
    return { count: Math.max(total - watched, 0), total }
  }
}

const limitedTypes = () => Object.keys(ConfigManager.getConfig('Ads') ?? {}).map(Number)
