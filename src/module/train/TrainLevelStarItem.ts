/** How often orders of one quality come, and whether that grows with the next level. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_TrainLevelStarItem } from '../../ui/Train/UI_TrainLevelStarItem.ts'

export class TrainLevelStarItem extends BaseComp(UI_TrainLevelStarItem) {
  setStar(star: number, isUp: boolean, percent: number) {
    this.m_ctrlState.selectedPage = isUp ? 'up' : 'normal'
    this.m_listStar.numItems = star
    this.m_txtProbability.setValues({ star, percent })
  }
}
