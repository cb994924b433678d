/** The registration of the achievements. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { achievementCtrl } from './achievementCtrl.ts'
import { achievementData } from './achievementData.ts'

/**
 * Registers the package, two windows and both services with `feature`. The reward window goes on
 * the `Tip` stack, the list on `Win`. Views and windows load through dynamic imports, the services
 * with this module.
 */
export const initAchievement = feature({
  views: {
    package: 'Achievement',
    binder: () => import('../../ui/Achievement/AchievementBinder.ts'),
    extensions: [() => import('./achievementItem.ts')],
  },
  windows: {
    Achievement: { stack: WinStack.Win, load: () => import('./achievementWin.ts') },
    AchievementRewardWin: { stack: WinStack.Tip, load: () => import('./achievementRewardWin.ts') },
  },
  services: [achievementData, achievementCtrl],
})
