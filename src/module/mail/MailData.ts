/** The player's letters, as the server last told them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { MailState } from '../../../rules/mail.ts'
import { setting } from '../../core/ConfigManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { MailBtnState } from './MailDefine.ts'

/**
 * Keeps the letters in a map by their mid and answers what can be done with them. MailCtrl writes
 * to it, the windows read from it, and both share the same letter objects. Lapsed letters stay in
 * the map but are left out by getMailDatas.
 */
type Letter = Proto.Mail.mailData

class Letters {
  private readonly letters = new Map<number, Letter>()

  init() {
    this.letters.clear()
  }

  updateAllMailData(letters: readonly Letter[]) {
    for (const letter of letters) this.updateMailData(letter)
  }

  updateMailData(letter: Letter) {
    this.letters.set(letter.mid, letter)
  }

  delAllMailData(mids: readonly number[]) {
    for (const mid of mids) this.delMailData(mid)
  }

  delMailData(mid: number) {
    this.letters.delete(mid)
  }

  getMailData(mid: number) {
    return this.letters.get(mid)
  }

  /** Those that still live: unread ones first, and the newest first among equals. */
  getMailDatas(): Letter[] {
    // Equal states give 0, and the || passes on to the time: of two unread letters from 500 and
    // 900, the one from 900 comes first.
    return [...this.letters.values()]
      .filter(letter => this.secondsLeft(letter) > 0)
      .sort((a, b) => a.mailState - b.mailState || b.time - a.time)
  }

  secondsLeft({ time }: Letter) {
    // Sent at 1000 with a lifetime of 600, a letter has 100 left at server time 1500 and -100 at
    // 1700; callers must expect zero and less.
    return time + setting('mailLifetime') - TimeManager.serverTime
  }

  hasOpenRewards({ itemList, mailState }: Letter) {
    return itemList.length > 0 && mailState !== MailState.Recv
  }

  setMailRead(mids: readonly number[]) {
    this.setMailState(mids, MailState.Read)
  }

  setMailDraw(mids: readonly number[]) {
    this.setMailState(mids, MailState.Recv)
  }

  setMailState(mids: readonly number[], mailState: MailState) {
    for (const mid of mids) {
      const letter = this.letters.get(mid)
      // Changes the shared object in place, so an open window that holds the letter reads the new
      // state too. Unknown mids are passed over.
      if (letter) letter.mailState = mailState
    }
  }

  getMailBtnState(letters: readonly Letter[]): MailBtnState {
    if (letters.length === 0) return MailBtnState.del
    // hasOpenRewards is handed over without its object, which works as long as it does not use
    // this. Rewards outrank unread letters: one of each gives get, not read.
    if (letters.some(this.hasOpenRewards)) return MailBtnState.get
    if (letters.some(letter => letter.mailState === MailState.UnRead)) return MailBtnState.read
    return MailBtnState.redDel
  }
}

export const MailData = new Letters()
