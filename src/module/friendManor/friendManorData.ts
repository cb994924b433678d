/** The village that the player is visiting; at home its role id is 0. */
class VisitedVillage {
  private _roleID = 0
  private _likeNum = 0
  private _awardCount = 0

  init() {
    this._roleID = 0
    this._likeNum = 0
    this._awardCount = 0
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

  setLikeNum(likes: number) {
    this._likeNum = likes
  }

  getLikeNum() {
    return this._likeNum
  }

  setAwardCount(count: number) {
    this._awardCount = count
  }

  getAwardCount() {
    return this._awardCount
  }
}

export const friendManorData = new VisitedVillage()
