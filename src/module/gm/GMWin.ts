/** The developer's workbench. Its commands are carried out by development servers only. */
import { BaseComp } from '../../core/BaseComp.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpriteNode } from '../../core/SpriteNode.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { UI_GMAccelerateBuild } from '../../ui/GM/UI_GMAccelerateBuild.ts'
import { UI_GMChangeImg } from '../../ui/GM/UI_GMChangeImg.ts'
import { UI_GMCommand } from '../../ui/GM/UI_GMCommand.ts'
import { UI_GMWin } from '../../ui/GM/UI_GMWin.ts'
import { toast } from '../common/toast.ts'
import { GuideAdviseData } from '../guideAdvise/GuideAdviseData.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { gmCtrl } from './gmCtrl.ts'
import { gmData } from './gmData.ts'

const PRODUCTION_SCALE = 0.22
/** Buildings grow upwards from their front corner. */
const GROUND_Y = -110

export class GMWin extends BaseWindow<WinType.GMWin, UI_GMWin> {
  protected override doInitRes() {
    this.initRes(UI_GMWin.URL)
  }

  protected override doInit() {
    const view = UI_GMWin.create()
    this.contentPane = view
    view.m_btnClose.onTap = () => this.hide()
    view.m_show_build.onTap = () => this.preview(Number(view.m_buildID.text), Number(view.m_produceID.text))
    view.m_storyline.onTap = () => {
      const id = Number.parseInt(view.m_storylineId.text, 10)
      if (id) UIManager.openWin(WinType.StorylineStoryDisplayWin, { id, ignoreServer: true })
    }
    view.m_sound.onTap = () => {
      SoundManager.playCfg(SoundManager.getCfg(view.m_soundId.text.trim()))
      UIManager.openWin(WinType.WarehouseWin)
    }
    view.m_guideEnable.selected = gmData.guideEnable
    view.m_guideEnable.onChange = () => {
      gmData.guideEnable = view.m_guideEnable.selected
    }
    // On this device only: the server keeps what is finished.
    view.m_guideReset.onTap = () => GuideAdviseData.initGuideData([])
    view.m_guideId.text = String(GuideAdviseData.debugCheck ?? '')
    view.m_guideCheck.onTap = () => {
      GuideAdviseData.debugCheck = Number.parseInt(view.m_guideId.text, 10) || undefined
    }
    view.m_goHome.onTap = goHome
  }

  /** The building's ground, and on it the animation in which it makes the product. */
  private preview(rowId: number, product: number) {
    const row = rowId && product ? buildData.getBuildingConf(rowId) : undefined
    const kind = row && buildData.getBuildingDescConf(row.building)
    if (!row || !kind) return
    const holder = this.contentPane.m_buildimage.node
    for (const child of [...holder.children]) if (/^build(Base|Node)$/.test(child.name)) child.destroy()

    const { width, length } = kind
    const base = new SpriteNode(`texture/build/base/${width}_${length}`)
    base.name = 'buildBase'
    base.setAnchor(width / (width + length), 0)
    holder.addChild(base).setPosition(0, GROUND_Y)

    const work = row.produce_anim.find(each => each.product === product)
    if (!work) return
    const animation = ConfigManager.getConfigByKey('SpineInfo', work.anim)?.anim ?? ''
    const node = Utils.createBuildProduceSpineNode(work.anim, (building, ok) => ok && building.play(animation, true))
    if (!node) return
    node.name = 'buildNode'
    node.scale = PRODUCTION_SCALE
    holder.addChild(node).setPosition(0, GROUND_Y)
  }
}

function goHome() {
  UIManager.closeAllDialogBut([])
  mapMgr.destroyMap()
  mapMgr.createMap()
  mapMgr.enterManor(loginData.roleId)
}

export class GMCommand extends BaseComp(UI_GMCommand) {
  protected override doInit() {
    this.m_send_command.onTap = () => gmCtrl.reqGmCommand(this.m_command.text)
    this.m_get_item.onTap = () => {
      const [itemNo, count] = [Number(this.m_item_ID.text), Number(this.m_item_num.text)]
      if (mainData.getItemConf(itemNo)) gmCtrl.reqGmCommand(`add ${itemNo} ${count}`)
      else toast(CommonText.Tips.noConfID.format(itemNo))
    }
  }
}

export class GMAccelerateBuild extends BaseComp(UI_GMAccelerateBuild) {
  protected override doInit() {
    this.m_is_product.onChange = () => this.doShown()
  }

  protected override doShown() {
    const ids = buildData.getBuildList()
    const shown = this.m_is_product.selected ? ids.filter(id => buildData.rowOfBuilding(id)?.queue_limit) : ids
    this.m_acc_ids.text = shown.join(',')
  }
}

export class GMChangeImg extends BaseComp(UI_GMChangeImg) {
  protected override doInit() {
    // No building's number: an open window reads its time again, and the bars on the map don't feel meant.
    this.m_btn.onTap = () => EventManager.sendEvent(EventType.BuildAccelerate, 0)
  }
}
