/** The registration of the tasks. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'

export const initTask = feature({
  views: {
    package: 'Task',
    binder: () => import('../../ui/Task/TaskBinder.ts'),
    extensions: [() => import('./taskRows.ts')],
  },
  windows: {
    Task: { stack: WinStack.Win, load: () => import('./taskWin.ts') },
    TaskFinish: { stack: WinStack.Win2, load: () => import('./taskFinishWin.ts') },
    TaskBox: { stack: WinStack.Win2, load: () => import('./taskBoxWin.ts') },
    TaskFloat: { stack: WinStack.Win3, load: () => import('./taskFloatWin.ts') },
    TaskMainPassWin: { stack: WinStack.Notify, full: true, load: () => import('./taskMainPassWin.ts') },
    TaskTimeLimitWin: { stack: WinStack.Win, load: () => import('./taskTimeLimitWin.ts') },
  },
  services: [taskData, taskCtrl],
})
