/** The registration of the complaints. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { complaintCtrl } from './complaintCtrl.ts'

export const initComplaint = feature({
  views: { package: 'Complaint', binder: () => import('../../ui/Complaint/ComplaintBinder.ts') },
  windows: {
    Complain: { stack: WinStack.Win, load: () => import('./complainWin.ts') },
  },
  services: [complaintCtrl],
})
