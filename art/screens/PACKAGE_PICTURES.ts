/** Every picture of the screens, by package and by the name that screen files use. */

import { ACHIEVEMENTS } from './ACHIEVEMENTS.ts'
import { BUILDING } from './BUILDING.ts'
import { CARDS } from './CARDS.ts'
import type { Drawings } from './Drawing.ts'
import { GIFT_BAGS } from './GIFT_BAGS.ts'
import { GROWTH } from './GROWTH.ts'
import { GUIDE } from './GUIDE.ts'
import { ICONS } from './ICONS.ts'
import { LAYOUT } from './LAYOUT.ts'
import { LETTERS } from './LETTERS.ts'
import { LOVE } from './LOVE.ts'
import { landFrame } from './landFrame.ts'
import { levelMedal } from './levelMedal.ts'
import { LOGIN } from './login/LOGIN.ts'
import { MAIN_SCREEN } from './MAIN_SCREEN.ts'
import { MARKS } from './MARKS.ts'
import { MESSAGES } from './MESSAGES.ts'
import { ACCUMULATED, MONTHLY, PACKS, PASS } from './OFFERS.ts'
import { PEDLAR } from './PEDLAR.ts'
import { PHOTOS } from './PHOTOS.ts'
import { RAILWAY } from './RAILWAY.ts'
import { RANKING } from './RANKING.ts'
import { RECRUITING } from './RECRUITING.ts'
import { ROOM } from './ROOM.ts'
import { SETTINGS } from './SETTINGS.ts'
import { SHOP } from './SHOP.ts'
import { SIGN_IN } from './SIGN_IN.ts'
import { STORIES } from './STORIES.ts'
import { SURFACES } from './SURFACES.ts'
import { TASKS } from './TASKS.ts'
import { TRUCK } from './TRUCK.ts'
import { VILLAGERS } from './VILLAGERS.ts'

export const PACKAGE_PICTURES: Record<string, Drawings> = {
  Common: { ...SURFACES, ...MARKS, ...MESSAGES, ...CARDS, ...ICONS },
  Area: { 'land-frame': landFrame },
  LevelTips: { medal: levelMedal },
  Guide: GUIDE,
  Layout: LAYOUT,
  Login: LOGIN,
  Main: MAIN_SCREEN,
  Building: { ...BUILDING, ...GROWTH.Building },
  Buildmake: GROWTH.Buildmake,
  MainBuilding: GROWTH.MainBuilding,
  Decoration: GROWTH.Decoration,
  Pedlar: PEDLAR,
  Options: SETTINGS,
  Capture: PHOTOS,
  Mail: LETTERS,
  Task: TASKS,
  SignIn: SIGN_IN,
  Achievement: ACHIEVEMENTS,
  Train: RAILWAY,
  Truck: TRUCK,
  Card: { ...VILLAGERS, ...RECRUITING },
  Mall: SHOP,
  GiftBag: GIFT_BAGS,
  HouseDress: ROOM,
  Storyline: STORIES,
  Love: LOVE,
  PurchaseLimits: PACKS,
  MonthlyCard: MONTHLY,
  Pass: PASS,
  Rank: RANKING,
  AccumulativeGift: ACCUMULATED,
}
