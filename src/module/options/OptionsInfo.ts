/** The player's own page: name, head, a sentence about himself, and the villagers he shows. */
import { isPlainText } from '../../../rules/profile.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SensitveWord } from '../../core/SensitveWord.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_OptionsInfo } from '../../ui/Options/UI_OptionsInfo.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { EditionStatus } from './OptionsDefine.ts'
import { showTalent } from './showTalent.ts'

/**
 * Shows the player's own profile out of mainData and lets him change it. Name, head and villagers
 * are chosen in windows of their own, while the sentence is written here: edit opens the field,
 * and saveSign checks and sends it. Changes come back through the events registered in doShown,
 * each redrawing its own part from mainData, whereas doRefresh redraws the whole page.
 */
export class OptionsInfo extends BaseComp(UI_OptionsInfo) {
  protected override doInit() {
    this.m_btnNameEdtion.onTap = () => UIManager.openWin(WinType.NameEdition)
    this.m_loaderHead.onTap = () => UIManager.openWin(WinType.HeadEdition)
    this.m_loaderTalent.onTap = () => UIManager.openWin(WinType.OptionTalentWin)
    this.m_btnCopy.onTap = () =>
      toast(Utils.copyToClipBoard(this.m_txtId.text) ? CommonText.Option.copySuccess : CommonText.Option.copyFail)
    this.m_loaderStatus.onTap = () => this.edit()
    this.m_btnSave.onTap = () => this.saveSign()
    // Leaving drops what was typed: nothing is sent, and edit fills the field from mainData again
    // next time.
    this.m_btnExitEdit.onTap = () => this.setEdition(EditionStatus.NotEdit)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateSign, this.showSign, this)
    EventManager.regEvent(EventType.changeName, this.onNewName, this)
    EventManager.regEvent(EventType.UpdateIcon, this.onNewHead, this)
    EventManager.regEvent(EventType.UpdatePhotos, this.showTalents, this)
    // The page may have been left in the middle of writing, so it starts in the reading state,
    // with its buttons touchable again.
    this.setEdition(EditionStatus.NotEdit)
    this.doRefresh()
  }

  protected override doRefresh() {
    this.m_txtId.text = loginData.roleId
    this.m_txtLvl.text = mainData.playerInfo.level.value
    this.showName()
    this.showHead()
    this.showSign()
    this.showTalents()
  }

  /**
   * The toast belongs to the change itself. doRefresh calls showName directly, so merely opening
   * the page announces nothing.
   */
  private onNewName() {
    this.showName()
    toast(CommonText.Option.name)
  }

  private onNewHead() {
    this.showHead()
    toast(CommonText.Option.head)
  }

  private showName() {
    this.m_txtName.text = mainData.playerInfo.nickName.value
  }

  private showHead() {
    const id = mainData.playerInfo.icon.value
    const picture = mainData.getHeadIcon(id)
    // A head without a picture is logged and leaves the loader empty, and the rest of the page is
    // still drawn.
    if (!picture) Log.e(`没有该头像配置:${id}`)
    this.m_loaderHead.url = picture ?? ''
  }

  private showSign() {
    // An empty sentence shows the default text here only. The field in edit gets the raw value, so
    // the default is not saved as the player's own words.
    this.m_txSign.text = mainData.playerInfo.sign.value || CommonText.Tips.edtitDefault
  }

  private showTalents() {
    const photos = mainData.playerInfo.photos
    // A place without a villager hands undefined to showTalent, whose default of 0 draws it empty.
    this.m_listTalent.renderItem = (index, slot) => showTalent(slot, photos[index]?.value)
    this.m_listTalent.numItems = photos.length
  }

  private edit() {
    this.setEdition(EditionStatus.Edit)
    this.m_fieldSign.text = mainData.playerInfo.sign.value
    this.m_fieldSign.edit()
  }

  /**
   * Both checks return before anything is sent and leave the edit state on, so the player can
   * correct his words. After sending, the page goes back to reading without waiting, and showSign
   * draws the new sentence on UpdateSign.
   */
  private saveSign() {
    const sign = this.m_fieldSign.text
    if (SensitveWord.checkWord(sign)) return toast(CommonText.Tips.sensitiveWord)
    if (!isPlainText(sign)) return toast(CommonText.Tips.editFail)
    mainCtrl.changeRoleData({ sign })
    this.setEdition(EditionStatus.NotEdit)
  }

  /** Nothing else can be changed while the sentence is being written. */
  private setEdition(status: EditionStatus) {
    // The values of EditionStatus serve as page names of this controller, so the two must stay the
    // same.
    this.m_ctrlEdition.selectedPage = status
    for (const view of [this.m_loaderHead, this.m_btnNameEdtion, this.m_btnCopy, this.m_loaderTalent])
      view.touchable = status === EditionStatus.NotEdit
  }
}
