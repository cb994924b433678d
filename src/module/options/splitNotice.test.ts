/** How a notice falls into blocks. */
import { expect, test } from 'vitest'
import { CommonText } from '../../core/CommonText.ts'
import { splitNotice } from './splitNotice.ts'

/**
 * Tests splitNotice with small notices, whose blocks are compared as a line of lengths, and with
 * two huge ones, which are held against limits. In such a line "link" stands before the length of
 * a block that begins with a link. The small notices must also come back unchanged when their
 * blocks are joined.
 */
const plain = (length: number) => '字'.repeat(length)
/**
 * The 7 characters of the tag count towards the length, so link(10) adds 3 more.
 */
const link = (length: number) => '[url=a]'.padEnd(length, '字')

// Each joined line costs one character for its break: lines of 30 grow to 30, 61, 92 and 123. At
// 92 a short line may still join, at 123 the block is full and the fifth line begins a new one.
test.each<[string, string[], string]>([
  ['no text', [''], '0'],
  ['one long line', [plain(3000)], '3000'],
  ['short lines fill a block', Array(5).fill(plain(30)), '123 30'],
  ['a short line may overfill it', [plain(80), plain(49)], '130'],
  ['a long line may not', [plain(80), plain(50)], '80 50'],
  ['the joining break does not count', [plain(50), plain(50)], '101'],
  ['a full block takes nothing', [plain(100), ''], '100 0'],
  ['an empty first line', ['', plain(10)], '11'],
  ['links begin blocks', [plain(5), link(10), link(40), plain(20)], '5 link10 link61'],
])('%s', (_, lines, expected) => {
  const blocks = splitNotice(lines.join('\n'))
  expect(blocks.map(block => `${block.link ? 'link' : ''}${block.txt.length}`).join(' ')).toBe(expected)
  expect(blocks.map(block => block.txt).join('\n')).toBe(lines.join('\n'))
})

test.each([plain(2_000_000), '字\n'.repeat(1_000_000)])('an endless notice is cut, and says so (%#)', text => {
  const blocks = splitNotice(text)
  // The second text is cut to 50,000 lines of one character. As 51 of them fill a block with 101
  // characters, about 980 blocks come out.
  expect(blocks.length).toBeLessThan(2000)
  expect(Math.max(...blocks.map(block => block.txt.length))).toBeLessThanOrEqual(5000)
  expect(blocks.at(-1)?.txt).toContain(CommonText.Option.noticeTooLong)
})
