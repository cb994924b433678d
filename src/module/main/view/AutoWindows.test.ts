/** Which windows wait after a level-up, and in which order they come. */
import { expect, test, vi } from 'vitest'
import { allTables } from '../../../../tables/allTables.ts'
import { freshClient } from '../../../../test/player/freshClient.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { DecorationCtrl } from '../../decoration/DecorationCtrl.ts'
import { RankCtrl } from '../../Rank/RankCtrl.ts'
import { RankData } from '../../Rank/RankData.ts'
import { SignInCtrl } from '../../SignIn/SignInCtrl.ts'
import { SignInData } from '../../SignIn/SignInData.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'
import { AutoWindows } from './AutoWindows.ts'

/**
 * The house level is mocked, so no building has to stand on the map. A later call replaces the
 * value of the earlier one.
 */
function setLevels(player: number, house: number) {
  mainData.playerInfo.level.value = player
  vi.spyOn(buildData, 'getBuildMainHouseLv').mockReturnValue(house)
}

/**
 * This relies on `getAutoOpenWin` removing what it returns, for otherwise the recursion would not
 * end. Names take the place of the enum's numbers to keep failures readable.
 */
function takeAll(): string[] {
  const head = mainData.getAutoOpenWin()
  return head ? [WinType[head.win], ...takeAll()] : []
}

test('a jump over several levels queues what pops up on the way, if its gate is open', () => {
  // The jump goes from 1 to 3. Bag at 1 was reached before and Achievement at 4 is still ahead.
  // Card at 2 and Storehouse at 3 are both passed, but Card's function is locked at these levels.
  const pops = { [FuncEnum.Bag]: 1, [FuncEnum.Card]: 2, [FuncEnum.Storehouse]: 3, [FuncEnum.Achievement]: 4 }
  const rows = Object.entries(pops).map(([id, lv_pop]) => [id, { ...allTables.FuncUnlock[+id], lv_pop }])
  freshClient({ FuncUnlock: { ...allTables.FuncUnlock, ...Object.fromEntries(rows) } })
  setLevels(3, 1)
  AutoWindows.onShowLevelTips(1)
  expect(takeAll()).toEqual(['Storehouse', 'TaskMainPassWin'])
})

// The first two cases differ only in the player's level, which decides whether the monthly card is
// unlocked. In the third, no row pops up at house level 2.
test.each([
  [1, 3, ['FirstChargeWin']],
  [2, 3, ['MonthlyCardWin', 'FirstChargeWin']],
  [2, 2, []],
])('player %s, main house %s: %j wait, each once', (player, house, windows) => {
  freshClient()
  setLevels(player, house)
  AutoWindows.onShowMainHouseLvTips(20101001)
  // The queue still holds the windows of the first call, so this one must not add them again.
  AutoWindows.onShowMainHouseLvTips(20101001)
  expect(takeAll()).toEqual(windows)
})

test('the offer of rare buildings opens once on the day that the main house opens it', () => {
  freshClient()
  const opened: string[] = []
  for (const [player, house] of [
    [8, 5],
    [9, 5],
    [10, 6],
  ]) {
    setLevels(player, house)
    if (player === 9) AutoWindows.onShowLevelTips(8)
    else AutoWindows.onShowMainHouseLvTips(20101001)
    // The queue is emptied after each step. Otherwise a window still waiting could keep a second
    // one out and hide the repetition.
    opened.push(...takeAll())
  }
  expect(opened.filter(win => win === 'DecorationWin')).toHaveLength(1)
})

test('the ranking and the rare buildings come once a day, with the login or with a level, before the sign-in', () => {
  freshClient({}, [buildData, mainData, SignInCtrl, SignInData, DecorationCtrl, RankCtrl])
  vi.spyOn(RankData, 'checkOpen').mockReturnValue(true)
  setLevels(8, 7)
  SignInData.initSignData({ sign: 0, signState: 0, adsId: [] })
  // The login round comes from this event alone, without a call to `AutoWindows`.
  EventManager.sendEvent(EventType.EnterMain)
  const shown = [takeAll()]
  for (let day = 0; day < 2; day++) {
    AutoWindows.onShowMainHouseLvTips(20101001)
    shown.push(takeAll())
    // Days are counted as whole multiples of 86400 seconds of server time, so this moves to the
    // next day from any hour.
    TimeManager.serverTime += 86400
  }
  // The second round falls on the day of the login, so the ranking and the rare buildings have had
  // their turn. In the third, `PassWin` is added after them and still leads: priority decides, not
  // arrival.
  expect(shown).toEqual([['RankWin', 'DecorationWin', 'SignIn'], ['PassWin'], ['PassWin', 'RankWin', 'DecorationWin']])
})
