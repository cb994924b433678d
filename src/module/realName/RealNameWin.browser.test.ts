/** The verification window in the running game. */
import { expect, test } from 'vitest'
import { openWindows } from '../../../test/browser/openWindows.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'

/**
 * Fills in the window step by step by touch and keyboard, and compares all the toasts, in their
 * order, at the end.
 */
const { RealName } = WinType
const { emptyName, emptyID, errorVerify } = CommonText.RealName

test('it names the first fault, and only its button closes it', async () => {
  const game = await openWindows()
  await game.open(RealName)
  await game.tap(RealName, 'sure')
  // The last entry only adds an X to the 17 characters already there, and the tap after it brings
  // no further toast.
  for (const [field, text] of [
    ['txtName', '王小明'],
    ['txtID', '11010519491231002'],
    ['txtID', 'X'],
  ]) {
    await game.tap(RealName, field)
    await game.page.keyboard.press('End')
    await game.page.keyboard.type(text)
    await game.tap(RealName, 'sure')
  }
  // A tap on the screen's edge must leave the window open.
  await game.page.touchscreen.tap(10, 640)
  expect([await game.toasts(), await game.isOpen(RealName)]).toEqual([[emptyName, emptyID, errorVerify], true])
  await game.tap(RealName, 'cancel')
  expect(await game.isOpen(RealName)).toBe(false)
})
