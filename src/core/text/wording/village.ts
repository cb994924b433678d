/** The texts of buildings, land and production. */

export const Building = {
  second: '{0}秒',
  numLimit: '数量已达上限',
  lvLimit: '主屋{0}级解锁',
  creating: '建造中',
  upgrading: '升级中',
  repairing: '修复中',
  buildFinish: '建筑完成',
  repairFinish: '修复完成',
  upgradeFinish: '升级完成',
  levelLimit: '{0}的等级达到:',
  countLimit: '{0}的数量达到:',
  buildCountLack: '{0}的数量需要达到{1}',
  buildCountLv: '{0}的等级需要达到{1}级',
  buildUpMake: '需要建造{0}',
  LvCondition: '{0}升级条件',
  NeedHuman: '所需人口:',
  NeedItem: '需要{0}:',
  titleNotCanUseArea: '开垦空地',
  notCanUseArea: '无可用空地，是否开垦空地？',
  Water: '浇 水',
  Repair: '修 复',
}

export const Area = {
  unlocking: '开垦中',
  unlockFinish: '开垦完成',
  timeLeft: '正在开垦，还需{0}',
  lackGold: '硬币不足，还差{0}',
  lackHuman: '空闲人口不足，还差{0}人',
  owned: '现有 {0}',
  missing: '还差 {0}',
  ownLevel: '现为 {0} 级',
  lowLevel: '只有 {0} 级',
}

export const Product = {
  buildLvUnlock: '{0}{1}级解锁',
  roleLvUnlock: '人物{0}级解锁',
}

export const FruitTree = {
  MaxLvTip: '满级',
}

export const Accelerate = {
  complete: '立即完成',
  quick: '快速使用',
}
