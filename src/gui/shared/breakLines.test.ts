/** From a text with markup to its lines. */
import { expect, test } from 'vitest'
import { breakLines } from './breakLines.ts'
import { parseMarkup } from './parseMarkup.ts'

test.each([
  ['一二三四五六', ['一二三四', '五六']],
  ['一二三四，五', ['一二三', '四，五']],
  ['一二三（四）', ['一二三', '（四）']],
  ['一二 1234', ['一二 ', '1234']],
  ['一http://a.cn', ['一htt', 'p://', 'a.cn']],
  ['一\n\n二', ['一', '', '二']],
  ['一二三👨‍👩‍👧四', ['一二三', '👨‍👩‍👧', '四']],
  ['一❤️❤️二三', ['一❤️', '❤️二三']],
  ['一☀️1:30', ['一☀️', '1:30']],
  ['на дом', ['на ', 'дом']],
  ['一[color=bad]二三四五[/color]', ['一|二三四', '五']],
  ['一二[color=bad]三[/color]。”五', ['一二', '三|。”五']],
])('%j breaks at four characters into %j', (text, expected) => {
  // Width is the string's length, so the family sign counts as 8 and gets a line of its own,
  // unbroken. In the second case "四，" is one piece of 2, and 3 + 2 exceeds 4.
  const lines = breakLines(parseMarkup(text), 4, piece => piece.length)
  // The bar marks where one run ends and the next begins within a line.
  expect(lines.map(line => line.runs.map(run => run.text).join('|'))).toEqual(expected)
})

// An ignored tag still ends the run before it, hence two runs around the stray closing tag. A size
// above 96 is dropped, but its text stays.
test.each([
  [
    '[size=30][color=#ff0000]a[/color]b[/size]',
    [
      { text: 'a', size: 30, color: '#ff0000' },
      { text: 'b', size: 30 },
    ],
  ],
  ['[url=x?a=1][u]a[/u][/url]', [{ text: 'a', link: 'x?a=1', underline: true }]],
  ['a[/color][1]', [{ text: 'a' }, { text: '[1]' }]],
  ['[size=huge]a', [{ text: 'a' }]],
  ['[size=99999]a', [{ text: 'a' }]],
])('the markup %s', (text, runs) => {
  expect(parseMarkup(text)).toEqual(runs)
})
