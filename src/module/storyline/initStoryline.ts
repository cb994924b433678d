/** The registration of talks, stories and the cabinet. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

export const initStoryline = feature({
  views: {
    package: 'Storyline',
    binder: () => import('../../ui/Storyline/StorylineBinder.ts'),
    extensions: [() => import('./storylineCabinetWin.ts')],
  },
  windows: {
    StorylineMultiWin: { stack: WinStack.Layout, full: true, load: () => import('./storylineMultiWin.ts') },
    StorylineSingleWin: { stack: WinStack.Win, load: () => import('./storylineSingleWin.ts') },
    StorylineStoryDisplayWin: { stack: WinStack.Storyline, load: () => import('./storylineStoryDisplayWin.ts') },
    StorylineChooseWin: { stack: WinStack.Win2, load: () => import('./storylineChooseWin.ts') },
    StorylineCabinetWin: { stack: WinStack.Win, load: () => import('./storylineCabinetWin.ts') },
    StorylineCabinetItemDescWin: { stack: WinStack.Win2, load: () => import('./storylineCabinetItemDescWin.ts') },
    StorylineCabinetItemRewardWin: {
      stack: WinStack.Storyline,
      load: () => import('./storylineCabinetItemRewardWin.ts'),
    },
  },
  services: [storylineCtrl, storylineData],
  servicesFirst: true,
})
