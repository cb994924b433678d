/** The talks that wait for the player in the village. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'

type Talk = Proto.Event.EventData

class StorylineModel {
  readonly getStoryCfg = rowOrTable('Story')
  private readonly talks = new Map<number, Talk>()

  init() {
    this.talks.clear()
  }

  /** Adds to what is held. */
  setData(talks: readonly Talk[]) {
    for (const talk of talks) this.talks.set(talk.id, talk)
  }

  getData(id: number) {
    return this.talks.get(id)
  }

  getUIDs() {
    return [...this.talks.keys()]
  }

  delData(id: number) {
    this.talks.delete(id)
  }
}

export const storylineData = new StorylineModel()
