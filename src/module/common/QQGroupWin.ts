/** Invites the player into the community group of the server, and shows the gift that waits there. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_QQGroup } from '../../ui/Common/UI_QQGroup.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { QQ_EXCHANGE_GLOBAL_CODE } from '../main/mainDefine.ts'

export class QQGroupWin extends BaseWindow<WinType.QQGroup, UI_QQGroup> {
  protected override doInitRes() {
    this.initRes(UI_QQGroup.URL)
  }

  protected override doInit() {
    this.contentPane = UI_QQGroup.create()
    this.addBlackBg()
    const { m_btnClose, m_btnJoin, m_qqNum, m_qrc } = this.contentPane
    m_btnClose.onTap = () => this.hide()
    // The button takes no taps from here until the callback handed to `addQQGroup` runs, so a
    // second tap can't start the same call again in between.
    m_btnJoin.onTap = () => {
      m_btnJoin.touchable = false
      SdkManager.addQQGroup(() => (m_btnJoin.touchable = true))
    }
    // A server without a group entry leaves the number empty, and without a `url` no QR code is
    // drawn.
    const group = loginData.getServerInfoByID(loginData.curServerId)?.qq
    m_qqNum.setValues({ qq: group?.no ?? '' })
    if (group?.url) void Utils.genQRC(m_qrc, group.url)
    this.showGift()
  }

  protected override doShown() {
    // Makes the button usable again at each showing, even when the callback of an earlier tap has
    // not run.
    this.contentPane.m_btnJoin.touchable = true
  }

  private showGift() {
    // A missing setting gives code 0, and a code without a reward gives an empty list, so the
    // window then opens with no gift rows instead of failing.
    const codeId = mainData.getGlobalConf(QQ_EXCHANGE_GLOBAL_CODE)?.param2[0] ?? 0
    const gift = mainData.getRedeemCodeCfg(codeId)?.reward ?? []
    this.contentPane.m_list.renderItem = (index, row) => {
      const { id, num } = gift[index]
      row.m_icon.url = mainData.getItemIcon(id) ?? ''
      row.m_name.text = mainData.getItemConf(id)?.name ?? ''
      row.m_count.text = formatNumber(num, true, true)
    }
    this.contentPane.m_list.numItems = gift.length
  }
}
