/** Asks the server about letters, follows its pushes, and keeps the mailbox's red point. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { MailState } from '../../../rules/mail.ts'
import { ask } from '../../core/ask.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { MailData } from './MailData.ts'

/**
 * Carries requests for letters to the server and writes the answers into MailData, the store that
 * the windows read. An accepted reply changes the store first and then calls tellViews, which
 * sends UpdateMailView and renews the red point; pushes renew the red point only. The full list is
 * fetched on EnterMain and on reload, and its arrival starts the timer that repeats the red point
 * check.
 */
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
    const accepted = ({ mailList }: Proto.Mail.G2C_MailData) => {
      // Emptied first, or letters that the server no longer lists would stay in the store.
      MailData.init()
      MailData.updateAllMailData(mailList)
      this.tellViews()
      this.startCheckMailTimer()
    }
    ask(CSProtos.MailData, {}, { accepted })
  }

  requestMailRead(list: number[]) {
    const accepted = (reply: Proto.Mail.G2C_MailRead) => {
      MailData.setMailRead(reply.list)
      this.tellViews()
    }
    ask(CSProtos.MailRead, { list }, { accepted })
  }

  requestMailDraw(list: number[]) {
    // Chosen before asking: once setMailDraw has marked the letters as Recv, hasOpenRewards would
    // turn them down and no gains could be shown.
    const open = MailData.getMailDatas().filter(letter => list.includes(letter.mid) && MailData.hasOpenRewards(letter))
    const tell = (isDrawn: (mid: number) => boolean) => {
      // Only confirmed letters count. If 1, 2 and 3 were asked for and the reply names 1 and 3,
      // the items of 2 are left out; with no items at all no window opens.
      const gains = open.flatMap(({ mid, itemList }) => (isDrawn(mid) ? itemList : []))
      if (gains.length > 0) UIManager.openWin(WinType.RewardTips, gains)
    }
    const accepted = (reply: Proto.Mail.G2C_MailDraw) => {
      tell(mid => reply.list.includes(mid))
      MailData.setMailDraw(reply.list)
      this.tellViews()
    }
    // There is no reply list here, so the stored state decides; a letter that has left the store
    // counts as not drawn.
    const renewed = () => tell(mid => MailData.getMailData(mid)?.mailState === MailState.Recv)
    ask(CSProtos.MailDraw, { list }, { accepted, renewed })
  }

  requestMailDel(list: number[]) {
    const accepted = (reply: Proto.Mail.G2C_MailDel) => {
      MailData.delAllMailData(reply.list)
      this.tellViews()
    }
    ask(CSProtos.MailDel, { list }, { accepted })
  }

  checkMailRedPoint() {
    // getMailDatas leaves out lapsed letters, so the point goes out at the next check after the
    // last unread one has lapsed.
    const isAnyUnread = MailData.getMailDatas().some(letter => letter.mailState === MailState.UnRead)
    RedPointManager.update(RedPointType.Mail, isAnyUnread)
  }

  /** An unread letter may lapse without a word from the server. */
  startCheckMailTimer() {
    // Each new list comes through here; without this the timers would pile up.
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.checkMailRedPoint, this, CHECK_EVERY, CHECK_EVERY)
  }

  /** An open list keeps still under the player's finger: it shows the news at its next refresh. */
  private recvMailUpdateAdd(news: Proto.Mail.G2C_MailUpdateAdd) {
    // The new state is written after the spread, so it wins over any state in the push. A letter
    // with the same mid is replaced.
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
