/** What the word filter masks, and that a long list doesn't slow it down. */
import { expect, test } from 'vitest'
import { WordFilter } from './WordFilter.ts'

// Each row holds a title, the list with its words parted by spaces, the text and the result.
// "Earlier" means earlier in the list, not in the text: 蛋糕 is masked first in 坏蛋糕, which leaves no
// 坏蛋. In 坏坏 坏蛋 蛋蛋 the middle word goes first, then each round removes an inner 坏蛋 and brings the
// next pair together.
test.each([
  ['a harmless text', '坏蛋 abc', '好蛋, ab!', '好蛋, ab!'],
  ['every occurrence', '坏蛋', '坏蛋和坏蛋', '**和**'],
  ['the earlier of two overlapping words', '蛋糕 坏蛋', '坏蛋糕', '坏**'],
  ['the earlier of two, across gaps', '蛋糕 坏蛋', '坏 蛋 糕', '坏 * *'],
  ['a word with signs, literally', 'a.(b', 'a.(b ax(b a. (b', '**** ax(b a. (b'],
  ['Latin letters across gaps and in capitals', 'abc', 'a! A-b c!', 'a! *-* *!'],
  ['a word with capitals only as it is stored', 'Abc', 'Abc abc A-bc', '*** abc A-bc'],
  ['Chinese across digits and emoji, not across Chinese', '坏蛋', '坏1😀蛋 坏鸡蛋', '*1😀* 坏鸡蛋'],
  ['a mixed word across signs, not across digits', '加q群', '加，Q 群 加1q群', '*，* * 加1q群'],
  ['a word that repeats a character', '哈哈怪', '哈 哈 哈 怪', '哈 * * *'],
  ['a word that closes around a masked one', '坏蛋', '坏坏 坏蛋 蛋蛋', '** ** **'],
  ['the right places behind a capital that grows when lowered', 'abc q群', 'İİİİ a-b-c İQ 群', 'İİİİ *-*-* İ* *'],
  ['nothing for an empty word or the mask itself', ' *', 'a*b', 'a*b'],
])('masks %s', (_, words, text, masked) => {
  expect(new WordFilter(words.split(' ')).mask(text)).toBe(masked)
})

test('a page of chat takes less than a frame with 5,000 words', () => {
  const character = (n: number) => String.fromCharCode(0x4e00 + (n % 701))
  // The remainders by 701, 97 and 13 together differ for all 5,000 numbers, so no word is a
  // duplicate that the index would drop.
  const words = Array.from({ length: 5000 }, (_, n) => character(n) + character(n % 97) + character(n % 13))
  const filter = new WordFilter(words)
  // The dashes hide the words from the plain pass, so the slower search across gaps has to find
  // them, three times in each line.
  const page = words.slice(-50).map(word => `今天的麦子熟了，快来我的村里看看 ${[...word].join('-')} `.repeat(3))
  const times = Array.from({ length: 5 }, () => {
    const start = performance.now()
    for (const line of page) filter.mask(line)
    return performance.now() - start
  })
  // Shows that the timed runs did mask something, since a filter that finds nothing would be quick
  // as well.
  expect(filter.mask(page[0])).toContain('*-*-*')
  // The best of several runs, since other tests share the machine.
  expect(Math.min(...times)).toBeLessThan(16)
})
