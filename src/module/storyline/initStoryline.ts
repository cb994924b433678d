/** The registration of the stories. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

export const initStoryline = feature({
  views: { package: 'Storyline', binder: () => import('../../ui/Storyline/StorylineBinder.ts') },
  windows: {
    StorylineStoryDisplayWin: { stack: WinStack.Storyline, load: () => import('./storylineStoryDisplayWin.ts') },
    StorylineChooseWin: { stack: WinStack.Win2, load: () => import('./storylineChooseWin.ts') },
  },
  services: [storylineCtrl, storylineData],
  servicesFirst: true,
})
