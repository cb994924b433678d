/** The profile of the player's village: name, head, levels, likes and six figures. */
import { BuildType } from '../../../rules/building.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_MainBuilding } from '../../ui/MainBuilding/UI_MainBuilding.ts'
import { CardData } from '../card/CardData.ts'
import { toast } from '../common/toast.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { HEAD_ICON_PATH } from '../main/mainDefine.ts'
import { StatisticsType } from './MainBuildingDefine.ts'

/**
 * Fills the profile from data already held by the client, then lets three late sources correct it:
 * the answer with the likes, a new name and a new head. Each part of the view has its own show
 * method, so an event redraws just the part it concerns. Levels and statistics have no listener
 * here and keep the values they had when doShown ran.
 */
export class MainBuildingWin extends BaseWindow<WinType.MainBuildingWin, UI_MainBuilding> {
  protected override doInitRes() {
    this.initRes(UI_MainBuilding.URL)
  }

  protected override doInit() {
    this.contentPane = UI_MainBuilding.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    EventManager.regEvent(EventType.changeName, this.onNewName, this)
    EventManager.regEvent(EventType.UpdateIcon, this.onNewHead, this)
    // The answer may arrive after the player has closed the window, hence the check of
    // `isShowing`. Until then showLikes below shows the value that mainData already has.
    mainCtrl.reqGameLikeValue(() => this.isShowing && this.showLikes())
    this.showName()
    this.showHead()
    this.showLikes()
    this.showLevels()
    this.showStatistics()
  }

  /**
   * Confirms with a toast, which is why doShown calls showName directly: opening the window is no
   * change of name.
   */
  private onNewName() {
    this.showName()
    toast(CommonText.Option.name)
  }

  private onNewHead() {
    if (this.showHead()) toast(CommonText.Option.head)
  }

  private showName() {
    this.contentPane.m_txtValligeName.setValues({ name: mainData.playerInfo.nickName.value })
  }

  /**
   * Returns whether the head has a row. Without one the picture stays as it was, the id is logged,
   * and onNewHead says nothing of success.
   */
  private showHead() {
    const id = mainData.playerInfo.icon.value
    const head = mainData.getHeadConf(id)
    if (head) this.contentPane.m_loaderHead.url = HEAD_ICON_PATH + head.Unlock_icon
    else Log.e(`没有该头像配置:${id}`)
    return Boolean(head)
  }

  private showLikes() {
    this.contentPane.m_txtLikeNum.text = mainData.likeValue
  }

  private showLevels() {
    const view = this.contentPane
    const house = buildData.getBuildMainHouseData()
    // Either step can come up empty: no main house, or no row for its `buildNo`. The levels are
    // written all the same, and just the picture goes without an icon.
    const row = house && buildData.getBuildingConf(house.buildNo)
    view.m_txtLvl.text = mainData.playerInfo.level.value
    view.m_txtMainLv.text = buildData.getBuildMainHouseLv()
    view.m_loaderHouse.url = row ? BUILD_ICON_PATH + row.icon : ''
  }

  private showStatistics() {
    const list = this.contentPane.m_list
    // Taken once, so that each row and the row count come from the same array.
    const figures = villageStatistics()
    list.renderItem = (index, item) => {
      // The kind is used directly as a page index, so the numbers of StatisticsType must match the
      // order of the controller's pages.
      item.m_ctrlType.selectedIndex = figures[index].kind
      item.m_txtCount.text = figures[index].count
    }
    list.numItems = figures.length
  }
}

/**
 * The order of this array is the order of the rows. Talent counts different villagers, not cards:
 * card ids 4, 4 and 7 give 2.
 */
function villageStatistics() {
  const { pedlar, truck, train } = mainData.playerInfo
  return [
    { kind: StatisticsType.Building, count: buildData.getBuildList().length },
    { kind: StatisticsType.Pedlar, count: pedlar.value },
    { kind: StatisticsType.Truck, count: truck.value },
    { kind: StatisticsType.Train, count: train.value },
    { kind: StatisticsType.Talent, count: new Set(CardData.getCardList().map(card => card.cardId)).size },
    { kind: StatisticsType.Decorate, count: buildData.getHasBuildIDsByType(BuildType.Decorative).length },
  ]
}
