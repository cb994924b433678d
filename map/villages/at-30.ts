/** A month later: the tower of grain stands over a proud village that reaches to the railway. */
import { BAR, type Hud } from '../../art/mock/hud.ts'
import { creature, person } from '../render/life.ts'
import { delivery, train } from '../render/vehicles.ts'
import { type Plan, placed } from './plan.ts'

/**
 * Describes one village of level 30 that is shown from two places. Level, areas and buildings are
 * written once and spread into both plans; each plan adds the middle of its screen and its own
 * people and animals, and the southern one also a train and trucks. Moving a building here
 * therefore moves it in both pictures, while the people round it stay at their own points and have
 * to be checked in each plan. The text of the buildings is read once, when the module loads.
 */
const VILLAGE = {
  level: 30,
  areas: [5, 6, 7, 8, 9, 10, 12, 13, 15, 19, 20, 26, 34, 48, 51],
  buildings: placed(`
    五谷塔 56,59
    yardhouse 59,59
    yarnshop 53,64
    bakery 53,66 ready/tex-10031074
    toyshop 51,66
    farmland 57,65 ready/tex-10030001
    farmland 57,67 ready/tex-10030005
    farmland 59,65 ready/tex-10030002
    farmland 57,63 working/tex-10030004
    tofushop 62,64 ready/tex-10031012
    sugarshop 63,66 ready/tex-10031022
    dairy 65,65 working/tex-10031034
    brickhouse 63,74
    woodshop 65,74 ready/tex-10031044
    papermill 60,74 working/tex-10031052
    tilehouse 58,75
    grainshop 57,73
    brewery 54,71
    hut 56,75
    红灯笼架 56,60
    牡丹坛 58,60
    向日葵 59,60
    石狮子 55,60
    红灯笼架 55,67
    篱笆花丛 55,66
    牡丹坛 61,66
    老水井 59,63
    粮囤 55,62
    yardhouse 61,88
    stonehouse 64,88
    farmland 60,90 ready/tex-10030002
    farmland 62,90 working/tex-10030003
    farmland 60,94 ready/tex-10030001
    farmland 62,94 ready/tex-10030004
    farmland 64,94 working/tex-10030001
    longhouse 54,95
    brickhouse 56,95
    tilehouse 57,89
    canteen 57,85`),
}

/**
 * Both plans hold this same object, so a change shows on both screens. The level repeats the one
 * in `VILLAGE` and has to be kept equal by hand. Coins and vouchers are finished text, commas
 * included, not numbers to reckon with.
 */
const HUD: Hud = {
  player: { face: 'xiaoman', name: '小满', level: 30, progress: 0.4 },
  coins: '265,892',
  vouchers: '1,280',
  left: [
    ['signin', '签到'],
    ['harvest', '通行证', true],
    ['timedtasks', '限时', '3'],
  ],
  right: [
    ['mail', '邮件', '2'],
    ['honour', '排行'],
    ['shop', '商城', true],
  ],
  bar: BAR,
}

/**
 * The order of this list does not say who stands in front: each figure carries its own depth, x +
 * y. Grandpa has 54.5 + 62.6 = 117.1 and grandma 55 + 63.3 = 118.3, so she stands lower in the
 * picture. Both talk, but at the moments 0.2 and 0.5, so they are caught in different parts of the
 * motion. Where the last arguments are left out, as for "chess", the figure is idle, looks right
 * and is at moment 0.
 */
export const at30: Plan = {
  ...VILLAGE,
  view: [58, 64.9],
  life: [
    person('grandpa', 54.5, 62.6, 'talk', 'right', 0.2),
    person('grandma', 55, 63.3, 'talk', 'left', 0.5),
    person('xiaoman', 54.4, 65.3, 'cheer', 'right', 0.3),
    person('postman', 53.7, 61, 'walk', 'left', 0.2),
    person('tian', 55.4, 65.8, 'hoe', 'right', 0.35),
    person('miao', 58.9, 68.3, 'water', 'away', 0.3),
    person('pedlar-qian', 57.8, 68.7, 'walk', 'left', 0.2),
    person('pedlar-song', 61.5, 68.6, 'walk', 'right', 0.3),
    person('meng', 60.3, 66.4, 'carry', 'left', 0.1),
    person('tang', 61.4, 67.4, 'talk', 'left', 0.3),
    person('doudou', 61.3, 71.9, 'cheer', 'right', 0.2),
    person('huahua', 61.3, 70.2, 'walk', 'left', 0.4),
    person('chess', 61.7, 70.7),
    person('laoli', 60.5, 68.9, 'sweep', 'left', 0.3),
    person('zhang', 64.2, 76.4, 'hammer', 'left', 0.2),
    person('mi', 64.6, 68.5, 'walk', 'left', 0.4),
    person('afu', 67.5, 68.2, 'talk', 'left', 0.4),
    creature('gou', 59.6, 68.5, 'walk', 'right', 0.2),
    creature('mao', 56.3, 61.6, 'idle', 'left'),
    creature('duck', 68.6, 70.6, 'idle', 'left'),
    creature('duckling', 69, 71.3, 'idle', 'left'),
    creature('duckling', 69.4, 71.7, 'idle', 'left'),
  ],
  hud: HUD,
}

/** The same village, further south. */
export const atStation: Plan = {
  ...VILLAGE,
  view: [65, 95],
  life: [
    ...train(74, 100.9, [
      ['#5f9fb8', ['#ffd15c', '#f5a13b']],
      ['#d98b4f', ['#8ccf56', '#f5a13b']],
      ['#6fae62', ['#ee6a4a', '#ffd15c']],
    ]),
    delivery('4huoche', 67.8, 92.6, 'py'),
    delivery('3huoche', 71, 95.8, 'px'),
    person('luo', 66.6, 98.6, 'cheer', 'right', 0.3),
    person('gugu', 68.2, 98.2, 'walk', 'left', 0.3),
    person('tiezhu', 68.7, 97.6, 'walk', 'left', 0.7),
    person('shi', 70.4, 98.4, 'carry', 'right', 0.2),
    person('meng', 71.6, 98.5, 'carry', 'right', 0.7),
    person('xiaoyu', 65.8, 97.6, 'cheer', 'right', 0.2),
    person('tian', 63, 91.6, 'water', 'left', 0.3),
    person('niu', 64.2, 90.4, 'walk', 'left', 0.3),
    person('liu', 58.4, 91.5, 'walk', 'right', 0.2),
    person('pedlar-tao', 57.6, 90.6, 'walk', 'back', 0.4),
    person('fang', 66.3, 93.8, 'walk', 'back', 0.4),
    person('zhangsao', 66.4, 88.3, 'walk', 'left', 0.3),
    creature('niu', 65.3, 91.2, 'walk', 'left', 0.3),
    creature('gou', 66.4, 96.6, 'walk', 'right', 0.2),
  ],
  hud: HUD,
}
