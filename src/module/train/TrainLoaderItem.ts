/** A wagon: a good that it is to carry, or a prize that it has brought. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_TrainLoaderItem } from '../../ui/Train/UI_TrainLoaderItem.ts'
import { mainData } from '../main/mainData.ts'
import { OrderState } from './TrainDefine.ts'

export class TrainLoaderItem extends BaseComp(UI_TrainLoaderItem) {
  showSlot({ itemNo, itemNum, state }: Proto.Train.OrderData) {
    const isFull = state === OrderState.Loader
    const isLacking = mainData.getMyItemCount(itemNo) < itemNum
    this.m_ctrlState.selectedPage = isFull ? 'full' : 'notFull'
    this.m_ctrlTxt.selectedPage = isFull ? 'none' : isLacking ? 'lack' : 'full'
    this.show(isFull ? '' : (mainData.getItemIcon(itemNo) ?? ''), itemNum)
  }

  showPrize({ itemNo, itemNum }: Proto.Common.Item) {
    this.m_ctrlState.selectedPage = 'reward'
    this.m_ctrlTxt.selectedPage = 'full'
    this.show(mainData.getItemIcon(itemNo) ?? '', itemNum)
  }

  private show(icon: string, count: number) {
    this.m_loaderIcon.url = icon
    this.m_txtCount.text = this.m_txtLackCount.text = count
  }
}
