/** Which of the rare buildings can be bought. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { mallData } from '../mall/mallData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `buildId` is a row of `Building` to begin with. */
    [WinType.DecorationWin]: ({ buildId?: number } & AutoOpen) | undefined
    [WinType.WonderWin]: ({ buildId?: number } & AutoOpen) | undefined
  }
}

/** The types of the rows of `Ornament`. */
export enum DecorationType {
  Decoration = 1,
  wonder = 2,
}

/** Folders of pictures: titles, and the buildings themselves. */
export const DECORATION_NAME_PATH = 'texture/decoration/name/'
export const DECORATION_PATH = 'texture/decoration/icon/'

export const DecorationData = {
  isDecoration: (kind: number) => !!decorationOf(kind),

  /** Whether the player holds the kind's blueprint. */
  checkDecorationRedTips(kind: number) {
    const blueprint = ConfigManager.getConfigByKey('Recharge', decorationOf(kind)?.rechargeid ?? 0)?.reward[0]
    return !!blueprint && mainData.getMyItemCount(blueprint.id) > 0
  },

  /** Whether its window is to open by itself now. */
  canShowWin(): boolean {
    return mainData.isFuncUnlock(FuncEnum.Decoration) && mainData.isFirstTimeToday('day') && this.checkOpen()
  },

  /** Whether a decoration is on offer; the gate of its function is the caller's to ask. */
  checkOpen() {
    return this.getAllDecorationDatas().length > 0
  },

  /** Those on offer. */
  getAllDecorationDatas: () => ornaments(DecorationType.Decoration).filter(row => isOnSale(row.rechargeid)),

  /** Those that the village still lacks. */
  getAllWonderDatas: () =>
    ornaments(DecorationType.wonder).filter(row => {
      const kind = buildData.getBuildingConf(row.building)?.building ?? 0
      return !buildData.getBuildDataByCfgBuilding(kind)
    }),

  checkWonderOpen() {
    return this.getAllWonderDatas().length > 0 && mainData.isFuncUnlock(FuncEnum.Wonder)
  },

  /** `building` is a row of `Building`. A wonder has no offer, and so is never on sale. */
  getDecorationStillOnSale(building: number) {
    return ornaments().some(row => row.building === building && isOnSale(row.rechargeid))
  },

  getDecorationDataByRechargeId: (rechargeId: number) => ornaments().find(row => row.rechargeid === rechargeId),
}

const ornaments = (type?: DecorationType) =>
  Object.values(ConfigManager.getConfig('Ornament') ?? {}).filter(row => row.type === (type ?? row.type))

function decorationOf(kind: number) {
  const firstRow = buildData.getBuildingDescConf(kind)?.building
  return ornaments(DecorationType.Decoration).find(row => row.building === firstRow)
}

function isOnSale(rechargeId: number) {
  const offer = rechargeId ? mallData.getRechargeCfg(rechargeId) : undefined
  return !!offer && (offer.limit === 0 || offer.limit > mallData.getChargeTimes(rechargeId))
}
