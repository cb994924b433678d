/** What newcomers and lovers save of the time that building and production take. */
import { pairs, table } from '../table.ts'

/** "rate" is in hundredths of a percent; the text after "&" says until when. */
const buff = (id: number, whose: string, rate: number, until: string) => ({
  id,
  tips: `${whose}福利：建造和生产时间-${rate / 100}%&${until}`,
  param: [rate],
})
export const Buff = table([
  buff(10001, '新手', 9000, '主屋升到5级后减弱'),
  buff(10002, '新手', 7000, '主屋升到8级后减弱'),
  buff(10003, '新手', 5000, '主屋升到10级后减弱'),
  buff(10004, '新手', 2000, '主屋升到12级后结束'),
  buff(20001, '恋人', 1500, '解除关系后结束'),
])

/** The newcomer's bonus up to a main-house level. */
const NEWCOMER = pairs('4:10001 7:10002 9:10003 11:10004')
export const newcomerBuff = (house: number) => NEWCOMER.find(([until]) => house <= until)?.[1] ?? 0
