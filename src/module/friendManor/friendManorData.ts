/** The village that the player is visiting; at home its role id is 0. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AreaRecords } from '../../map/area/AreaRecords.ts'
import { BuildRecords } from '../../map/build/BuildRecords.ts'

class VisitedVillage extends AreaRecords {
  private readonly builds = new BuildRecords()
  private _roleID = 0
  private _likeNum = 0
  private _awardCount = 0
  private _awardList: readonly number[] = []

  override init() {
    super.init()
    this.builds.init()
    this._roleID = 0
    this._likeNum = 0
    this._awardCount = 0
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

  resetBuildData(list: readonly Proto.Building.BuildData[]) {
    this.builds.resetBuildData(list)
  }

  resetBuildQueue(list: readonly Proto.Building.BuildQueueData[]) {
    this.builds.resetBuildQueue(list)
  }

  resetFinishProduct(list: readonly Proto.Building.FinishProductData[]) {
    this.builds.resetFinishProduct(list)
  }

  getBuildList() {
    return this.builds.getBuildList()
  }

  getBuildData(buildId: number) {
    return this.builds.getBuildData(buildId)
  }

  getBuildQueue(buildId: number) {
    return this.builds.getBuildQueue(buildId)
  }

  getFinishProduct(buildId: number) {
    return this.builds.getFinishProduct(buildId)
  }

  /** Always nothing: a visitor is not told what is being made. */
  getProductQueue(buildId: number) {
    return this.builds.getProductQueue(buildId)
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
