/** The texts of the talent cards and their album. */

export const Card = {
  lackFreeCount: '次数不足',
  upStar: '当前等级已满,升星可提高等级上限',
  topLevel: '已经是最高等级了',
  attr: '{0}产量增加{1}%',
  truckAttr: '运货获得硬币增加{0}%',
  coinAttr: '地摊获取硬币增加{0}%',
  cardBagFull: '卡牌背包已滿',
  haveNums: '拥有：{0}',
  advDrawCD: '广告还未准备好',
  skillLv: '{0}级',
  fullLevel: '已满级',
  worksAt: '在{0}工作',
  /** By `SortType`. */
  orders: ['按品质', '按等级', '按星级'],
  lackCalls: '还差{0}个大喇叭，要买下吗？',
  /** By what they do best. */
  talents: ['商贸人才', '生产人才', '加工人才'],
  /** What the draw window says of the day's pool, and of the usual one. */
  featured: '今日{0}概率翻倍',
  featuredChance: '{0}的概率是其他人才的两倍',
  usual: '四方人才，等你来请',
  usualChance: '所有人才一视同仁',
  guarantee: '每{0}次必得{1}',
  guaranteeOrBetter: '每{0}次必得{1}或更好',
  /** What a card's values do: production, processing, trade. */
  attrTips0:
    '[color=#584846]生产：[/color][color=#887464]在生产类型的建筑中进行原料生产时，额外增加产量。属性越高，增加越多[/color]',
  attrTips1:
    '[color=#584846]加工：[/color][color=#887464]在加工类型的建筑中工作时，额外增加产量。属性越高，增加越多[/color]',
  attrTips2:
    '[color=#584846]买卖：[/color][color=#887464]在进行货郎或者货车交易时，额外增加硬币收入。属性越高，增加越多[/color]',
  fetterUnlock: '【激活羁绊同时努力提升羁绊等级，解锁更多精彩故事】',
  unlockTips: '【请先招募相关人才激活羁绊/提升羁绊等级】',
  stall: '地摊',
  transport: '货运',
}

/** By card quality. */
export const Stamp: Readonly<Record<number, string>> = {
  3: '普通人才',
  4: '优秀人才',
  5: '精英人才',
}
