/** What the client asks as soon as it has reached the game server. Some features add their own on `AccessGame`. */
import { LocalData } from '../../../core/LocalData.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'

/** How many replies raise `GameDataLoadFinish` before the game can be entered. So far that is `PlayerInfo` alone. */
export const FIRST_LOADS = 1

export function sendFirstRequests(roleId: number, token: string) {
  mainCtrl.requestPlayerInfo(roleId, token, (error, code) => {
    if (error) mainCtrl.failFirstLoad(code ? error.message : undefined)
  })
  mainCtrl.reqGameLikeValue()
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
