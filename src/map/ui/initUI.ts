/** Tells the widget factory every kind's component and prefab. */

import { harvest } from '../../module/building/harvest.ts'
import { AreaProgressUI } from '../area/AreaProgressUI.ts'
import { AreaSignUI } from '../area/AreaSignUI.ts'
import { mapMgr } from '../mapMgr.ts'
import { BuildFinishUI } from './BuildFinishUI.ts'
import {
  BuildBaseUI,
  BuildEarningUI,
  BuildInfoUI,
  BuildNoticeUI,
  BuildRedPointUI,
  BuildRepairReadyUI,
  ProduceWaitingUI,
  UpgradeNumEffect,
} from './buildBubbles.ts'
import { GiftUI } from './GiftUI.ts'
import { LayoutProgressUI, LayoutUI } from './LayoutUI.ts'
import { ProduceWaitUI } from './ProduceWaitUI.ts'
import { DealUI, NpcSpeakui, NpcTaskUI, SpeakUI } from './peopleBubbles.ts'
import { uiCtrl } from './uiCtrl.ts'
import { UIType } from './uiDefine.ts'
import { BuildProgressUI, UpProgressUI } from './workBars.ts'

/**
 * A single call of `init` does all the wiring. It sets up the widget factory and the harvest,
 * gives the map modes their way to make a layout widget, and then registers one entry per kind. An
 * entry joins a `UIType` with the class that drives the widget and the path of its prefab, so a
 * new kind of widget needs a line here.
 */
export const initUI = {
  init() {
    uiCtrl.init()
    harvest.init()
    // The function itself is handed over and not called. It goes without its class, so a `this`
    // inside it would not be `LayoutUI` when it is called through `modes`.
    mapMgr.modes.makeLayoutUI = LayoutUI.createNode
    uiCtrl.regUI(UIType.LayoutProgressUI, LayoutProgressUI, 'prefab/layoutprogress/layoutprogressui')
    uiCtrl.regUI(UIType.BuildFinishUI, BuildFinishUI, 'prefab/buildfinish/buildfinishui')
    // Shares class and prefab with the kind above, so a change to either shows in both.
    uiCtrl.regUI(UIType.UpgradeFinishUI, BuildFinishUI, 'prefab/buildfinish/buildfinishui')
    uiCtrl.regUI(UIType.BuildProgressUI, BuildProgressUI, 'prefab/buildprogress/buildprogressui')
    uiCtrl.regUI(UIType.UpProgressUI, UpProgressUI, 'prefab/upprogress/upprogressui')
    uiCtrl.regUI(UIType.BuildRepairReadyUI, BuildRepairReadyUI, 'prefab/buildRepairReady/buildRepairReadyUI')
    uiCtrl.regUI(UIType.UpgradeNumEffect, UpgradeNumEffect, 'prefab/buildeffect/upgradeNumEffect')
    // Easily confused with the next kind: this is the tray with job and goods, that one the sign
    // for a job that lacks workers.
    uiCtrl.regUI(UIType.ProduceWaitUI, ProduceWaitUI, 'prefab/producewait/producewaitui')
    uiCtrl.regUI(UIType.ProduceWaitingUI, ProduceWaitingUI, 'prefab/producewaiting/producewaitingui')
    // Folder and file names follow no single rule for capitals, so copy a path exactly and do not
    // derive it from the class name.
    uiCtrl.regUI(UIType.BuildBaseUI, BuildBaseUI, 'prefab/buildBase/buildBaseUI')
    uiCtrl.regUI(UIType.BuildInfoUI, BuildInfoUI, 'prefab/buildinfo/buildinfoui')
    uiCtrl.regUI(UIType.BuildEarningUI, BuildEarningUI, 'prefab/buildearning/BuildEarningUI')
    uiCtrl.regUI(UIType.BuildNoticeUI, BuildNoticeUI, 'prefab/speak/BuildNoticeUI')
    uiCtrl.regUI(UIType.BuildRedPointUI, BuildRedPointUI, 'prefab/buildredpoint/buildRedPointUI')
    uiCtrl.regUI(UIType.AreaProgressUI, AreaProgressUI, 'prefab/areaprogress/areaprogressui')
    // The key is spelled `AreasignUI`, unlike the class.
    uiCtrl.regUI(UIType.AreasignUI, AreaSignUI, 'prefab/areasign/areasignui')
    // The `prefab/speak` folder serves the bubbles of people and also the notice board's above.
    uiCtrl.regUI(UIType.DealUI, DealUI, 'prefab/speak/DealUI')
    uiCtrl.regUI(UIType.SpeakUI, SpeakUI, 'prefab/speak/Speakui')
    uiCtrl.regUI(UIType.NpcSpeakUI, NpcSpeakui, 'prefab/speak/NpcSpeakui')
    uiCtrl.regUI(UIType.NpcTaskUI, NpcTaskUI, 'prefab/speak/NpcTaskUI')
    uiCtrl.regUI(UIType.GiftUI, GiftUI, 'prefab/giftobject/GiftUI')
  },
}
