/** The registration of the ranking. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { RankCtrl } from './RankCtrl.ts'
import { RankData } from './RankData.ts'

export const Rank = feature({
  views: {
    package: 'Rank',
    binder: () => import('../../ui/Rank/RankBinder.ts'),
    extensions: [() => import('./rankRows.ts')],
  },
  windows: {
    RankWin: { stack: WinStack.Win, load: () => import('./RankWin.ts') },
    RankPointInfoWin: { stack: WinStack.Win2, load: () => import('./RankPointInfoWin.ts') },
  },
  services: [RankCtrl, RankData],
})
