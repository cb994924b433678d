/** Couples: proposals and their answers, and parting. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ChatType, loveNews, proposalLine } from '../../../rules/chat.ts'
import { LoveDivorceType, LoveInviteType, SexType } from '../../../rules/love.ts'
import { setting } from '../../../tables/setting.ts'
import type { Feature } from '../../game/Feature.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { writeToFriend } from '../chat.ts'
import { addIntimacy, findFriendship, tellBoth } from '../friend/friendships.ts'
import { findVillager, isOnline } from '../friend/villagers.ts'
import { renewRoom } from '../houseDress.ts'
import { findProposal, heartOf, loverIdOf, loverOf } from './hearts.ts'

const CODE = {
  sex: { unknown: 1, settled: 2 },
  invite: {
    intimacy: 1,
    hasLover: 2,
    isTaken: 3,
    waiting: 4,
    rose: 5,
    sameSex: 6,
    locked: 7,
    noSex: 8,
    resting: 9,
    ownHouse: 10,
    kind: 11,
  },
  answer: 1,
  divorce: { single: 1, price: 2, notMissing: 3 },
}
const OPENING_LEVEL = setting('loveOpeningLevel')
const [ROSE, ROSES] = setting('proposalCost')
const [PRICE_ITEM, PRICE] = setting('divorcePrice')
const INTIMACY_LOST = setting('divorceIntimacy')
const REST = setting('divorcePause')
const INTIMACY_NEEDED = setting('proposalIntimacy')
const DAY = 86400
const DAYS_MISSING = 7

const ownHeart = (player: Player) => heartOf(player, player.role.id)

export const love: Feature = {
  /** Nobody has answered in time. */
  catchUp(player, until) {
    const proposal = player.records.get('heart', player.role.id)?.proposal
    if (proposal && proposal.endsAt <= until) turnDown(player)
  },

  on: {
    friendshipEnded(player, { roleId }) {
      if (loverIdOf(player, player.role.id) === roleId) part(player, loverOf(player)!)
      if (ownHeart(player).proposal?.to === roleId) turnDown(player)
      if (heartOf(player, roleId).proposal?.to === player.role.id) turnDown(player.player(roleId)!)
    },
  },

  handlers: {
    LoveData(player) {
      const heart = ownHeart(player)
      tellNews(player)
      const proposals = heart.suitors.flatMap(roleId => {
        const proposal = findProposal(player, roleId, player.role.id)
        return proposal ? [{ roleId, type: LoveInviteType.normal, time: proposal.endsAt }] : []
      })
      return {
        loveList: proposals,
        loveId: heart.loverId,
        sex: heart.sex,
        loveTime: heart.since,
        inviteId: heart.proposal?.to,
        cdTime: heart.restsUntil,
      }
    },

    LoveSetSex(player, { sex }) {
      const heart = ownHeart(player)
      if (sex !== SexType.man && sex !== SexType.woman) throw new Refusal(CODE.sex.unknown)
      if (heart.loverId || heart.proposal || heart.suitors.length > 0) throw new Refusal(CODE.sex.settled)
      heart.sex = sex
      return { sex }
    },

    LoveInvite(player, { roleId, type }) {
      checkProposal(player, roleId)
      if (type !== LoveInviteType.normal) throw new Refusal(CODE.invite.kind)
      const other = player.player(roleId)!
      // Two who propose to each other have both said yes: the second rose is not needed.
      if (findProposal(player, roleId, player.role.id)) unite(player, other)
      else propose(player, other)
      return { roleId }
    },

    LoveAgreeInvite(player, { roleId }) {
      unite(player, suitorOrRefuse(player, roleId))
      return {}
    },

    /** The rose was a present, and stays one. */
    LoveRefuseInvite(player, { roleId }) {
      const suitor = suitorOrRefuse(player, roleId)
      endProposal(suitor)
      tellAnswer(suitor, { roleId: player.role.id, isYes: false })
      announce(player, roleId, loveNews(ChatType.Refuse))
      return {}
    },

    LoveDivorce(player, { type }) {
      const lover = loverOf(player)
      if (!lover) throw new Refusal(CODE.divorce.single)
      if (type === LoveDivorceType.miss) {
        if (!isMissing(lover)) throw new Refusal(CODE.divorce.notMissing)
      } else {
        player.take([{ itemNo: PRICE_ITEM, itemNum: PRICE }], { orRefuse: CODE.divorce.price })
        addIntimacy(player, lover.role.id, -INTIMACY_LOST)
        tellBoth(player, lover.role.id)
      }
      part(player, lover)
      announce(player, lover.role.id, loveNews(ChatType.Relieve))
      return {}
    },
  },
}

function checkProposal(player: Player, roleId: number) {
  const codes = CODE.invite
  const friendship = findFriendship(player, player.role.id, roleId)
  if (!friendship || friendship.intimacy < INTIMACY_NEEDED) throw new Refusal(codes.intimacy)
  const other = player.player(roleId)!
  const [heart, theirs] = [ownHeart(player), ownHeart(other)]
  if (heart.loverId) throw new Refusal(codes.hasLover)
  if (theirs.loverId) throw new Refusal(codes.isTaken)
  if (heart.proposal) throw new Refusal(codes.waiting)
  if (player.count(ROSE) < ROSES && !findProposal(player, roleId, player.role.id)) throw new Refusal(codes.rose)
  if (heart.sex && heart.sex === theirs.sex) throw new Refusal(codes.sameSex)
  if (mainHouseLevel(other) < OPENING_LEVEL) throw new Refusal(codes.locked)
  if (!heart.sex || !theirs.sex) throw new Refusal(codes.noSex)
  if (heart.restsUntil > player.now) throw new Refusal(codes.resting)
  if (mainHouseLevel(player) < OPENING_LEVEL) throw new Refusal(codes.ownHouse)
}

function propose(player: Player, other: Player) {
  const { id } = player.role
  const endsAt = player.now + DAY
  player.take([{ itemNo: ROSE, itemNum: ROSES }])
  ownHeart(player).proposal = { to: other.role.id, endsAt }
  ownHeart(other).suitors.push(id)
  other.push(SCProtos.LoveInviteNotify, { invite: { roleId: id, type: LoveInviteType.normal, time: endsAt } })
  announce(player, other.role.id, proposalLine(endsAt))
}

/** Opened first: a proposal that has lapsed ends with that. */
function suitorOrRefuse(player: Player, roleId: number) {
  const suitor = player.player(roleId)
  if (!suitor || !findProposal(player, roleId, player.role.id)) throw new Refusal(CODE.answer)
  return suitor
}

/** All other proposals from and to both end with it. */
function unite(player: Player, suitor: Player) {
  endProposal(suitor)
  for (const one of [player, suitor]) {
    if (endProposal(one)) returnRose(one)
    for (const roleId of [...ownHeart(one).suitors]) turnDown(one.player(roleId)!)
  }
  Object.assign(ownHeart(player), { loverId: suitor.role.id, since: player.now })
  Object.assign(ownHeart(suitor), { loverId: player.role.id, since: player.now })
  renewRoom(player)
  // The reply to a proposal would hide the answer that came before it.
  player.pushAfterReply(SCProtos.LoveAgreeNotify, { loveId: suitor.role.id, loveTime: player.now })
  tellAnswer(suitor, { roleId: player.role.id, isYes: true })
  announce(player, suitor.role.id, loveNews(ChatType.Agree))
}

/** Gives to whom it went, if there was one. */
function endProposal(suitor: Player) {
  const heart = ownHeart(suitor)
  const to = heart.proposal?.to
  if (!to) return
  delete heart.proposal
  const theirs = heartOf(suitor, to)
  theirs.suitors = theirs.suitors.filter(roleId => roleId !== suitor.role.id)
  return to
}

/** The proposal ends without an answer of its own, so the rose goes back. */
function turnDown(suitor: Player) {
  const roleId = endProposal(suitor)
  if (!roleId) return
  returnRose(suitor)
  tellAnswer(suitor, { roleId, isYes: false })
}

const returnRose = ({ give }: Player) => give([{ itemNo: ROSE, itemNum: ROSES }], { isRefund: true })

function tellAnswer(suitor: Player, news: { roleId: number; isYes: boolean }) {
  const heart = ownHeart(suitor)
  heart.news = news
  if (isOnline(findVillager(suitor, suitor.role.id)!, suitor.now)) tellNews(suitor)
}

/** Behind the reply: at the login, the client has to know its state before what has changed it. */
function tellNews(player: Player) {
  const heart = ownHeart(player)
  const { news, loverId, since } = heart
  delete heart.news
  if (news?.isYes && loverId === news.roleId) {
    player.pushAfterReply(SCProtos.LoveAgreeNotify, { loveId: loverId, loveTime: since })
  }
  if (news && !news.isYes) player.pushAfterReply(SCProtos.LoveRefuseNotify, { roleId: news.roleId })
}

function part(player: Player, lover: Player) {
  const cdTime = player.now + REST
  for (const one of [player, lover]) {
    Object.assign(ownHeart(one), { loverId: 0, since: 0, restsUntil: cdTime })
    one.push(SCProtos.LoveDivorceNotify, { cdTime })
  }
  renewRoom(player)
  renewRoom(lover)
}

/** In the conversation of both: it was not the player who wrote it. */
function announce(player: Player, otherId: number, text: string) {
  player.tell(player.role.id, SCProtos.SendFriendChat, writeToFriend(player, otherId, text))
}

function isMissing({ role, records, now }: Player) {
  const villager = records.get('villager', role.id)!
  return !isOnline(villager, now) && now - villager.seenAt >= DAYS_MISSING * DAY
}
