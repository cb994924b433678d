/** Inside the main house. */
import { BUTTON } from '../../room/places.ts'
import { FAR, yard } from '../../room/yard.ts'
import { swing } from '../clips.ts'
import type { Family } from '../Family.ts'
import { FOOT, holder, node } from '../nodes.ts'
import { plain } from '../pictures.ts'
import { offer, offerPictures } from './offer.ts'
import { room } from './room.ts'

const unlockButton = () =>
  node(
    'ui',
    {},
    holder('unlockBtn', BUTTON, {
      anchor: FOOT,
      button: true,
      animation: { seconds: 2.4, loop: true, tracks: { '': { y: swing(0, 4, 2.4) } } },
    }),
  )

export const HOUSE: Family = {
  atlas: 'atlas/houseWidgets',
  pictures: () => ({ far: plain(FAR), yard: yard(), ...offerPictures() }),
  prefabs: {
    'prefab/houseDress/houseDressUI': room,
    'prefab/housedressUnlockBtn/housedressUnlockBtn': unlockButton,
    'prefab/houseDressUnlock/houseDressUnlock': offer,
  },
}
