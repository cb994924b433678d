/**
 * After a lost answer the server may have acted all the same, so all features ask for their state anew: one renewal at a
 * time, behind whatever the player asks for. What he has claimed meanwhile without an answer is told by that state.
 */
import { guarded } from '../../engine/index.ts'
import { EventType } from '../Define.ts'
import { EventManager } from '../EventManager.ts'
import { TimerManager } from '../TimerManager.ts'
import type { PendingRequest, Requests } from './Requests.ts'

/** In seconds, from the second loss of the same request on: then it is no accident, and renewals would never end. */
const FIRST_PAUSE = 10
const LONGEST_PAUSE = 600

export class Renewal {
  /** Set by the player controller, which knows whether there is a state to renew: calls `begin`. */
  start?: () => void
  /** Claims that are open since their answer was lost, each with how the next state tells what became of it. */
  readonly claims = new Map<unknown, () => void>()

  /** Counts the renewals, so that one that was broken off does not end the next. */
  private round = 0
  private isRunning = false
  private isWanted = false
  /** What the player's state still lacks. */
  private readonly missing = new Set<PendingRequest>()
  /** How often each request has lost its answer since it last got one in time. */
  private readonly losses = new Map<number, number>()

  constructor(private readonly requests: Requests) {}

  init() {
    this.round++
    this.isRunning = this.isWanted = false
    this.losses.clear()
    this.claims.clear()
  }

  /** On a slow line all answers are late: that would end no more than silence. */
  onAnswer(request: PendingRequest) {
    this.missing.delete(request)
    if (!request.isLate) this.losses.delete(request.cmdId)
  }

  /** On an open line. The more often a request has lost its answer, the later. */
  onLoss(request: PendingRequest) {
    const { cmdId } = request
    const before = this.losses.get(cmdId) ?? 0
    this.losses.set(cmdId, before + 1)
    // Whatever is lost again and again must not keep claims open.
    if (request.isBackground && !before) this.missing.add(request)
    const pause = before && Math.min(LONGEST_PAUSE, FIRST_PAUSE * 2 ** (before - 1))
    const { round } = this
    // Whatever has begun meanwhile has asked for the truth already.
    TimerManager.scheduleOnce(() => round === this.round && this.want(), this, pause)
  }

  /** The player asks again: he needn't wait for a renewal that was put off. */
  hurry() {
    if (!this.isRunning) this.startQuietly()
  }

  /** Also after a reconnection: what was under way has gone with the old connection. */
  begin(askForPlayer: (done: (isThere: boolean) => void) => void) {
    const round = ++this.round
    this.isRunning = true
    this.missing.clear()
    askForPlayer(isThere => {
      if (round !== this.round) return
      // One request is in flight at a time: the server has dealt with whatever was lost before this answer.
      this.isWanted = false
      const claims = [...this.claims]
      if (!isThere) return this.end()
      this.requests.inBackground(() => EventManager.sendEvent(EventType.ReconnectLogin))
      this.requests.whenAnswered(() => {
        if (round !== this.round) return
        guarded(() => EventManager.sendEvent(EventType.StateRenewed))
        // The next renewal, which follows at once, knows more.
        if (this.missing.size === 0) for (const [claim, tell] of claims) if (this.claims.delete(claim)) guarded(tell)
        this.end()
      })
    })
  }

  private want() {
    if (this.isRunning) this.isWanted = true
    else this.startQuietly()
  }

  private end() {
    this.isRunning = false
    if (this.isWanted) this.startQuietly()
  }

  private startQuietly() {
    this.requests.inBackground(() => this.start?.())
  }
}
