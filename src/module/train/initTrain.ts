/** The registration of the trains. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { TrainCrtl } from './TrainCrtl.ts'
import { TrainData } from './TrainData.ts'

export const initTrain = feature({
  views: {
    package: 'Train',
    binder: () => import('../../ui/Train/TrainBinder.ts'),
    extensions: [
      () => import('./TrainItem.ts'),
      () => import('./TrainLoaderItem.ts'),
      () => import('./TrainLevelStarItem.ts'),
    ],
  },
  windows: {
    TrainWin: { stack: WinStack.WinFull, full: true, load: () => import('./TrainWin.ts') },
    TrainOrderInfoWin: { stack: WinStack.Win4, load: () => import('./TrainOrderInfo.ts') },
    TrainRewardPreview: { stack: WinStack.Win4, load: () => import('./TrainRewardPreview.ts') },
    TrainLvTipsWin: { stack: WinStack.Tip, load: () => import('./TrainLvTipsWin.ts') },
    TrainLevelWin: { stack: WinStack.Win4, load: () => import('./TrainLevelWin.ts') },
  },
  services: [TrainCrtl, TrainData],
})
