/** The views that are shown while the game or a village loads, and the landscape behind the login. */
import type { Family } from '../Family.ts'
import { bright } from '../letters.ts'
import { label, node } from '../nodes.ts'
import { backdropPictures } from './backdropPictures.ts'
import { landscape, WHOLE_SCREEN } from './landscape.ts'
import { progress, progressPictures } from './progress.ts'
import { prompt, promptPictures } from './prompt.ts'
import { thingPictures } from './things.ts'

export const LOADING: Family = {
  atlas: 'atlas/loading',
  pictures: () => ({ ...backdropPictures(), ...thingPictures(), ...progressPictures(), ...promptPictures() }),
  prefabs: {
    'prefab/loading/list_bg': () => landscape('ui'),
    'prefab/loading/loadingUI': () =>
      node(
        'ui',
        WHOLE_SCREEN,
        landscape('list_bg'),
        progress({ hidden: true }),
        label('updating', bright(30), { text: '正在更新中....', align: { bottom: 310 }, hidden: true }),
        prompt(),
      ),
    'prefab/loading/loadmapUI': () =>
      node('ui', { ...WHOLE_SCREEN, blocksTouches: true }, landscape('list_bg'), progress({})),
  },
}
