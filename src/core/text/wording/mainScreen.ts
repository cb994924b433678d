/** The texts of the main screen, tasks, settings, mail, ranking and updates. */

export const Main = {
  limitTip: '人物{lv}级解锁',
  mainLimitTip: '主屋{lv}级解锁',
  allUnlock: '已全部解锁',
  unlockLv: '{0}级解锁:',
  topLevel: '已经满级',
  expMissing: '再得 {0} 点经验就升级',
  houseMayGrow: '主屋最高可升到 {0} 级',
  houseAtLevel: '人物 {0} 级时解锁',
  houseOpensMore: '主屋越高，能盖的房子越多',
  roleManor: '{0}的村庄',
}

export const Task = {
  chapter: '章节任务',
  daily: '每日任务',
  chapterDone: '本章任务全部完成',
  help: '去帮忙',
  takeThanks: '收下谢礼',
}

export const Update = {
  offer: '发现新版本，大小：{0}\n是否更新？',
  retry: '更新失败，是否重试？',
  leave: '退出',
}

export const Option = {
  title: '设置',
  head: '修改头像成功',
  name: '修改名字成功',
  copySuccess: '复制成功',
  copyFail: '复制失败',
  full: '人才库已满',
  nameError1: '昵称未作任何改变',
  noLoveName: '暂无',
  noSign: '这个人很忙没有设置介绍',
  noticeLoading: '正在获取公告，请稍候',
  noticeFail: '暂时看不到公告，请稍后再试',
  noticeTooLong: '（内容太长，已省略一部分）',
  linkRefused: '这个链接不是网页，无法打开',
}

export const Mail = {
  expire: '邮件已过期',
  del: '是否删除邮件?',
}

export const Rank = {
  Goods: '收获',
  Build: '建造',
  Pedlar: '地摊出售获得',
  Truck: '货车运输获得',
  Train: '火车货运获得',
  Build2: '{0}至{1}级',
  Tips: '未达到条件',
  Got: '已领取该奖励',
  Rank: '第{0}名 ',
  Rank2: '第{0}名~第{1}名',
}
