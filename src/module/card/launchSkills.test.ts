/** Whoever waits for a villager's skills hears of them, whatever becomes of their show. */
import { expect, test } from 'vitest'
import { delayPackage } from '../../../test/windows/tracedWindows.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { launchSkills } from './launchSkills.ts'
import { skillAniWin } from './skillAniWin.ts'

// Launches a skill while the window's package is held back, closes all windows, and expects the
// listener to have heard of the skill exactly once. The package must be delayed before the launch,
// or the show could load in time.
test('skills are told of when their show is closed before it has loaded', () => {
  const card = {
    onlyId: 1,
    cardId: 301,
    cardLv: 1,
    cardExp: 0,
    cardStar: 1,
    buildId: 0,
    state: 0,
    borrowId: 0,
    time: 0,
  }
  const told: number[] = []
  EventManager.regEvent(EventType.LaunchSkill, skills => void told.push(...skills), told)
  UIManager.regWin(WinType.skillAniWin, skillAniWin, WinStack.Win5)
  delayPackage()
  launchSkills(card, [30111])
  UIManager.closeAllWinBut()
  // Delivers events still waiting in the queue, so the check needs no timer.
  EventManager.flushDelayEvents()
  expect(told).toEqual([30111])
})
