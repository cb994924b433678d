/** The village that the player is visiting; at home its role id is 0. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AreaRecords } from '../../map/area/AreaRecords.ts'
import { BuildRecords } from '../../map/build/BuildRecords.ts'

class VisitedVillage {
  readonly areas = new AreaRecords()
  /** A visitor is not told what is being made. */
  readonly builds = new BuildRecords()
  private _roleID = 0
  private _roleData: Proto.Game.WrapperRoleData | null = null
  private _likeNum = 0
  private _awardCount = 0
  private _awardList: readonly number[] = []

  init() {
    this.leave()
    this._awardCount = 0
  }

  enter(village: Proto.Game.G2C_GameRoleData, gifts: readonly number[]) {
    this._roleID = village.roleId
    this._roleData = village.roleData
    this._likeNum = village.likeValue
    this.builds.init()
    this.builds.resetBuildData(village.buildData)
    this.builds.resetBuildQueue(village.buildQueueData)
    this.builds.resetFinishProduct(village.finishQueueData)
    this.areas.resetAreaDataList(village.areaDataList)
    this.resetAwardList(gifts)
  }

  leave() {
    this.areas.init()
    this.builds.init()
    this._roleID = 0
    this._roleData = null
    this._likeNum = 0
    this._awardList = []
  }

  setRoleID(roleId: number) {
    this._roleID = roleId
  }

  getRoleID() {
    return this._roleID
  }

  isInFriendManor() {
    return this._roleID > 0
  }

  /** Name, head and level of the owner. */
  getRoleData() {
    return this._roleData
  }

  setLikeNum(likes: number) {
    this._likeNum = likes
  }

  getLikeNum() {
    return this._likeNum
  }

  resetAwardList(list: readonly number[]) {
    this._awardList = [...list]
  }

  /** The gifts that are still on the map. */
  getAwardList() {
    return this._awardList
  }

  setAwardCount(count: number) {
    this._awardCount = count
  }

  getAwardCount() {
    return this._awardCount
  }
}

export const friendManorData = new VisitedVillage()
