/** Character cards: their rows for each level and star, their sets and skills. */
import { range } from '../../table.ts'
import { all, each, type Rule } from './rule.ts'

const voices = each(['Card', 'people'], 'a card needs a voice and pictures', (card, { People }) => {
  const { music, head } = People[card.people]
  return music !== '' && head !== ''
})
const sets = each(['Card', 'partner'], 'the set does not know the card', (card, { CardPartner }) =>
  CardPartner[card.partner].card.includes(card.id),
)

const steps: Rule = ({ Card, CardUpgrade, CardUpstar }, report) => {
  for (const { id } of all(Card)) {
    const levels = range(1, 100).map(level => 1000 * id + level)
    const stars = range(1, 5).map(star => 10 * id + star)
    for (const row of levels) if (!(row in CardUpgrade)) report(['CardUpgrade', row, 'id'], 'row is missing')
    for (const row of stars) if (!(row in CardUpstar)) report(['CardUpstar', row, 'id'], 'row is missing')
  }
}

const skillTexts = each(
  ['CardSkill', 'mini_tips'],
  'needs three parts',
  skill => skill.mini_tips.split('&').length === 3,
)
/** Whoever uses up other cards for a star wants to see what it brings. */
const skillGains: Rule = ({ Card, CardSkill }, report) => {
  for (const { id, skill_id, mini_tips } of all(CardSkill)) {
    const [, now, next] = mini_tips.split('&')
    if (Card[Math.floor(skill_id / 10)].upstar && now === next) report(['CardSkill', id, 'mini_tips'], 'no gain')
  }
}
const skillLevels: Rule = ({ BuildingDesc, CardSkill }, report) => {
  for (const { id, skill: skills } of all(BuildingDesc)) {
    for (const skill of skills) {
      const missing = range(1, 5).filter(level => !(10 * skill + level in CardSkill))
      for (const level of missing) report(['BuildingDesc', id, 'skill'], `skill ${skill} has no level ${level}`)
    }
  }
}

export const cardRules = [voices, sets, steps, skillTexts, skillGains, skillLevels]
