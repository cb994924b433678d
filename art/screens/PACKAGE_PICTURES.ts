/** Every picture of the screens, by package and by the name that screen files use. */
import { CARDS } from './CARDS.ts'
import type { Drawings } from './Drawing.ts'
import { deliveryMap } from './deliveryMap.ts'
import { ICONS } from './ICONS.ts'
import { landFrame } from './landFrame.ts'
import { LOGIN } from './login/LOGIN.ts'
import { MARKS } from './MARKS.ts'
import { MESSAGES } from './MESSAGES.ts'
import { noticeBoard } from './noticeBoard.ts'
import { SURFACES } from './SURFACES.ts'
import { workshop } from './workshop.ts'

export const PACKAGE_PICTURES: Record<string, Drawings> = {
  Common: { ...SURFACES, ...MARKS, ...MESSAGES, ...CARDS, ...ICONS },
  Area: { 'land-frame': landFrame },
  Login: LOGIN,
  Building: { scene: workshop },
  Options: { 'notice-board': noticeBoard },
  Truck: { map: deliveryMap },
}
