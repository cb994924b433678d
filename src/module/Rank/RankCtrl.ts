/** Brings the ranking to the player's notice once a day. */
import { WinType } from '../../core/Define.ts'
import { mainData } from '../main/mainData.ts'
import { WinAutoIndex } from '../main/mainDefine.ts'
import { RankData } from './RankData.ts'

export const RankCtrl = {
  showRankWin() {
    if (RankData.canShowWin()) mainData.addAutoOpenWin(WinType.RankWin, undefined, WinAutoIndex.Rank)
  },
}
