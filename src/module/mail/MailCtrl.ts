/** Asks the server about letters, follows its pushes, and keeps the mailbox's red point. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { MailState } from '../../../rules/mail.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { MailData } from './MailData.ts'

const CHECK_EVERY = 2

class MailController {
  init() {
    TimerManager.unscheduleForTarget(this)
    NetManger.addMsgListener(SCProtos.MailUpdateAdd, this.recvMailUpdateAdd, this)
    NetManger.addMsgListener(SCProtos.MailUpdateDel, this.recvMailUpdateDel, this)
    EventManager.regEvent(EventType.EnterMain, this.requestMailData, this)
  }

  reload() {
    this.requestMailData()
  }

  requestMailData() {
    NetManger.send(CSProtos.MailData, {}, this.recvMailData, this)
  }

  requestMailRead(list: number[]) {
    NetManger.send(CSProtos.MailRead, { list }, this.recvMailRead, this)
  }

  requestMailDraw(list: number[]) {
    NetManger.send(CSProtos.MailDraw, { list }, this.recvMailDraw, this)
  }

  requestMailDel(list: number[]) {
    NetManger.send(CSProtos.MailDel, { list }, this.recvMailDel, this)
  }

  checkMailRedPoint() {
    const isAnyUnread = MailData.getMailDatas().some(letter => letter.mailState === MailState.UnRead)
    RedPointManager.update(RedPointType.Mail, isAnyUnread)
  }

  /** An unread letter may lapse without a word from the server. */
  startCheckMailTimer() {
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.checkMailRedPoint, this, CHECK_EVERY, CHECK_EVERY)
  }

  private recvMailData({ errorCode, mailList }: Proto.Mail.G2C_MailData) {
    if (errorCode) return
    MailData.init()
    MailData.updateAllMailData(mailList)
    this.tellViews()
    this.startCheckMailTimer()
  }

  private recvMailRead({ list }: Proto.Mail.G2C_MailRead) {
    MailData.setMailRead(list)
    this.tellViews()
  }

  private recvMailDraw({ list }: Proto.Mail.G2C_MailDraw) {
    const gains = list.flatMap(mid => {
      const letter = MailData.getMailData(mid)
      return letter && MailData.hasOpenRewards(letter) ? letter.itemList : []
    })
    if (gains.length > 0) UIManager.openWin(WinType.RewardTips, gains)
    MailData.setMailDraw(list)
    this.tellViews()
  }

  private recvMailDel({ list }: Proto.Mail.G2C_MailDel) {
    MailData.delAllMailData(list)
    this.tellViews()
  }

  /** An open list keeps still under the player's finger: it shows the news at its next refresh. */
  private recvMailUpdateAdd(news: Proto.Mail.G2C_MailUpdateAdd) {
    MailData.updateMailData({ ...news, mailState: MailState.UnRead })
    this.checkMailRedPoint()
  }

  private recvMailUpdateDel({ mid }: Proto.Mail.G2C_MailUpdateDel) {
    MailData.delMailData(mid)
    this.checkMailRedPoint()
  }

  private tellViews() {
    EventManager.sendEvent(EventType.UpdateMailView)
    this.checkMailRedPoint()
  }
}

export const MailCtrl = new MailController()
