/** The tab of the main house that leads indoors. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_BuildingHouseDress } from '../../ui/Building/UI_BuildingHouseDress.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { HouseDressData } from '../houseDress/HouseDressData.ts'
import { mainData } from '../main/mainData.ts'

export class BuildingHouseDressComp extends BaseComp(UI_BuildingHouseDress) {
  protected override doInit() {
    this.m_btnEnter.onTap = singleTap(this, () => HouseDressCtrl.enterHouse())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressUpdataData, this.setView, this)
  }

  setView() {
    const house = buildData.getBuildMainHouseData()
    const row = house && buildData.getBuildingConf(house.buildNo)
    this.m_picture.url = row ? BUILD_ICON_PATH + row.icon : ''
    this.m_ctrlState.selectedPage = HouseDressData.isOpen() ? 'can' : 'not'
    this.m_txtName.text = mainData.playerInfo.nickName.value
    this.m_txtCozy.text = String(HouseDressData.cozy)
    this.m_txtDecoration.text = String(HouseDressData.getCozyValueIncome())
    this.m_txtOpen.setValues({ lv: HouseDressData.openingLevel })
  }
}
