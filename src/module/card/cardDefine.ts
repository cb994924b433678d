/** The enumerations, events, window parameters and folders of the cards. Trucks and pedlars share some of them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardRank } from '../../../rules/card.ts'
import type { EventType, WinType } from '../../core/Define.ts'

export { CardState, SkillEffect as CardSkilEffect } from '../../../rules/card.ts'

export type Card = Proto.Card.Card
/** What a draw has brought. */
export type Draw = Omit<Proto.Card.G2C_CardRaffle, 'errorCode'>

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.AddCard]: { onlyId: number }
    [EventType.cardLvUp]: { onlyId: number; lv: number }
    [EventType.cardUpGrade]: Proto.Card.G2C_CardUpgrade
    [EventType.cardUpStar]: Proto.Card.G2C_CardUpgradeStar
    [EventType.CardUse]: Proto.Card.G2C_CardUse
    [EventType.CardTakeoff]: Proto.Card.G2C_CardTakeoff
    /** The skills that were shown. */
    [EventType.LaunchSkill]: number[]
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `isStamp` shows the cards without any action: previews, and cards of others. */
    [WinType.CardInfoWin]: { index: number; cardList: (CardRank & Partial<Card>)[]; isStamp?: boolean }
    /** A row of `Card`. */
    [WinType.cardEnlargeWin]: number
    [WinType.LvUpInfo]: { onlyId: number; lv: number }
    [WinType.skillAniWin]: { card: Card; skillList: number[] }
    [WinType.UpStarResultWin]: { onlyId: number }
    [WinType.DrawCardAni]: { type: 1 | 10; data: Draw }
    [WinType.DrawOneResult]: Draw
    [WinType.DrawTenResult]: Draw
    [WinType.newCardAniWin]: { cardId: number; isTen?: boolean }
    /** How many are missing. */
    [WinType.LackDrawItemTips]: number
  }
}

/** 1 to 3 are also the numbers of the attributes. */
export enum CardType {
  All = 0,
  Trade = 1,
  Farming = 2,
  Make = 3,
}

/** The tabs of the draw window, and the entries of its red point. */
export enum DrawType {
  Mastery = 0,
  Normal = 1,
  Advert = 2,
}

export enum SortType {
  Quality = 0,
  Level = 1,
  StarLv = 2,
}

/** The pages of a card's own window. */
export enum PageType {
  Info = 0,
  Upgrade = 1,
  UpStar = 2,
  Fetters = 3,
}

/** Where a skill acts: the `trigger_point` of its row. */
export enum CSTriggerPoint {
  Truck = 0,
  Pedlar = 2,
}

/** One for each draw. */
export const DRAW_CARD_ITEM_ID = 10020001
export const DRAW_SPINE_PATH = 'spine/card/'
export const DRAW_FLIPBLUE_PATH = 'spine/drawCard/flipBlue/'
export const DRAW_FLIPPURPLE_PATH = 'spine/drawCard/flipPurple/'
export const DRAW_FLIPORANGE_PATH = 'spine/drawCard/flipOrange/'
export const DRAW_FRAMEBLUE_PATH = 'spine/drawCard/frameBlue/'
export const DRAW_FRAMEPURPLE_PATH = 'spine/drawCard/framePurple/'
export const DRAW_FRAMEORANGE_PATH = 'spine/drawCard/frameOrange/'
export const BANNERBLUE_PATH = 'spine/drawCard/bannerBlue/'
export const BANNERPURPLE_PATH = 'spine/drawCard/bannerPurple/'
export const BANNERORANGE_PATH = 'spine/drawCard/bannerOrange/'
export const FLASHBLUE_PATH = 'spine/drawCard/flashBlue/'
export const FLASHPURPLE_PATH = 'spine/drawCard/flashPurple/'
export const FLASHORANGE_PATH = 'spine/drawCard/flashOrange/'
export const TAG1_PATH = 'spine/drawCard/tag1/'
export const TAG2_PATH = 'spine/drawCard/tag2/'
export const TAG3_PATH = 'spine/drawCard/tag3/'
export const XINRUCUN_PATH = 'spine/drawCard/xinrucun/'
export const SKILLIMG_PATH = 'spine/drawCard/skillImg/'
export const SKILLNAME_PATH = 'spine/drawCard/skillName/'
export const SKILLBG_PATH = 'spine/skill/skillBg/'
export const SKILLFLASH_PATH = 'spine/skill/skillFlash/'
export const SKILLFRAME_PATH = 'spine/skill/skillImg/'
export const GOLDUP_PATH = 'spine/skill/goldUp/'
