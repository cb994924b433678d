/** The texts of items, of the shop and its offers, and of advertisements. */

export const Item = {
  title: '道具',
  sellFail: '出售失败(数量不足)',
  isTreasure: '确定出售珍惜道具？',
  numberOnly: '请输入数字',
  useError: '该道具不能使用',
}

export const ShortTipsWin = {
  titleGold: '硬币不足',
  titleMaterial: '材料不足',
}

export const Mall = {
  getBagGoods: '购买成功，物品已放入背包',
  getBankGoods: '购买成功，物品已放入仓库',
  lackBuyCount: '购买次数不足',
  lackDiamont: '信用券不足',
  weekGiftDay: '还能领取:{0}天',
  weekGiftPrice: '￥{0}元',
  coolingDown: '广告还未准备好',
  nothingCharged: '这个服务器的购买不收费',
  noPayments: '这个服务器不接受付款',
}

export const MCard = {
  fail: '领取失败',
  got: '今日已领取，请明日再来',
}

export const GiftBag = {
  timeOut: '礼包已失效，购买失败',
  newGiftBag: '限时惊喜礼包已送达，请及时获取',
}

export const Ad = {
  loading: '广告正在加载中',
  Times: '此广告观看超过每日限制, 次数为{0}次',
  todayCount: '今日次数：{0}/{1}',
  Tickets: '成功使用观影券*1跳过广告',
  Times2: '广告次数已超过观看次数',
  /** By `SdkManager.adPayment`. */
  price: { ticket: '用 1 张观影券，不用看广告', watch: '看一段广告就行' },
}
