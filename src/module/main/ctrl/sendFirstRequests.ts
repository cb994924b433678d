/** What the client asks as soon as it has reached the game server. Some features add their own on `AccessGame`. */
import { LocalData } from '../../../core/LocalData.ts'
import { areaCtrl } from '../../../map/area/areaCtrl.ts'
import { BuildingCtrl } from '../../building/BuildingCtrl.ts'
import { CardCtrl } from '../../card/CardCtrl.ts'
import { friendCtrl } from '../../friend/friendCtrl.ts'
import { friendManorCtrl } from '../../friendManor/friendManorCtrl.ts'
import { fruitTreeCtrl } from '../../fruittree/fruitTreeCtrl.ts'
import { GiftBagCtrl } from '../../giftBag/GiftBagCtrl.ts'
import { TrainCrtl } from '../../train/TrainCrtl.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'

/**
 * How many replies raise `GameDataLoadFinish` before the game can be entered: the player, production, areas, friends
 * and the train from here, and the building store and the tasks, which ask by themselves.
 */
export const FIRST_LOADS = 7

export function sendFirstRequests(roleId: number, token: string) {
  mainCtrl.requestPlayerInfo(roleId, token, error => {
    if (error) mainCtrl.failFirstLoad()
  })
  BuildingCtrl.preGetProductQueueList()
  areaCtrl.requestAreaList()
  friendCtrl.reqFriendData()
  friendCtrl.reqFreindLikeList()
  mainCtrl.reqGameLikeValue()
  friendManorCtrl.reqGameVisitCount()
  CardCtrl.reqCardData()
  CardCtrl.CardUp()
  GiftBagCtrl.reqTimegiftList()
  fruitTreeCtrl.reqGoldTreeData()
  TrainCrtl.requestTrainGetData()
  friendCtrl.reqFriendCardList()
  askForCommunityGift()
}

/** The gift may have been drawn on another device. */
function askForCommunityGift() {
  const code = mainData.getQQExchangeCode()
  if (!code || !mainData.checkQQOpen()) return
  mainCtrl.queryCodeStatus(code, canRedeem => {
    if (!canRedeem) LocalData.user.exchangedCode.push(code)
  })
}
