/** People, what they say, and the words of the bonuses. */
import { all, each, type Rule } from './rule.ts'

const people: Rule = ({ NormalNpc, PedlarTalking, RandomEvent, People }, report) => {
  for (const { people } of [...all(NormalNpc), ...all(PedlarTalking)]) {
    if (People[people].speed === 0) report(['People', people, 'speed'], 'someone who must walk stands still')
  }
  for (const { people } of [...all(PedlarTalking), ...all(RandomEvent)]) {
    const { photo, music } = People[people]
    if (!photo || !music) report(['People', people, 'photo'], 'someone who talks has no picture or voice')
  }
}

const buffs = each(['Buff', 'tips'], 'needs exactly one "&"', buff => buff.tips.split('&').length === 2)

const QUESTION = 2
const GIFT = 3
/** Talks and stories never break off: each way through a talk ends with a gift, each answer has its line. */
const endings = each(['EventTalking', 'next'], 'a talk ends on a line with a gift, and only there', line => {
  const isGift = line.type === GIFT
  return line.next.includes(0) === isGift && line.reward.length > 0 === isGift
})
const answers = each(
  ['EventTalking', 'answer'],
  'each answer needs its line',
  line => line.type !== QUESTION || line.answer.length === line.next.length,
)
const figures = each(['Story', 'pos'], 'each figure needs a place', line => line.shownpc.length === line.pos.length)
const faces = each(['Story', 'shownpc'], 'somebody on stage has no picture', ({ shownpc }, { People }) =>
  shownpc.every(person => person === 0 || (People[person].image && People[person].cardhead)),
)
const guides = each(
  ['Guide', 'talk'],
  'a step without a story needs words',
  step => step.story !== 0 || step.talk.length > 0,
)

export const peopleRules = [people, buffs, endings, answers, figures, faces, guides]
