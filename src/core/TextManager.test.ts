/** Templates, amounts, durations and dates as players read them. */
import { afterEach, expect, test, vi } from 'vitest'
import { Tweens, tween } from '../engine/index.ts'
import { CommonText } from './CommonText.ts'
import { TextManager } from './TextManager.ts'

afterEach(() => vi.useRealTimers())

test.each<[string, Parameters<string['format']>, string]>([
  ['{0}/{1}/{0}', [0, 5], '0/5/0'],
  ['{0}级', [], '{0}级'],
  ['{1}{5}{10}', ['a', 'b'], 'b{5}{10}'],
  ['{0}借用了{1}', ['{1}$&', '木匠'], '{1}$&借用了木匠'],
  [CommonText.Main.limitTip, [{ lv: 12 }], '人物12级解锁'],
  [CommonText.Main.limitTip, [12], '人物{lv}级解锁'],
  ['{name}{cost}{name}{toString}', [{ name: '{cost}', cost: 6 }], '{cost}6{cost}{toString}'],
])('%s filled with %j', (template, values, text) => {
  expect([template.format(...values), TextManager.format(template, ...values)]).toEqual([text, text])
})

test('only formatColor adds a missing "#"', () => {
  expect(['#AF4A41', 'AF4A41'].map(color => TextManager.formatColor('a', color))).toEqual(
    Array(2).fill('[color=#AF4A41]a[/color]'),
  )
  expect(TextManager.formatUbbStr('a', 'AF4A41')).toBe('[size=22][color=AF4A41]a[/color][/size]')
})

test.each<[Parameters<typeof TextManager.formatNumber>, string]>([
  [[123456], '123,456'],
  [[1234.5678], '1,234.5678'],
  [[1e21, false, false], '1000000000000000000000'],
  [[9999, true], '9,999'],
  [[10000, true], '1万'],
  [[12399, true], '1.23万'],
  [[123999, true], '12.3万'],
  [[1239999, true], '123万'],
  [[99999999, true], '9,999万'],
  [[99999999, true, false], '9999万'],
  [[123456789, true], '1.23亿'],
  [[12345678901, true], '123亿'],
])('the amount %j reads %s', (args, text) => {
  expect(TextManager.formatNumber(...args)).toBe(text)
})

test.each([
  [-3, '0秒 00 0s 0秒前 0小时0分钟0秒 0秒'],
  [59.9, '59秒 59 59s 59秒前 0小时0分钟59秒 59秒'],
  [65, '1分5秒 01:05 1m5s 1分钟前 0小时1分钟5秒 1分5秒'],
  [3725, '1时2分 01:02 1h2m 1小时前 1小时2分钟5秒 1时2分'],
  [7205, '2时 02:00 2h 2小时前 2小时0分钟5秒 2时'],
  [86400, '1天 01:00 1d 1天前 1天 1天'],
  [200000, '2天7时 02:07 2d7h 2天前 2天7时 2天'],
])('%d seconds in every form', (seconds, texts) => {
  const { getTimeStr, getTimeStr2, getTimeStr3, getTimeStr4 } = TextManager
  const short = [getTimeStr(seconds), getTimeStr(seconds, true, true), getTimeStr(seconds, false, true)]
  expect([...short, getTimeStr2(seconds), getTimeStr3(seconds), getTimeStr4(seconds)].join(' ')).toBe(texts)
})

test('a time to come reads as an expiry', () => {
  expect(TextManager.getTimeStr2(3700, false)).toBe('1小时后过期')
})

test('dates are written in local time', () => {
  const moment = new Date(2024, 2, 7, 9, 5, 7).getTime() / 1000
  expect(TextManager.getFomatTimeStr(moment)).toBe('3月7日09:05')
  expect(TextManager.getFomatTimeStrFull(moment)).toBe('2024年3月7日  09:05:07')
})

test.each([
  ['2024:2:15:0:30', new Date(2024, 1, 15, 0, 30, 20, 500)],
  [':x:4:', new Date(2025, 0, 4, 8, 9, 20, 500)],
])('"%s" read on a 31st', (text, date) => {
  vi.useFakeTimers({ now: new Date(2025, 0, 31, 8, 9, 20, 500) })
  expect(TextManager.getTime(text)).toBe(date.getTime() / 1000)
})

test.each([
  ['11010519491231002X', true],
  ['11010519491231002x', true],
  ['110105194912310021', false],
  ['110105194913310021', false],
  ['110105491231002', false],
])('identity number %s: %s', (id, isValid) => {
  expect(TextManager.validateIdCard(id)).toBe(isValid)
})

test("a second count ends the first one, but not the label's other motion", () => {
  const label = { text: '', scale: 1 }
  tween(label).to(0.6, { scale: 2 }).start()
  TextManager.dynamicChange(label, 0, 1001)
  Tweens.update(0.15)
  expect(label.text).toBe('500')
  TextManager.dynamicChange(label, 2000, 30000)
  expect(label).toEqual({ text: '1,001', scale: 1.25 })
  Tweens.update(0.15)
  expect(label.text).toBe('1.6万')
  Tweens.update(0.5)
  expect(label.text).toBe('3万')
})

test('a count leaves a destroyed label alone', () => {
  const label = { text: '5', destroyed: false }
  TextManager.dynamicChange(label, 5, 100)
  label.destroyed = true
  TextManager.dynamicChange(label, 100, 200)
  Tweens.update(1)
  expect(label.text).toBe('5')
})
