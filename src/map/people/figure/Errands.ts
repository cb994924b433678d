/** The part of a person that keeps what he is there for (a deal, a story, a tip, a task), and what a tap does with it. */

import { WinType } from '../../../core/define/WinType.ts'
import type { Point } from '../../../engine/index.ts'
import { openOrExcuse } from '../../../module/common/openOrExcuse.ts'
import { mainData } from '../../../module/main/mainData.ts'
import { peopleData } from '../peopleData.ts'
import { PeopleState, PeopleType } from '../peopleDefine.ts'
import { Walker } from './Walker.ts'

/** It is handed the function that switches the task bubble: 0 while the task is open, 1 when it is done. */
type SwitchRegistration = (switchState: (state: number) => void) => void

const FIRST_DEALING_LEVEL = 2

export abstract class Errands extends Walker {
  abstract readonly PeopleType: PeopleType
  abstract PeopleState: PeopleState
  /** Until the next decision; it counts only while above 0. */
  protected waitSeconds = 0
  protected deal?: { pedlarId: number; stand: Point }
  protected story?: { id: number; onTap?: (storyId: number) => void }
  protected tip?: { id: number; seconds: number }
  protected task?: { onTap?: () => void; switchState?: SwitchRegistration }

  abstract toNextState(): void

  toDeal(pedlarId: number, stand: Point) {
    this.deal = pedlarId ? { pedlarId, stand } : undefined
    if (this.PeopleType === PeopleType.Pedlar) {
      peopleData.setPedlarDealPoint(stand, true)
      this.findPathTo(stand)
    }
    this.toNextState()
  }

  finishDeal() {
    if (this.PeopleType === PeopleType.Pedlar) {
      if (this.deal) peopleData.setPedlarDealPoint(this.deal.stand, false)
      this.findPathTo(peopleData.pedlarDieTilePos)
    }
    this.deal = undefined
    this.toNextState()
  }

  canDeal() {
    if (this.PeopleState === PeopleState.dealing) return true
    return !!this.deal && mainData.playerInfo.level.value >= FIRST_DEALING_LEVEL
  }

  toPlayStory(id: number, onTap?: (storyId: number) => void) {
    this.story = id ? { id, onTap } : undefined
    this.toNextState()
  }

  finishPlayStory() {
    this.toPlayStory(0)
  }

  toShowTips(id: number, seconds: number) {
    this.tip = id ? { id, seconds } : undefined
    this.waitSeconds = seconds
    this.toNextState()
  }

  finishShowTips() {
    this.toShowTips(0, 0)
  }

  toShowTask(onTap?: () => void, switchState?: SwitchRegistration) {
    this.task = { onTap, switchState }
    this.toNextState()
  }

  finishShowTask() {
    this.task = undefined
    this.toNextState()
  }

  onHit() {
    const { PeopleState: state, deal, story } = this
    if (state === PeopleState.dealing && deal) openOrExcuse(WinType.Pedelar, { pID: deal.pedlarId })
    else if (state === PeopleState.speaking) story?.onTap?.(story.id)
    else if (state === PeopleState.task) this.task?.onTap?.()
  }
}
