/** From which comfort on how many decoration points come in. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_HouseDressRuleDesWin } from '../../ui/HouseDress/UI_HouseDressRuleDesWin.ts'

export class HouseDressRuleDesWin extends BaseWindow<WinType.HouseDressRuleDescWin, UI_HouseDressRuleDesWin> {
  protected override doInitRes() {
    this.initRes(UI_HouseDressRuleDesWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_HouseDressRuleDesWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const bands = Object.values(ConfigManager.getConfig('DecorationCoin') ?? {})
    const { m_listDesc } = this.contentPane
    m_listDesc.renderItem = (index, item) => {
      const { bottom, auto } = bands[index]
      item.m_txtDesc.setValues({ cozy: bottom, dec: auto })
    }
    m_listDesc.numItems = bands.length
  }
}
