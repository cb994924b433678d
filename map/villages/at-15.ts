/** Some days later: the house has a second storey, fields and the first workshops stand round the old tree. */
import { BAR } from '../../art/mock/hud.ts'
import { creature, person } from '../render/life.ts'
import { type Plan, placed } from './plan.ts'

/**
 * Describes one village as plain data for the screen drawing. `placed` turns each line of the text
 * into a building: "farmland 57,65 ready/tex-10030001" gives the front tile [57, 65] and the good
 * to show, and a line without a third word shows none. People and animals are made while the
 * module loads, so an unknown slug, or a clip that a person lacks, throws at the import. They
 * stand on ground points, which may lie within a tile. The level is written twice, for the plan
 * and for the player's display, and both should change together.
 */
export const at15: Plan = {
  level: 15,
  view: [57.5, 68.5],
  areas: [6, 7, 8, 10],
  buildings: placed(`
    farmland 57,65 ready/tex-10030001
    farmland 57,67 ready/tex-10030002
    farmland 59,65 working/tex-10030005
    farmland 57,63 working/tex-10030003
    grainshop 53,64
    tofushop 53,66 ready/tex-10031012
    sugarshop 51,66 working/tex-10031021
    hut 53,59
    tilehouse 55,59
    hut 55,57
    livestock 54,71 working/tex-10030011
    woodshop 54,74 working/tex-10031041
    brickhouse 57,73
    dairy 60,73 ready/tex-10031031
    grainshop 60,75
    hut 58,75
    farmland 56,75 ready/tex-10030004
    longhouse 63,74
    tilehouse 65,73
    treefarm 64,66 ready/tex-10030022
    farmland 62,64 ready/tex-10030001
    老水井 57,70
    稻草垛 55,69
    红灯笼架 53,67
    小花盆 55,60
    桃花树 49,63
    石磨 51,63`),
  life: [
    person('grandpa', 54.5, 63, 'talk', 'left', 0.2),
    person('xiaoman', 54.3, 64.6, 'cheer', 'right', 0.3),
    person('tian', 55.5, 65.6, 'hoe', 'right', 0.35),
    person('miao', 58.6, 68.4, 'water', 'away', 0.3),
    person('pedlar-qian', 56.6, 68.7, 'walk', 'left', 0.2),
    person('laoli', 60.6, 68.6, 'sweep', 'left', 0.3),
    person('chess', 61.6, 70.2),
    person('doudou', 61.2, 73.6, 'cheer', 'right', 0.2),
    person('huahua', 61.4, 72.2, 'walk', 'left', 0.4),
    person('zhangsao', 60.6, 76.7, 'talk', 'right', 0.3),
    person('mi', 61.4, 76.2, 'talk', 'left', 0.6),
    person('pedlar-meng', 66.6, 76.6, 'walk', 'away', 0.1),
    person('ma', 63.3, 80.5, 'idle', 'right'),
    person('postman', 54, 60.6, 'walk', 'right', 0.2),
    person('xiaoyu', 67.6, 73.3, 'walk', 'right', 0.3),
    creature('gou', 54.7, 66.4, 'walk', 'left', 0.2),
    creature('ji', 50.6, 63.5, 'idle', 'right'),
    creature('mao', 58.8, 71.3, 'idle', 'left'),
    creature('niu', 68.3, 74.6, 'idle', 'left'),
    creature('duck', 67.5, 71.4, 'idle', 'left'),
    creature('duckling', 67.8, 72.1, 'idle', 'left'),
  ],
  hud: {
    player: { face: 'xiaoman', name: '小满', level: 15, progress: 0.62 },
    coins: '26,794',
    vouchers: '350',
    left: [
      ['signin', '签到', true],
      ['harvest', '通行证'],
    ],
    right: [
      ['mail', '邮件', '2'],
      ['achievements', '成就'],
      ['shop', '商城', true],
    ],
    bar: BAR,
  },
}
