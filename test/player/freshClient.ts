/** The player's models and controller on Node, as after the start: real tables and timers, and windows only noted. */
import { onTestFinished, vi } from 'vitest'
import { ConfigManager } from '../../src/core/ConfigManager.ts'
import { EventType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { LocalData } from '../../src/core/LocalData.ts'
import { Log } from '../../src/core/Log.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { LocalUserRecord } from '../../src/core/records/LocalUserRecord.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { UIManager } from '../../src/core/UIManager.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { BagData } from '../../src/module/bag/BagData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { StorehouseData } from '../../src/module/storehouse/StorehouseData.ts'
import { allTables } from '../../tables/allTables.ts'
import type { Tables } from '../../tables/generated/Tables.ts'

/** The given tables stand in for the game's, and `services` for the player's few that most tests need. */
export function freshClient(
  tables: { [Name in keyof Tables]?: object } = {},
  services: { init(): void }[] = [buildData, mainData, mainCtrl, BagData, StorehouseData],
) {
  onTestFinished(() => void vi.restoreAllMocks())
  vi.spyOn(ConfigManager, 'getConfig').mockImplementation(name => (tables[name] ?? allTables[name]) as never)
  for (const level of ['log', 'e'] as const) vi.spyOn(Log, level).mockImplementation(() => {})
  for (const closing of ['closeWin', 'closeWinAlone', 'closeAllWinBut'] as const) {
    vi.spyOn(UIManager, closing).mockImplementation(() => {})
  }
  const opened: [type: number, params?: unknown][] = []
  vi.spyOn(UIManager, 'openWin').mockImplementation((type, ...[params]) => void opened.push([type, params]))
  // No feature has registered here. A test of what happens without a window says which one is missing.
  vi.spyOn(UIManager, 'isWinRegistered').mockReturnValue(true)
  // What the login prepares in idle time would outlive the test and its tables.
  vi.spyOn(UIManager, 'preloadWins').mockReturnValue(new Promise(() => {}))

  LocalData.user = new LocalUserRecord()
  const core = [TimerManager, EventManager, TimeManager, NetManger]
  for (const service of [...core, ...services]) service.init()

  const events: [name: string, payload?: unknown][] = []
  for (const type of Object.values(EventType)) {
    if (typeof type !== 'number') continue
    const name = EventType[type]
    EventManager.regEvent(type, payload => void events.push(payload === undefined ? [name] : [name, payload]), events)
  }
  return { opened, events }
}
