/** Whom the player loves, whom he has asked, and who has asked him. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { LoveInviteType, SexType } from './LoveDefine.ts'

type Invitation = Proto.Love.inviteData

const DAY = 86400

class LoveModel {
  /** 0 for whoever is single. */
  loverId = 0
  playerSex = SexType.none
  marryTime = 0
  /** The friend who has yet to answer the player's proposal, or 0. */
  inviteId = 0
  /** By the kind of proposal, the setting with its item. */
  readonly inviteTy2Global = new Map([[LoveInviteType.normal, 'proposalCost' as const]])
  /** When the player may propose again after a parting. */
  restsUntil = 0
  private readonly invitations = new Map<number, Invitation>()

  init() {
    this.initData({ loveList: [], loveId: 0, sex: 0, loveTime: 0, inviteId: 0, cdTime: 0 })
  }

  /** The whole state. */
  initData({ loveList, ...state }: Omit<Proto.Love.G2C_LoveData, 'errorCode'>) {
    this.invitations.clear()
    for (const invitation of loveList) this.addInviteData(invitation)
    this.updateLoverData(state)
  }

  /** What a change leaves out stays. */
  updateLoverData({ loveId, sex, loveTime, inviteId, cdTime }: Partial<Proto.Love.G2C_LoveData>) {
    this.loverId = loveId ?? this.loverId
    this.playerSex = sex ?? this.playerSex
    this.marryTime = loveTime ?? this.marryTime
    this.inviteId = inviteId ?? this.inviteId
    this.restsUntil = cdTime ?? this.restsUntil
  }

  get hasLover() {
    return this.loverId !== 0
  }

  get chooseSex() {
    return this.playerSex !== SexType.none
  }

  /** Seconds; the first day counts whole. */
  get marryTotalTime() {
    return Math.max(TimeManager.serverTime - this.marryTime, DAY)
  }

  addInviteData(invitation: Invitation) {
    this.invitations.set(invitation.roleId, invitation)
  }

  delInviteData(roleId: number) {
    this.invitations.delete(roleId)
  }

  /** Nothing for one that has lapsed. */
  getInviteData(roleId: number) {
    const invitation = this.invitations.get(roleId)
    return invitation && invitation.time > TimeManager.serverTime ? invitation : undefined
  }

  getInviteIds() {
    return [...this.invitations.keys()]
  }
}

export const LoveData = new LoveModel()
