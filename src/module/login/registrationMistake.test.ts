/** Which mistake a newcomer is told first. */
import { expect, test } from 'vitest'
import { CommonText } from '../../core/CommonText.ts'
import { registrationMistake } from './registrationMistake.ts'

// Most rows break several rules at once, which fixes the order: "a b" is illegal, yet the missing
// repetition is named first. Lengths 5 and 21 lie just outside the permitted 6 to 20.
test.each([
  ['', '', '', 'accountEmpty'],
  ['a b', 'secret', '', 'pwdEmpty'],
  ['a b', 'secret', 'secreT', 'pwdNotSame'],
  ['a b', '密', '密', 'accountIllegal'],
  ['anna', 'a:b', 'a:b', 'pwdIllegal'],
  ['anna', '12345', '12345', 'pwdLength'],
  ['anna', 'x'.repeat(21), 'x'.repeat(21), 'pwdLength'],
  ['Anna7', '+-*.?,;_', '+-*.?,;_', undefined],
] as const)('"%s" with "%s" and "%s": %s', (account, password, repeated, text) => {
  expect(registrationMistake(account, password, repeated)).toBe(text && CommonText.Login[text])
})
