/** All features, in the order in which they catch up with time and hear what happens. */
import type { Feature } from '../game/Feature.ts'
import { achievement } from './achievement.ts'
import { activity } from './activity.ts'
import { ads } from './ads.ts'
import { area } from './area.ts'
import { boxes } from './boxes.ts'
import { building } from './building/building.ts'
import { card } from './card/card.ts'
import { chat } from './chat.ts'
import { debug } from './debug.ts'
import { friend } from './friend/friend.ts'
import { fruitTree } from './fruitTree.ts'
import { game } from './game.ts'
import { giftBag } from './giftBag.ts'
import { giftCodes } from './giftCodes.ts'
import { guide } from './guide.ts'
import { helpTask } from './helpTask.ts'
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
import { signIn } from './signIn.ts'
import { storehouse } from './storehouse.ts'
import { story } from './story.ts'
import { talks } from './talks.ts'
import { task } from './task/task.ts'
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
  fruitTree,
  houseDress,
  task,
  helpTask,
  achievement,
  rank,
  signIn,
  guide,
  talks,
  story,
  mall,
  recharge,
  giftBag,
  pass,
  activity,
  mail,
  debug,
  // Last, so that the login reply holds what the others have done to record and items.
  game,
]
