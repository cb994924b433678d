/** Inside the main house. */
import { C } from '../../palette.ts'
import { swing } from '../clips.ts'
import type { Family } from '../Family.ts'
import { FOOT, holder, node } from '../nodes.ts'
import { plain } from '../pictures.ts'
import { offer, offerPictures } from './offer.ts'
import { BUTTON, room } from './room.ts'

const unlockButton = () =>
  node(
    'ui',
    {},
    holder('unlockBtn', BUTTON, {
      anchor: FOOT,
      button: true,
      animation: { seconds: 1.6, loop: true, tracks: { '': { y: swing(0, 8, 1.6) } } },
    }),
  )

export const HOUSE: Family = {
  atlas: 'atlas/houseWidgets',
  pictures: () => ({ backdrop: plain(C.woodDim), ...offerPictures() }),
  prefabs: {
    'prefab/houseDress/houseDressUI': room,
    'prefab/housedressUnlockBtn/housedressUnlockBtn': unlockButton,
    'prefab/houseDressUnlock/houseDressUnlock': offer,
  },
}
