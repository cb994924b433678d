/** A letter in the list of the mailbox. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { MailState } from '../../../rules/mail.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_MailItem } from '../../ui/Mail/UI_MailItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { MailData } from './MailData.ts'

/**
 * Fills one row of the mailbox from a letter: title, age, time left, state and the items still to
 * be collected. MailWin calls setData for every row it draws, so each call sets all these parts
 * anew and nothing of the row's former letter remains.
 */
export class MailItem extends UI_MailItem {
  setData(letter: Proto.Mail.mailData, tip: CommonItemDesc) {
    const { itemList, mailState, mailTitle, time } = letter
    const age = TimeManager.serverTime - time
    const left = MailData.secondsLeft(letter)
    this.m_txtTitle.text = mailTitle
    // A letter without a time, or one not yet a second old by the server's clock, shows no age.
    this.m_txtTime.text = time > 0 && age > 0 ? TextManager.getTimeStr2(age) : ''
    this.m_txtExpri.text = left > 0 ? TextManager.getTimeStr2(left, false) : ''
    this.m_ctrlState.selectedPage = mailState === MailState.UnRead ? 'new' : 'read'
    this.m_ctrlReward.selectedPage = itemList.length > 0 ? 'reward' : 'normal'

    // A collected letter lists no items, though m_ctrlReward still says 'reward', since that goes
    // by itemList.
    const shown = mailState === MailState.Recv ? [] : itemList
    this.m_listReward.renderItem = (index, cell) => {
      const { itemNo, itemNum } = shown[index]
      const grid = cell.m_itemGrid
      grid.setItemByItemNo(itemNo, itemNum)
      grid.itemName = ''
      grid.m_ctrItem.selectedPage = 'nothing'
      Utils.showItemInfo(grid, tip, itemNo)
    }
    this.m_listReward.numItems = shown.length
    this.m_listReward.visible = shown.length > 0
  }
}
