/** The trains, full screen: a card for each, and the route of the chosen one on the map. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { UI_TrainLine } from '../../ui/Train/UI_TrainLine.ts'
import type { UI_TrainStationComp } from '../../ui/Train/UI_TrainStationComp.ts'
import { UI_TrainWin } from '../../ui/Train/UI_TrainWin.ts'
import { TrainData } from './TrainData.ts'
import { ROUTE_COUNT, STATION_COUNT, TRAIN_COUNT, TrainState } from './TrainDefine.ts'
import type { TrainItem } from './TrainItem.ts'

const CHOSEN_SCALE = 1.06
/** The page of a station where no shown train passes. */
const NOT_ON_ROUTE = 5

export class TrainWin extends BaseWindow<WinType.TrainWin, UI_TrainWin> {
  /** The train whose route is shown; 0 for none. */
  private chosenId = 0
  private stations: UI_TrainStationComp[] = []
  private lines: UI_TrainLine[] = []

  protected override doInitRes() {
    this.initRes(UI_TrainWin.URL)
  }

  protected override doInit() {
    const view = UI_TrainWin.create()
    this.contentPane = view
    this.stations = Array.from({ length: STATION_COUNT }, (_, i) => view[`m_station${i}` as 'm_station0'])
    this.lines = Array.from({ length: ROUTE_COUNT }, (_, i) => view[`m_line${i}` as 'm_line0'])
    view.m_btnExit.onTap = () => this.hide()
    view.m_btnLevelInfo.onTap = () => UIManager.openWin(WinType.TrainLevelWin)
    view.m_listTrain.renderItem = (index, card) => {
      card.tip = view.m_desc
      card.setTrain(index + 1)
    }
    view.m_listTrain.onItemTap = (card, _index, touched) => {
      // Who buys or hurries a train has not asked for its route.
      if (touched !== 'btnOpen' && touched !== 'btnComplete') this.choose(card)
    }
  }

  protected override doShown() {
    for (const event of [EventType.UpdateTrains, EventType.UpdateLevel, EventType.updateStorehouseData] as const)
      EventManager.regEvent(event, this.showTrains, this)
    for (const event of [EventType.UpdataBagItem, EventType.DiamondChange] as const)
      EventManager.regEvent(event, this.showTrains, this)
    EventManager.regEvent(EventType.UpdateTrainsExp, this.showLevel, this)
    EventManager.regEvent(
      EventType.ShowTrainLevelTipsWin,
      lv => UIManager.openWin(WinType.TrainLvTipsWin, { lv }),
      this,
    )
    this.doRefresh()
  }

  protected override doRefresh() {
    this.showTrains()
    this.showLevel()
  }

  protected override doHide() {
    SoundManager.stopAllEffect()
  }

  private showLevel() {
    this.contentPane.m_btnLevelInfo.title = `${TrainData.getTrainData(1)?.lv ?? 1}`
  }

  private showTrains() {
    this.contentPane.m_listTrain.numItems = TRAIN_COUNT
    this.showRoute()
  }

  private choose(card: TrainItem) {
    if (card.trainId === this.chosenId) return
    const state = TrainData.getTrainData(card.trainId)?.state
    SoundManager.stopAllEffect()
    SoundManager.play('Train', state === TrainState.Transporting ? 'going' : 'refresh')
    this.chosenId = state === undefined ? 0 : card.trainId
    this.showRoute()
  }

  private showRoute() {
    const id = this.chosenId
    for (let i = 0; i < TRAIN_COUNT; i++) {
      const scale = i + 1 === id ? CHOSEN_SCALE : 1
      this.contentPane.m_listTrain.itemAt(i)?.scale.set(scale)
    }
    for (const { m_ctrlEndColor, m_ctrlPass } of this.stations) {
      m_ctrlEndColor.selectedIndex = 0
      m_ctrlPass.selectedIndex = NOT_ON_ROUTE
    }
    for (const { m_ctrlLine } of this.lines) m_ctrlLine.selectedIndex = 0
    if (id > 0) for (const site of TrainData.getAllPassStation(id)) this.markStation(site, id)
  }

  /** Track k leads into station k + 1. */
  private markStation(site: number, id: number) {
    const isEnd = site === TrainData.getTrainTerminalStation(id)
    const { m_ctrlEndColor, m_ctrlPass } = this.stations[site]
    m_ctrlEndColor.selectedIndex = isEnd ? id : 0
    m_ctrlPass.selectedIndex = isEnd ? 0 : id
    this.lines[site - 1].m_ctrlLine.selectedIndex = isEnd ? id + TRAIN_COUNT : id
  }
}
