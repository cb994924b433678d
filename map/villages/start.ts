/** The first minute: the old house by the river, and grandfather who has waited for it. */
import { BAR } from '../../art/mock/hud.ts'
import { creature, person } from '../render/life.ts'
import { type Plan, placed } from './plan.ts'

/**
 * Level 0 makes `settle` take the newcomer's stock instead of a simulated player's. There a
 * building is found by its model name, as written or with `_1` added, and taking one doesn't use
 * it up, so farmland can stand here twice. What is listed joins START_BUILDINGS, and with `areas`
 * empty the land is just what is free at the start. The bar keeps the order of BAR, not that of
 * the filter's names.
 */
export const start: Plan = {
  level: 0,
  view: [55.5, 65.5],
  areas: [],
  buildings: placed(`
    farmland 57,65 working/tex-10030001
    farmland 57,67
    site_2_2 53,66`),
  life: [
    person('grandpa', 54.6, 62.4, 'cheer', 'right', 0.3),
    person('xiaoman', 54.4, 64.2, 'walk', 'back', 0.2),
    person('tian', 55.6, 67.2, 'hoe', 'right', 0.35),
    person('pedlar-qian', 51.6, 68.6, 'walk', 'right', 0.3),
    person('laoli', 61.4, 70, 'sweep', 'left', 0.3),
    creature('gou', 54.4, 65.4, 'walk', 'back', 0.2),
    creature('ji', 50.8, 64.6, 'idle', 'right'),
    creature('chick', 50.6, 65.4, 'walk', 'right', 0.3),
    creature('chick', 51.1, 65.2, 'idle', 'left', 0.3),
    creature('mao', 56.4, 62.4, 'idle', 'left'),
    creature('egret', 47.6, 60.2, 'idle', 'left'),
  ],
  hud: {
    player: { face: 'xiaoman', name: '小满', level: 1, progress: 0.3 },
    coins: '300',
    vouchers: '50',
    left: [],
    right: [['mail', '邮件', '1']],
    bar: BAR.filter(([icon]) => ['bag', 'build', 'home'].includes(icon)),
    task: { icon: 'rice', name: '种下第一季稻子', done: 1, of: 2 },
  },
}
