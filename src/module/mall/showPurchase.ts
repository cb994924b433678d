/** Shows what was bought for money, whether its window is still open or not. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mallData } from './mallData.ts'

export function showPurchase(rechargeId: number) {
  const { reward = [] } = mallData.getRechargeCfg(rechargeId) ?? {}
  if (reward.length > 0) UIManager.openWin(WinType.RewardTips, reward)
}
