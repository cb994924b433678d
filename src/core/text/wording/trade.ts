/** The texts of pedlars, trucks and the train. */

export const Pedlar = {
  energy: '体力不足',
  item: '货物不足',
  noPedlar: '当前无货郎，请等待刷新',
  unlock: '{0}级解锁下一个货郎',
  energyTips: '每{0}分钟恢复1点\n观看广告可回满体力({1}/{2})',
  energyFull: '体力已满，无需回复',
  recoverEnergy: '体力已回满',
  tips1: '当前体力已达上限，无法继续恢复',
  tips2: '恢复体力后，会有部分体力溢出，是否继续?',
}

export const truck = {
  unLockSucc: '解锁成功',
  unLockFail: '解锁失败',
  upgradeSucc: '获取经验+{0}',
  upgradeFail: '升级失败',
  truckTitle: '当前委派货车增益效果',
  talentTitle: '当前委派人才增益效果',
  Gold: '硬币收益:',
  Time: '订单时间:',
  Per: '运输奖励翻倍概率:',
  Times: '运输奖励翻倍效果:',
  Attrs: '硬币收益:',
  LackTruck: '请派遣货车',
  LackOrder: '缺少装载货物',
  NoCard: '无可用人才',
  name: '货车订单',
  unlockTips: '请先解锁前一辆货车',
  transportFail: '货车正在运输中',
  load: '装货',
  send: '发车',
  meet: '去看看',
  collect: '领取',
  help: '帮忙',
  answer: '回答',
  attributes: ['买卖', '生产', '加工'],
  challenge: '{0}能力要到 {1}',
  ability: '{0}能力 {1}',
  canHelp: '有 {0}，帮得上忙',
  cannotHelp: '只有 {0}，怕是帮不上',
}

export const train = {
  lock: '主屋{0}级免费解锁',
  notEnough: '物品数量不足',
  name: '火车订单',
}
