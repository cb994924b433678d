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
  lackPlan: '还缺这座建筑的图纸',
  Water: '浇 水',
  Repair: '修 复',
  playerLevel: '人物等级 {0}/{1}',
  moreUnlocks: '共{0}项 ›',
  upgradeNow: '升 级',
  underWork: '施工中',
  workOver: '已完工',
  expGain: '经验+{0}',
  shorterTime: '福利加速，只需{0}',
}

export const Area = {
  unlocking: '开垦中',
  unlockFinish: '开垦完成',
  owned: '现有 {0}',
  missing: '还差 {0}',
  ownLevel: '现为 {0} 级',
  lowLevel: '只有 {0} 级',
}

export const Product = {
  buildLvUnlock: '{0}{1}级解锁',
  opensAt: '{0} 级开放',
  making: '正在做：{0}',
  dragHint: '把上面的产品拖进空格',
  underWork: '正在施工，完工后才能生产',
  workOver: '已经完工，在地图上点它一下',
  recipe: '每次 {0} 份，需要 {1}',
  cardShare: '[color=good]+{0}[/color]',
  workers: '需 {0} 人',
  boxFill: '已完成 {0}/{1}',
  collectHint: '划过就能收取',
  boxEmpty: '还没有做好的',
  roleLvUnlock: '人物{0}级解锁',
}

export const FruitTree = {
  MaxLvTip: '满级',
}

export const Accelerate = {
  complete: '立即完成',
  quick: '快速使用',
  almostDone: '马上就好，不用加速啦',
  restAfter: '用完还要{0}',
  doneAfter: '用完立刻完成',
}

export const Storehouse = {
  nearlyFull: '快满了',
  full: '已满',
  plenty: '还能放 {0} 件',
  little: '快满了！只能再放 {0} 件',
  none: '仓库满了！卖掉些货物或升级吧',
  renews: '扩容还没到期：再扩一次只会重新计时',
}
