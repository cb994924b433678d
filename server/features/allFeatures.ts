/** All features, in the order in which they catch up with time and hear what happens. */
import type { Feature } from '../game/Feature.ts'
import { ads } from './ads.ts'
import { area } from './area.ts'
import { boxes } from './boxes.ts'
import { building } from './building/building.ts'
import { card } from './card/card.ts'
import { chat } from './chat.ts'
import { debug } from './debug.ts'
import { event } from './event.ts'
import { exercise } from './exercise.ts'
import { friend } from './friend/friend.ts'
import { game } from './game.ts'
import { giftCodes } from './giftCodes.ts'
import { goldTree } from './goldTree.ts'
import { guide } from './guide.ts'
import { houseDress } from './houseDress.ts'
import { levels } from './levels.ts'
import { love } from './love/love.ts'
import { mail } from './mail.ts'
import { mall } from './mall.ts'
import { options } from './options.ts'
import { pack } from './pack.ts'
import { pass } from './pass.ts'
import { pedlar } from './pedlar/pedlar.ts'
import { production } from './production/production.ts'
import { profile } from './profile.ts'
import { rank } from './rank.ts'
import { realName } from './realName.ts'
import { recharge } from './recharge/recharge.ts'
import { record } from './record.ts'
import { sign } from './sign.ts'
import { storehouse } from './storehouse.ts'
import { story } from './story.ts'
import { task } from './task/task.ts'
import { timegift } from './timegift.ts'
import { timetask } from './timetask.ts'
import { train } from './train/train.ts'
import { truck } from './truck/truck.ts'
import { visit } from './visit/visit.ts'

export const allFeatures: Feature[] = [
  levels,
  boxes,
  ads,
  pack,
  storehouse,
  profile,
  realName,
  options,
  giftCodes,
  // The village comes before what counts its doings.
  building,
  area,
  // Before the cards: a borrowed one works until its loan ends.
  production,
  card,
  truck,
  train,
  pedlar,
  friend,
  visit,
  chat,
  love,
  goldTree,
  houseDress,
  task,
  timetask,
  record,
  rank,
  sign,
  guide,
  event,
  story,
  mall,
  recharge,
  timegift,
  pass,
  exercise,
  mail,
  debug,
  // Last, so that the login reply holds what the others have done to record and items.
  game,
]
