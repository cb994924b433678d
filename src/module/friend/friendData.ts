/** The player's circle: other players, the day's coins and likes, lent cards, and the red points of it all. */

import { friendLimits, ROBOT_ROLE_ID } from '../../../rules/friend.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { mainData } from '../main/mainData.ts'
import { FriendTabIndex } from './FriendDefine.ts'
import { FriendLists } from './model/FriendLists.ts'
import { FriendMark } from './model/FriendMark.ts'

const SETTING = { candidatesCoolDown: 16, robotHead: 114 }

const limits = () => friendLimits(ConfigManager.getConfig('Global'))

class FriendModel extends FriendLists {
  private _likeList: number[] = []
  private _shareFriendIdList: number[] = []
  private _intimacyGiveCount = 0
  private _intimacyGetCount = 0
  private readonly _robotRoleIDs = [ROBOT_ROLE_ID]

  override init() {
    super.init()
    this._likeList = []
  }

  get maxFriendNum() {
    return limits().mostFriends
  }

  /** Seconds between two batches of candidates. */
  get changeCDLenght() {
    return mainData.getGlobalConf(SETTING.candidatesCoolDown)?.param2[0] ?? 0
  }

  get intimacyItemNos() {
    return limits().presents
  }

  get RobotHeadIcon() {
    return mainData.getGlobalConf(SETTING.robotHead)?.param1 ?? ''
  }

  getRobotIDs() {
    return [...this._robotRoleIDs]
  }

  isRobot(id: number) {
    return this._robotRoleIDs.includes(id)
  }

  updateIntimacyGiveCount(count: number) {
    this._intimacyGiveCount = count
  }

  updateIntimacyGetCount(count: number) {
    this._intimacyGetCount = count
  }

  isLimitCoinGive() {
    return this._intimacyGiveCount >= limits().giftsADay
  }

  isLimitCoinGet() {
    return this._intimacyGetCount >= limits().collectionsADay
  }

  resetLikeList(list: readonly number[]) {
    this._likeList = [...list]
  }

  addLikeList(id: number) {
    this._likeList.push(id)
  }

  canGiveLike(id: number) {
    return !this._likeList.includes(id)
  }

  initShareFriendList() {
    this._shareFriendIdList = []
  }

  setShareFriendList(selected: boolean, id: number) {
    if (!selected) this._shareFriendIdList = this._shareFriendIdList.filter(each => each !== id)
    else if (!this._shareFriendIdList.includes(id)) this._shareFriendIdList.push(id)
    Log.log('shareFriendIdList', this._shareFriendIdList)
  }

  getShareFriendList() {
    return this._shareFriendIdList
  }

  updateRedPoint() {
    const { Friend } = RedPointType
    const givers = this.isLimitCoinGet() ? [] : this.friendsWithCoins()
    const marked = [...this.getApplyIDs(), ...givers]
    const couldLend = RedPointManager.getRedPoint(Friend, FriendMark.lend) > 0
    RedPointManager.reset(Friend)
    RedPointManager.setRedPoint(Friend, couldLend, FriendMark.lend)
    RedPointManager.setGroup(Friend, FriendTabIndex.friend, marked)
    RedPointManager.update(Friend, Object.fromEntries(marked.map(id => [id, true])))
    RedPointManager.update(Friend, givers.length > 0, FriendMark.collectAll)
  }

  private friendsWithCoins() {
    return [...this._friendList.values()].filter(each => (each.intimacyCoin?.value ?? 0) > 0).map(each => each.roleId)
  }
}

export const friendData = new FriendModel()
