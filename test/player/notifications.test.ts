/** In an app the device's tags follow the switches, and the server hears of a change when the phone has agreed. */
import { expect, onTestFinished, test } from 'vitest'
import { OptionsCtrl } from '../../src/module/options/OptionsCtrl.ts'
import { OptionsData } from '../../src/module/options/OptionsData.ts'
import { ScriptedNative } from '../native/ScriptedNative.ts'
import { Scripts } from '../native/Scripts.ts'
import { accessGame, roundTrip } from './accessGame.ts'

const [TRUCK, ADS] = [1001, 1007]

test('a tagged switch waits for the phone, any other goes to the server at once', async () => {
  const native = ScriptedNative.install(Scripts.push())
  onTestFinished(() => native.uninstall())
  const game = await accessGame()
  await game.until(() => OptionsData.getPushData(ADS))
  native.late = true
  OptionsCtrl.switchPush(ADS, 0)
  OptionsCtrl.switchPush(TRUCK, 0)
  await roundTrip()
  const states = () => [TRUCK, ADS].map(id => OptionsData.getPushData(id)?.state)
  expect(states()).toEqual([0, 1])
  native.release()
  await roundTrip()
  expect(states()).toEqual([0, 0])
  const asked = native.payloadsOf('JPUSH_SET_TAGS').map(payload => JSON.parse(payload))
  expect(asked).toEqual([
    { tags: ['1007001'], type: 2 },
    { tags: ['1007001'], type: 1 },
  ])
})
