/** Brings up all features. Their order is the order in which they hear of any event: keep it. */

import { Accelerate } from './accelerate/Accelerate.ts'
import { initAccumulative } from './accumulative/initAccumulative.ts'
import { initAchievement } from './achievement/initAchievement.ts'
import { initActivity } from './activity/initActivity.ts'
import { InitBag } from './bag/InitBag.ts'
import { Building } from './building/InitBuilding.ts'
import { initBuildmake } from './buildmake/initBuildmake.ts'
import { initCapture } from './capture/initCapture.ts'
import { initCard } from './card/initCard.ts'
import { InitChat } from './chat/InitChat.ts'
import { initCommon } from './common/initCommon.ts'
import { initComplaint } from './complaint/initComplaint.ts'
import { initConstructing } from './constructing/initConstructing.ts'
import { Decoration } from './decoration/Decoration.ts'
import { initFriend } from './friend/initFriend.ts'
import { initFriendManor } from './friendManor/initFriendManor.ts'
import { initFruitTree } from './fruittree/initFruitTree.ts'
import { initGiftBag } from './giftBag/initGiftBag.ts'
import { initGM } from './gm/initGM.ts'
import { initGuide } from './guide/initGuide.ts'
import { initGuideAdvise } from './guideAdvise/initGuideAdvise.ts'
import { HouseDress } from './houseDress/HouseDress.ts'
import { initJumpto } from './jumpto/initJumpto.ts'
import { LevelTips } from './LevelTips/InitLevelTips.ts'
import { initLayout } from './layout/initLayout.ts'
import { initLoading } from './loading/initLoading.ts'
import { initLogin } from './login/initLogin.ts'
import { initLove } from './love/initLove.ts'
import { Mail } from './mail/Mail.ts'
import { initMain } from './main/initMain.ts'
import { MainBuilding } from './mainBuilding/MainBuilding.ts'
import { initMall } from './mall/initMall.ts'
import { initMonthlyCard } from './monthlyCard/initMonthlyCard.ts'
import { initOptions } from './options/initOptions.ts'
import { initPass } from './pass/initPass.ts'
import { InitPedlar } from './pedlar/InitPedlar.ts'
import { PurchaseLimits } from './purchaseLimits/PurchaseLimits.ts'
import { Rank } from './Rank/Rank.ts'
import { initRealName } from './realName/initRealName.ts'
import { InitSignIn } from './SignIn/InitSignIn.ts'
import { initStamp } from './stampalbum/initStamp.ts'
import { InitStorehouse } from './storehouse/InitStorehouse.ts'
import { initStoryline } from './storyline/initStoryline.ts'
import { initTask } from './task/initTask.ts'
import { initTrain } from './train/initTrain.ts'
import { Truck } from './truck/initTruck.ts'

const registrations = () => [
  initGM,
  initCommon,
  initMain,
  initActivity,
  initJumpto,
  initBuildmake,
  InitBag,
  InitStorehouse,
  initLogin,
  initOptions,
  initLayout,
  initFriend,
  initMall,
  InitChat,
  InitPedlar,
  initRealName,
  initComplaint,
  initLoading,
  InitSignIn,
  initTask,
  initAchievement,
  initTrain,
  initCard,
  Truck,
  initStoryline,
  LevelTips,
  initStamp,
  initGuide,
  initGuideAdvise,
  MainBuilding,
  initMonthlyCard,
  initGiftBag,
  initFruitTree,
  initAccumulative,
  Mail,
  initPass,
  Rank,
  Accelerate,
  initCapture,
  PurchaseLimits,
  Decoration,
  Building,
  initConstructing,
  HouseDress,
  initFriendManor,
  initLove,
]

export const Module = {
  init() {
    for (const registration of registrations()) registration.init()
  },
}
