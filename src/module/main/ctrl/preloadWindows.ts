/** Once the village stands: prepares what the windows of everyday play would otherwise wait for, one thing at a time. */
import { WinType } from '../../../core/Define.ts'
import { ResManager } from '../../../core/ResManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { whenIdle } from '../../../core/windows/loadWhenIdle.ts'
import { Assets, Fonts, PictureAsset, prepareGray } from '../../../engine/index.ts'
import { Styles } from '../../../gui/index.ts'
import { BagData } from '../../bag/BagData.ts'
import { TabType as BagTab } from '../../bag/BagDefine.ts'
import { StorehouseData } from '../../storehouse/StorehouseData.ts'
import { TabType as StorehouseTab } from '../../storehouse/StorehouseDefine.ts'
import { mainData } from '../mainData.ts'
import { ITEM_ICON_PATH } from '../mainDefine.ts'

const PACKAGES = [
  'Building',
  'Buildmake',
  'Task',
  'Storehouse',
  'Bag',
  'Accelerate',
  'Truck',
  'Card',
  'Pedlar',
  'Train',
  'Layout',
  'Mall',
  'Pass',
  'LevelTips',
]
/** In the order in which a player comes to need them. */
const EVERYDAY = [
  WinType.BuildingWin,
  WinType.Buildmake,
  WinType.Task,
  WinType.Storehouse,
  WinType.AccelerateNWin,
  WinType.Bag,
  WinType.TruckWin,
  WinType.TruckLogisticsInfoWin,
  WinType.MallWin,
  WinType.CardListWin,
  WinType.CardInfoWin,
  WinType.CardDrawWin,
  WinType.TrainWin,
  WinType.Pedelar,
  WinType.PassWin,
  WinType.FruitTreeWin,
  WinType.LayoutWin,
]
/** Of bag and storehouse: what their windows show without scrolling. */
const FIRST_CELLS = 20

let isPreparing = false

/** What a logout has interrupted goes on in the next village, and no second one starts beside it. */
export async function preloadWhenIdle() {
  if (isPreparing) return
  isPreparing = true
  try {
    await preloadWindows()
  } finally {
    isPreparing = false
  }
}

/** `pause` comes before each step, so that none holds up what the player does. */
export async function preloadWindows(pause = untilNothingHappens) {
  await Promise.all([Fonts.loadAll(), UIManager.preloadWins()])
  const work = steps()
  for (let isOver: boolean | undefined = false; !isOver; ) {
    await pause()
    Assets.loadsAhead = true
    try {
      const step = work.next()
      await step.value
      isOver = step.done
    } finally {
      Assets.loadsAhead = false
    }
  }
}

async function untilNothingHappens() {
  do await whenIdle()
  while (!UIManager.isTopWin(WinType.MainWin))
}

function* steps() {
  for (const name of PACKAGES) yield new Promise<void>(done => ResManager.loadPackage(name, done))
  yield prepareGray()
  for (const style of Styles.names) yield Styles.prepare(style)
  for (const type of EVERYDAY) yield* UIManager.prepareWin(type)
  for (const icon of firstIcons()) yield ResManager.loadRes(ITEM_ICON_PATH + icon, PictureAsset, () => {})
}

function firstIcons() {
  return [StorehouseData.getItemsByTab(StorehouseTab.All), BagData.getItemsByTab(BagTab.All)]
    .flatMap(cells => cells.slice(0, FIRST_CELLS))
    .flatMap(stack => (stack && mainData.getItemConf(stack.itemNo)?.icon) || [])
}
