/** The trains' level: the chances of good orders now and at the next one, and what is still missing to it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_TrainLevelWin } from '../../ui/Train/UI_TrainLevelWin.ts'
import { TrainData } from './TrainData.ts'
import { getCurLvMaxExp } from './trainTables.ts'

interface Chance {
  quality: number
  weight: number
}

const percent = ({ weight }: Chance) => weight / 100

export class TrainLevelWin extends BaseWindow<WinType.TrainLevelWin, UI_TrainLevelWin> {
  private chances: { left: readonly Chance[]; right?: readonly Chance[] } = { left: [] }

  protected override doInitRes() {
    this.initRes(UI_TrainLevelWin.URL)
  }

  protected override doInit() {
    const view = UI_TrainLevelWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_listLeft.renderItem = (index, cell) => {
      const chance = this.chances.left[index]
      cell.setStar(chance.quality, false, percent(chance))
    }
    view.m_listRight.renderItem = (index, cell) => {
      const chance = this.chances.right![index]
      const falls = this.chances.left.some(
        ({ quality, weight }) => quality === chance.quality && weight > chance.weight,
      )
      cell.setStar(chance.quality, !falls, percent(chance))
    }
    view.m_listStar.renderItem = (index, cell) => {
      const chance = this.chances.left[index]
      cell.m_listStar.numItems = chance.quality
      cell.m_txtProbability.setValues({ star: chance.quality, percent: percent(chance) })
    }
  }

  protected override doShown() {
    const view = this.contentPane
    const { lv, exp } = TrainData.getTrainData(1) ?? { lv: 1, exp: 0 }
    this.chances = TrainData.getTrainQulityDatas()
    const { left, right } = this.chances
    view.m_ctrlLv.selectedPage = right ? 'normal' : 'max'
    if (!right) {
      view.m_listStar.numItems = left.length
      return
    }
    view.m_listLeft.numItems = left.length
    view.m_listRight.numItems = right.length
    view.m_txtLeft.setValues({ Lv: lv })
    view.m_txtRight.setValues({ Lv: lv + 1 })
    view.m_txtLv2.text = CommonText.Tips.levelLabel.format(lv)
    const [star, needed] = getCurLvMaxExp(lv) || [0, 0]
    view.m_ctrlStar.selectedIndex = star
    view.m_processbarExpNow.max = needed
    view.m_processbarExpNow.value = exp
    view.m_processbarExpNow.title = `${exp}/${needed}`
    view.m_txtCount.setValues({ count: needed - exp })
  }

  protected override doRefresh() {
    this.doShown()
  }
}
