/** Which of the rare buildings can be bought. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { mallData } from '../mall/mallData.ts'

/** The types of the rows of `Ornament`. */
export enum DecorationType {
  Decoration = 1,
  wonder = 2,
}

export const DecorationData = {
  isDecoration: (kind: number) => !!decorationOf(kind),

  /** Whether the player holds the kind's blueprint. */
  checkDecorationRedTips(kind: number) {
    const blueprint = ConfigManager.getConfigByKey('Recharge', decorationOf(kind)?.rechargeid ?? 0)?.reward[0]
    return !!blueprint && mainData.getMyItemCount(blueprint.id) > 0
  },

  /** Whether its window is to open by itself now. */
  canShowWin(): boolean {
    return mainCtrl.checkFuncMatchCondition(FuncEnum.Decoration) && mainData.isFirstTimeToday('day') && this.checkOpen()
  },

  /** Whether a decoration is on offer; the gate of its function is the caller's to ask. */
  checkOpen() {
    return ornaments(DecorationType.Decoration).some(row => isOnSale(row.rechargeid))
  },

  checkWonderOpen() {
    const isBuilt = (buildNo: number) =>
      buildData.getBuildDataByCfgBuilding(buildData.getBuildingConf(buildNo)?.building ?? 0)
    const isAnyLeft = ornaments(DecorationType.wonder).some(row => !isBuilt(row.building))
    return isAnyLeft && mainCtrl.checkFuncMatchCondition(FuncEnum.Wonder)
  },

  /** `building` is a row of `Building`. A wonder has no offer, and so is never on sale. */
  getDecorationStillOnSale(building: number) {
    const rows = Object.values(ConfigManager.getConfig('Ornament') ?? {})
    return rows.some(row => row.building === building && isOnSale(row.rechargeid))
  },
}

const ornaments = (type: DecorationType) =>
  Object.values(ConfigManager.getConfig('Ornament') ?? {}).filter(row => row.type === type)

function decorationOf(kind: number) {
  const firstRow = buildData.getBuildingDescConf(kind)?.building
  return ornaments(DecorationType.Decoration).find(row => row.building === firstRow)
}

function isOnSale(rechargeId: number) {
  const offer = rechargeId ? mallData.getRechargeCfg(rechargeId) : undefined
  return !!offer && (offer.limit === 0 || offer.limit > mallData.getChargeTimes(rechargeId))
}
