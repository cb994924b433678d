/** Changes the player's name. The first change is free. */
import { isPlainText, LONGEST_NAME, typedLength } from '../../../rules/profile.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { SensitveWord } from '../../core/SensitveWord.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_NameEdtionWin } from '../../ui/Options/UI_NameEdtionWin.ts'
import { confirmSpending } from '../common/spendDiamonds.ts'
import { toast } from '../common/toast.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { OptionsData } from './OptionsData.ts'

const price = () => setting('renamingPrice')
const isFree = () => mainData.playerInfo.changeCount.value === 0

export class NameEditionWin extends BaseWindow<WinType.NameEdition, UI_NameEdtionWin> {
  protected override doInitRes() {
    this.initRes(UI_NameEdtionWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_NameEdtionWin.create()
    this.addBlackBg()
    this.contentPane.m_loaderConsume.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    this.contentPane.m_btnDice.onTap = () => this.throwDice()
    this.contentPane.m_btnSure.onTap = singleTap(this, () => this.confirm())
  }

  protected override doShown() {
    const view = this.contentPane
    view.m_fieldName.text = mainData.playerInfo.nickName.value
    view.m_txtCount.text = price()
    view.m_ctrlColor.selectedPage = mainData.getCurDiamond() < price() ? 'red' : 'white'
    view.m_ctrlConsumeStatus.selectedPage = isFree() ? 'free' : 'notFree'
  }

  private throwDice() {
    const rows = Object.keys(OptionsData.getNickNameCfg() ?? {}).length
    const anyRow = () => OptionsData.getNickNameCfgByKey(Utils.randomFromTo(1, rows, true))
    this.contentPane.m_fieldName.text = `${anyRow()?.firstname}${anyRow()?.lastname}`
  }

  private confirm() {
    const name = this.contentPane.m_fieldName.text
    const refusal = refusalOf(name)
    if (refusal) return toast(refusal)
    const send = () => {
      mainCtrl.changeRoleData({ nickName: name })
      this.hide(true)
    }
    if (isFree()) send()
    else confirmSpending(send)
  }
}

function refusalOf(name: string) {
  if (typedLength(name) > LONGEST_NAME) return CommonText.Tips.editLength
  if (name === mainData.playerInfo.nickName.value) return CommonText.Option.nameError1
  if (name === '' || !isPlainText(name)) return CommonText.Tips.editFail
  if (!isFree() && mainData.getCurDiamond() < price()) return CommonText.Tips.diamondLack
  return SensitveWord.checkWord(name) ? CommonText.Tips.sensitiveWord : undefined
}
