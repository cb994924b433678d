/** The texts of friends and chat. */

export const Friend = {
  onlineNum: '{0}/{1}',
  delTips: '确定删除{0}？删除后亲密度将清零！',
  online: '在线',
  hourAgo: '{0}小时前',
  dayAgo: '{0}天前',
  intimacyAdd: '亲密度增加{0}',
  noSelectItem: '没有选择物品',
  getTimeLimit: '今日领取次数已经达到上限',
  giveTimeLimit: '今日赠送次数已经达到上限',
  notCoinGetGive: '没有可赠送和收取的硬币',
  borrowCardMax: '已达到借用上限！',
  lendRecord: '{0}借用了您的{1}，双方亲密度增加{2}点，您获得{3}硬币奖励',
  lendCardRule: [
    '1.可以选择最多3个人才供好友选择使用',
    '2.每日最多可选择3个好友的人才供自己使用',
    '3.每次借用好友的人才时，双方会增加{0}点亲密度，同时好友可以获得{1}硬币奖励',
    '4.人才的全局属性在借用时不会触发生效',
  ].join('\n'),
  isReqAddFriend: '您的好友请求已发送',
  isFriend: 'ta已经是你的好友了',
}

export const Chat = {
  channel: '频道',
  switchSucces: '已切换至{0}频道',
  switchFail: '切换频道失败',
  notMsg: '发送消息不能为空',
  refused: '这句话发不出去',
  online: '(在线)',
  offline: '(离线)',
  timeLimit: '聊天间隔过短',
  BottomFriendTips: '选个朋友，愉快的聊起来吧~',
  BottomForbiddenTips: '移除后可重新接受该玩家信息',
  /** {0} is the opening colour tag of the card's quality, {1} its name. */
  shareCard: '分享了[u]{0}【{1}卡牌】[/color][/u]查看',
  shareHome: '分享了[u][color=#42AE3F]【{0}的温馨小家】[/color][/u]访问',
  shareSuccess: '聊天频道分享成功',
  addFriendTips: '[color=#584846]交友宣言:[/color][color=#887464]{0}[/color]',
}
