/** Where a chapter's name is cut. */
import { expect, test } from 'vitest'
import { splitChapterName } from './ChapterTab.ts'

test.each([
  ['第一章：回家', '第一章：', '回家'],
  ['1:a:b', '1:', 'a:b'],
  ['：回家', '', '：回家'],
  ['第一章 回家', '', '第一章 回家'],
])('%s', (text, lv, name) => {
  expect(splitChapterName(text)).toEqual({ lv, name })
})
