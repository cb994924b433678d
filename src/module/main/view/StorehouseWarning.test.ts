/** When the main screen warns of a full storehouse. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../../test/player/freshClient.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { mainData } from '../mainData.ts'
import { StorehouseWarning } from './StorehouseWarning.ts'

// Drives the warning with a stub button and a single stack of goods: first at the plain capacity,
// then during an extension with 60 seconds left, and last after those seconds have passed.
test('goods that fill the storehouse are no cause for alarm while its temporary extension lasts', () => {
  freshClient()
  const button = { title: '', visible: false, m_warn: { play() {}, stop() {} } }
  const warning = new StorehouseWarning(button as never, {})
  const fill = (itemNum: number) => {
    StorehouseData.intStorehouseData([{ itemId: 1, itemNo: 10030011, itemNum, endTime: 0 }])
    warning._changeStoreVisible()
    return button.visible && button.title
  }
  mainData.playerInfo.bank.value = 500
  // With 500 places, 450 goods do not warn yet, 451 do, and the title turns at 500 itself.
  expect([450, 451, 500].map(fill)).toEqual([false, '快满了', '已满'])

  mainData.playerInfo.tmpBankTime.value = TimeManager.serverTime + 60
  expect([600, 599, 500].map(fill)).toEqual(['已满', '快满了', false])
  // The last fill left 500 goods. Nobody calls the warning by hand from here on, so only its own
  // timer can bring the button back.
  TimeManager.serverTime += 60
  TimerManager.doUpdate(60)
  TimerManager.doUpdate(60)
  expect([button.visible, button.title]).toEqual([true, '已满'])
})
