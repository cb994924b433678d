/** Runs in the page: gives a new player a level, a field at work, 500 goods, 999 cards and orders, and tells the ids of field and house. */
export async function prepareVillage() {
  const { ConfigManager } = await import('/src/core/ConfigManager.ts')
  const { TimeManager } = await import('/src/core/TimeManager.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { BUILD_NO_MAINHOUSE } = await import('/src/map/build/buildDefine.ts')
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  const { GuideAdviseData } = await import('/src/module/guideAdvise/GuideAdviseData.ts')
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { ItemType } = await import('/src/module/bag/BagDefine.ts')
  const { PedlarData } = await import('/src/module/pedlar/PedlarData.ts')
  const { StorehouseData } = await import('/src/module/storehouse/StorehouseData.ts')
  const { CardData } = await import('/src/module/card/CardData.ts')
  const { getCardConf } = await import('/src/module/card/cardTables.ts')
  const { TruckData } = await import('/src/module/truck/TruckData.ts')
  const [FIELD, WHEAT, HASTE, GOODS, CARDS] = [20130000, 10200001, 10014006, 500, 999]
  // The server's time is asked for only as a marker: once this answer is there, the requests sent
  // before it are taken as answered too.
  const answered = () => new Promise<void>(done => mainCtrl.requestSystemTime(done))

  mainData.enableAutoOpenWin = false
  // A guide would lie over the windows.
  GuideAdviseData.init()
  gmCtrl.reqGmCommand('level 15')
  buildCtrl.reqBuildCreate(FIELD, 57, 65, 0)
  await answered()
  // The new field is recognised by having the highest id, so its creation must have been answered
  // before the list is read.
  const field = Math.max(...buildData.getBuildList())
  buildCtrl.reqBuildAccelerate(field, 1, [{ itemNo: HASTE, itemNum: 1 }])
  buildCtrl.reqFinishBuild(field)
  await answered()

  // Without the server's knowledge: real wheat would be ripe too soon, and the tables have fewer kinds of goods.
  const startTime = TimeManager.serverTime
  // Start and end both count from the server's clock, so the work is under way from the moment the
  // record is put in.
  const running = { status: 1, startTime, endTime: startTime + 3600, accelerateTime: 0 }
  buildData.resetProductQueue([{ buildId: field, productNo: WHEAT, ...running }])
  const kinds = Object.values(ConfigManager.getConfig('Item')!).filter(item => item.type === ItemType.Product)
  // The kinds repeat as often as needed, but each stack keeps an id of its own. With 60 kinds,
  // stack 60 would be the first kind again, with id 1000060 and 62 pieces.
  const stack = (i: number) => ({ itemId: 1e6 + i, itemNo: kinds[i % kinds.length].id, itemNum: 2 + i, endTime: 0 })
  StorehouseData.updateStorehouseData(Array.from({ length: GOODS }, (_, i) => stack(i)))
  const characters = Object.keys(getCardConf()).map(Number).reverse()
  const free = { cardExp: 0, buildId: 0, state: 0, borrowId: 0, time: 0 }
  // Levels run from 1 to 20 and stars from 1 to 5, over and over: card 23 gets `onlyId` 24, level
  // 4 and 4 stars. `onlyId` tells apart the cards that share a character.
  const card = (i: number) => ({
    onlyId: 1 + i,
    cardId: characters[i % characters.length],
    cardLv: 1 + (i % 20),
    cardStar: 1 + (i % 5),
    ...free,
  })
  CardData.updataCardData(Array.from({ length: CARDS }, (_, i) => card(i)))
  // A pattern for the 24 orders below. Spreading copies it only one level deep, so they all share
  // its two empty lists, and `itemList` as well.
  const order = { state: 0, truckId: 0, cardId: 0, eventList: [], prizeList: [], time: 600, finishTime: 0 }
  const itemList = kinds.slice(0, 4).map(({ id }) => ({ itemNo: id, itemNum: 30, state: 0 }))
  const destination = (mapId: number) => {
    // The ids 1 to 3 come back on each of the eight maps; only together with `mapId` do they name
    // one order.
    const orderList = [1, 2, 3].map(id => ({ ...order, id, mapId, itemList }))
    return { id: mapId, cd: 0, finishCount: 9, orderList }
  }
  TruckData.initAllTruckData({
    truckList: [{ id: 1, lv: 10, exp: 0, state: 0, mapId: 0, orderId: 0 }],
    mapList: Array.from({ length: 8 }, (_, i) => destination(i + 1)),
  })
  // Fresh objects without `state`, so that these wishes are not the same objects as the trucks'
  // items.
  const wanted = itemList.slice(0, 2).map(({ itemNo, itemNum }) => ({ itemNo, itemNum }))
  PedlarData.updatePedlarData(1, { id: 1, talkId: 1, itemList: wanted, gold: 500, exp: 9, goldUp: 0, expire: 0 })
  return { field, house: buildData.getBuildIDsByBuildingNo(BUILD_NO_MAINHOUSE)[0] }
}
