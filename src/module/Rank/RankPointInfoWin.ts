/** What earns points in this season, and how many. */
import { RankPointType } from '../../../rules/rank.ts'
import type { PacesetterCreditsRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_RankPointInfoWin } from '../../ui/Rank/UI_RankPointInfoWin.ts'
import { mainData } from '../main/mainData.ts'
import { RankData } from './RankData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.RankPointInfoWin]: undefined
  }
}

const { Goods, Build, Pedlar, Truck, Train, Build2 } = CommonText.Rank
const SOURCES: Record<number, string> = {
  [RankPointType.Goods]: Goods,
  [RankPointType.Build]: Build,
  [RankPointType.Pedlar]: Pedlar,
  [RankPointType.Truck]: Truck,
  [RankPointType.Train]: Train,
}

export class RankPointInfoWin extends BaseWindow<WinType.RankPointInfoWin, UI_RankPointInfoWin> {
  protected override doInitRes() {
    this.initRes(UI_RankPointInfoWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_RankPointInfoWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const rows = RankData.getPtInfoData()
    const { m_listPoints } = this.contentPane
    m_listPoints.renderItem = (index, cell) => {
      const row = rows[index]
      cell.m_txtName.setValues({ content: SOURCES[row.type], content2: whatOf(row) })
      cell.m_txtPoint.setValues({ count: row.credits })
    }
    m_listPoints.numItems = rows.length
    m_listPoints.scrollToItem(0)
  }
}

function whatOf({ type, parameter, number }: PacesetterCreditsRow) {
  if (type !== RankPointType.Build) return `${mainData.getItemConf(parameter)?.name ?? ''}*${number}`
  const row = ConfigManager.getConfigByKey('Building', parameter)
  return row ? Build2.format(ConfigManager.getConfigByKey('BuildingDesc', row.building)?.name ?? '', row.level) : ''
}
