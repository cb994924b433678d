/** Lists the buildings and the land under work; a tap leads to one. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { RedPointType, type WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH, BuildState } from '../../map/build/buildDefine.ts'
import type { UI_ConstructingItem } from '../../ui/Constructing/UI_ConstructingItem.ts'
import { UI_ConstructingWin } from '../../ui/Constructing/UI_ConstructingWin.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { IMAGE_AREA_UNLOCK_PATH, JumpType } from '../main/mainDefine.ts'
import { constructingCtrl, redPointOf, SiteCategory } from './constructingCtrl.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ConstructingWin]: object | undefined
  }
}

interface SiteEntry {
  id: number
  category: SiteCategory
}

export class ConstructingWin extends BaseWindow<WinType.ConstructingWin, UI_ConstructingWin> {
  private entries: SiteEntry[] = []

  protected override doInitRes() {
    this.initRes(UI_ConstructingWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_ConstructingWin.create()
    this.addBlackBg()
    const { m_btnClose, m_buildList } = this.contentPane
    m_btnClose.onTap = () => this.hide()
    m_buildList.renderItem = (index, row) => fill(row, this.entries[index])
    m_buildList.onItemTap = (_, index) => goTo(this.entries[index])
  }

  /** The rows keep their places while it is open; only what they say follows the clock. */
  protected override doShown() {
    this.doRefresh()
    TimerManager.scheduleForver(() => this.contentPane.m_buildList.refresh(), this)
  }

  protected override doRefresh() {
    const { m_hasBuild, m_buildList } = this.contentPane
    this.entries = [
      ...constructingCtrl.getconstructingBuildIDs().map(id => ({ id, category: SiteCategory.building })),
      ...constructingCtrl.getConstructingAreaIDs().map(id => ({ id, category: SiteCategory.area })),
    ]
    m_hasBuild.selectedPage = this.entries.length > 0 ? 'yes' : 'no'
    m_buildList.numItems = this.entries.length
  }
}

function fill(row: UI_ConstructingItem, entry: SiteEntry) {
  const { name, icon, state, secondsLeft } = siteOf(entry)
  row.m_name.text = name
  row.m_icon.url = icon
  if (state) row.m_state.text = state
  row.m_progress.selectedPage = secondsLeft > 0 ? 'running' : 'done'
  row.m_time.text = secondsLeft > 0 ? TextManager.getTimeStr(secondsLeft) : ''
  row.m_redPoint.initRedPoint(RedPointType.Constructiong, redPointOf(entry.category, entry.id))
}

function goTo({ id, category }: SiteEntry) {
  if (category === SiteCategory.area) jumptoCtrl.jumpToByType(JumpType.ToAreaWithArrow, id)
  else if (buildCtrl.getBuildObject(id)) jumptoCtrl.jumpToByType(JumpType.ToBuildWithArrow, id)
  else Log.log(`没有找到建筑 ID:${id}`)
}

const WORDS: Partial<Record<BuildState, keyof typeof CommonText.Building>> = {
  [BuildState.building]: 'creating',
  [BuildState.upgrading]: 'upgrading',
  [BuildState.repairing]: 'repairing',
  [BuildState.buildFinish]: 'buildFinish',
  [BuildState.repairFinish]: 'repairFinish',
  [BuildState.upgradeFinish]: 'upgradeFinish',
}

const siteOf = ({ id, category }: SiteEntry) => (category === SiteCategory.area ? areaSite(id) : buildingSite(id))

function buildingSite(buildId: number) {
  const row = buildData.rowOfBuilding(buildId)
  const words = WORDS[buildCtrl.getBuildObject(buildId)?.BuildState ?? BuildState.normal]
  return {
    name: row?.name ?? '',
    icon: row ? BUILD_ICON_PATH + row.icon : '',
    state: words && CommonText.Building[words],
    secondsLeft: (buildData.getBuildQueue(buildId)?.endTime ?? 0) - TimeManager.serverTime,
  }
}

function areaSite(areaId: number) {
  const row = areaData.getInitAreaConf(areaId)
  const secondsLeft = (areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0) - TimeManager.serverTime
  return {
    name: row?.name ?? '',
    icon: row ? IMAGE_AREA_UNLOCK_PATH + row.icon : '',
    state: secondsLeft > 0 ? CommonText.Area.unlocking : CommonText.Area.unlockFinish,
    secondsLeft,
  }
}
