/** The texts of logging in, of being logged out and of the real-name check. */
import { agreement } from './agreement.ts'
import { antiAddictionTips, minorsNotice, playTips } from './notices.ts'

export const Login = {
  playTips,
  accountEmpty: '用户名不能为空!',
  accountIllegal: '账号包含非法字符，请使用数字或字母!',
  pwdEmpty: '密码不能为空!',
  pwdNotSame: '两次输入的密码不一致!',
  pwdLength: '密码长度必须是6-20位',
  pwdIllegal: '请使用字母、数字或符号作为密码',
  agreement,
  agreementTitle: '用户协议',
  agreementSelect: '请选中用户协议！',
  loginFail: '登录失败，是否重试？',
  connectFail: '连接服务器失败，是否重试？',
  noAnswer: '服务器没有回应，请稍后再试',
  loadRefused: '服务器没能读出你的村庄，请重新登录',
  logIn: '登录',
  loggingIn: '登录中…',
  register: '注册并进村',
  registering: '注册中…',
  updateTitle: '公告',
  guestExpire: '尊敬的游客玩家,您的游戏时间已结束。请实名验证以继续游戏。',
  antiAddictionTitle: '防沉迷系统公告',
  antiAddictionTips,
}

export const KickContent = {
  sameAccount: '该账号已在其他设备登陆，请注意账号安全！',
  serverKick: '被服务器踢下线',
}

export const RealName = {
  limitTip16:
    '尊敬的玩家，您为16岁以上未成年用户，根据相关规定，法定节假日（不包含双休日）每日累计在线不得超过3小时，其他时间每日累计在线不得超过1.5小时，单次付费不得超过100元，每月付费不得超过400元',
  limitTip8:
    '尊敬的玩家，您为8-16岁未成年用户，根据相关规定，法定节假日（不包含双休日）每日累计在线不得超过3小时，其他时间每日累计在线不得超过1.5小时，单次付费不得超过50元，每月付费不得超过200元',
  limitTip:
    '尊敬的玩家，您为8岁以下未成年用户，根据相关规定，法定节假日（不包含双休日）每日累计在线不得超过3小时，其他时间每日累计在线不得超过1.5小时，不提供付费服务',
  emptyName: '请输入姓名',
  emptyID: '请输入身份证号',
  errorVerify: '身份证号码或姓名有误',
  outTime: '根据国家相关规定，由于您是未满18周岁的未成年玩家，22:00至次日8:00将不可以进行游戏，请合理安排游戏时间',
  playTime: '尊敬的玩家您好，根据国家相关规定，未成年玩家当日游戏时间不得超过{0}小时，剩余时间：{1}',
  timeOut: '今日游戏时间已耗尽，明天将会恢复，请好好休息。\n剩余时间：0分钟',
  timeRemain: '今日游戏时长将满，剩余时间：{0}',
  desc: minorsNotice,
}
