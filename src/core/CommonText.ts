/** The texts that the code itself shows, by group and key: `CommonText.Tips.lvLimit.format(3)`. */
import './text/format.ts'
import { KickContent, Login, RealName } from './text/wording/account.ts'
import { Card, Stamp } from './text/wording/cards.ts'
import { Chat, Friend } from './text/wording/friends.ts'
import { ChineseNumeral, DiscountDesc, Tips, time } from './text/wording/general.ts'
import { Mail, Main, Option, Rank, Task, Update } from './text/wording/mainScreen.ts'
import { Ad, GiftBag, Item, Mall, MCard, ShortTipsWin } from './text/wording/shop.ts'
import { Pedlar, train, truck } from './text/wording/trade.ts'
import { Accelerate, Area, Building, FruitTree, Product, Storehouse } from './text/wording/village.ts'

const groups = {
  Main,
  Building,
  Area,
  ShortTipsWin,
  Friend,
  Chat,
  Item,
  Tips,
  Product,
  Storehouse,
  Pedlar,
  Mall,
  FruitTree,
  MCard,
  KickContent,
  Option,
  train,
  truck,
  Ad,
  Card,
  Stamp,
  GiftBag,
  time,
  Mail,
  Rank,
  Accelerate,
  RealName,
  Login,
  ChineseNumeral,
  DiscountDesc,
  Task,
  Update,
}

export const CommonText: { readonly [Name in keyof typeof groups]: Readonly<(typeof groups)[Name]> } = groups
