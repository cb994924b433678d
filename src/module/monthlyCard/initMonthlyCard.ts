/** The registration of the monthly cards. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { MonthlyCardCtrl } from './MonthlyCardCtrl.ts'
import { MonthlyCardData } from './MonthlyCardData.ts'

export const initMonthlyCard = feature({
  views: { package: 'MonthlyCard', binder: () => import('../../ui/MonthlyCard/MonthlyCardBinder.ts') },
  windows: {
    MonthlyCardWin: { stack: WinStack.Win, load: () => import('./MonthlyCardWin.ts') },
  },
  services: [MonthlyCardCtrl, MonthlyCardData],
})
