/** Every effect by the path that the game loads, grouped by atlas: what is shown together is loaded together. */
import { mapArrow, scrollArrow, windowArrow } from './arrows.ts'
import { GRADES, type Grade } from './cards/GRADES.ts'
import { gateOpens } from './cards/gate/gateOpens.ts'
import { newcomerBanner, newcomerFlash, newcomerSeal, newcomerTag } from './cards/newcomer.ts'
import { newStar } from './cards/newStar.ts'
import { skillNameStrip, skillSlot, skillSocket } from './cards/skillPlates.ts'
import { skillBand, skillFlash } from './cards/skillShow.ts'
import { cardGlow, cardTurn } from './cards/turning.ts'
import { confirmTick } from './confirmTick.ts'
import { beforeBuilding, behindBuilding } from './finishedBuilding.ts'
import { beforeUnlockButton, behindUnlockButton, chosenFurniture, newFurniture } from './furnishing.ts'
import { giftLight } from './giftLight.ts'
import { guideLight } from './guide.ts'
import type { Effect } from './making/Effect.ts'
import { newChapter } from './newChapter.ts'
import { consolationTitle, levelUpTitle, rewardTitle } from './rewardTitle.ts'
import { risingCoins } from './risingCoins.ts'
import { shiningButton } from './shiningButton.ts'
import { taskLight } from './taskLight.ts'
import { weddingHeart } from './weddingHeart.ts'
import { weddingRain } from './weddingRain.ts'

type Family = Record<string, () => Effect>

const forEachGrade = (family: (name: string, grade: Grade) => Family): Family =>
  Object.assign({}, ...Object.entries(GRADES).map(([name, grade]) => family(name, grade)))

export const EFFECTS: Record<string, Family> = {
  'atlas/effects/village': {
    'spine/buildeffect/arrow/spine': mapArrow,
    'spine/buildeffect/upgrade/down/spine': behindBuilding,
    'spine/buildeffect/upgrade/up/spine': beforeBuilding,
    'spine/wineffect/arrow/spine': windowArrow,
    'spine/wineffect/light/spine': taskLight,
    'spine/guide/light/spine': guideLight,
  },
  'atlas/effects/rewards': {
    'spine/tips/spine': rewardTitle,
    'spine/levelup/spine': levelUpTitle,
    'spine/tips2/spine': consolationTitle,
    'spine/commonbtn/SpineBtn': shiningButton,
    'spine/commonbtn/gouBtn': confirmTick,
  },
  'atlas/effects/chapter': { 'spine/chapter/spine': newChapter },
  'atlas/effects/gate': { 'spine/card/ck': gateOpens },
  'atlas/effects/turning': forEachGrade((name, grade) => ({
    [`spine/drawCard/flip${name}/spine`]: () => cardTurn(grade),
    [`spine/drawCard/frame${name}/spine`]: () => cardGlow(grade),
  })),
  'atlas/effects/newcomer': {
    ...forEachGrade((name, grade) => ({
      [`spine/drawCard/flash${name}/spine`]: () => newcomerFlash(grade),
      [`spine/drawCard/banner${name}/spine`]: () => newcomerBanner(grade),
      [`spine/drawCard/tag${grade.fuss}/spine`]: () => newcomerTag(grade),
    })),
    'spine/drawCard/xinrucun/spine': newcomerSeal,
    'spine/drawCard/skillImg/spine': skillSocket,
    'spine/drawCard/skillName/spine': skillNameStrip,
  },
  'atlas/effects/star': { 'spine/star/spine': newStar },
  'atlas/effects/skills': {
    'spine/skill/skillBg/spine': skillBand,
    'spine/skill/skillFlash/spine': skillFlash,
    'spine/skill/skillImg/spine': skillSlot,
    'spine/skill/goldUp/spine': risingCoins,
  },
  'atlas/effects/room': {
    'spine/housedress/select/spine': chosenFurniture,
    'spine/housedress/change/spine': newFurniture,
    'spine/housedress/btnEffect1/spine': behindUnlockButton,
    'spine/housedress/btnEffect2/spine': beforeUnlockButton,
    'spine/housedress/arrow/spine': scrollArrow,
  },
  'atlas/effects/gifts': { 'spine/mall/light/spine': giftLight },
  'atlas/effects/wedding': {
    'spine/love/bg/spine': weddingHeart,
    'spine/love/ribbon/spine': weddingRain,
  },
}
