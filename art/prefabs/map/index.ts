/** The widgets that stand on the map. They are made for map scale 0.8 on a phone, where a thumb is 110 units wide. */
import type { Family } from '../Family.ts'
import { AREAS, areaPictures } from './areas.ts'
import { BUBBLES, bubblePictures } from './bubbles.ts'
import { COUNTDOWNS, countdownPictures } from './countdowns.ts'
import { FINISHED, FINISHED_SKELETON, finishedPictures } from './finished.ts'
import { FOOTPRINTS, footprintPictures } from './footprints.ts'
import { GAINS } from './gains.ts'
import { KITE, KITE_SKELETON } from './kite.ts'
import { kitePictures } from './kitePictures.ts'
import { LABELS, labelPictures } from './labels.ts'
import { PRODUCTION, productionPictures } from './production.ts'

export const MAP_WIDGETS: Family = {
  atlas: 'atlas/mapWidgets',
  pictures: () => ({
    ...areaPictures(),
    ...bubblePictures(),
    ...countdownPictures(),
    ...finishedPictures(),
    ...footprintPictures(),
    ...kitePictures(),
    ...labelPictures(),
    ...productionPictures(),
  }),
  loadable: Object.values(FOOTPRINTS),
  prefabs: { ...AREAS, ...BUBBLES, ...COUNTDOWNS, ...FINISHED, ...GAINS, ...KITE, ...LABELS, ...PRODUCTION },
  skeletons: { ...FINISHED_SKELETON, ...KITE_SKELETON },
}
