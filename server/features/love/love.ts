/** Couples: proposals and their answers, and parting. */
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ChatType, loveNews, proposalLine } from '../../../rules/chat.ts'
import { LoveDivorceType, LoveInviteType, SexType } from '../../../rules/love.ts'
import { setting } from '../../../tables/setting.ts'
import type { Feature } from '../../game/Feature.ts'
import { isHeard } from '../../game/isHeard.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { writeToFriend } from '../chat.ts'
import { addIntimacy, findFriendship, tellBoth } from '../friend/friendships.ts'
import { isOnline } from '../friend/villagers.ts'
import { renewRoom } from '../houseDress.ts'
import { type Answer, findProposal, heartOf, loverIdOf, loverOf } from './hearts.ts'

/**
 * Main house level that both sides of a proposal must have reached.
 */
const OPENING_LEVEL = setting('loveOpeningLevel')
const [ROSE, ROSES] = setting('proposalCost')
const [PRICE_ITEM, PRICE] = setting('divorcePrice')
const INTIMACY_LOST = setting('divorceIntimacy')
const REST = setting('divorcePause')
const INTIMACY_NEEDED = setting('proposalIntimacy')
/**
 * In seconds, like `player.now`. It is also how long a proposal waits for its answer.
 */
const DAY = 86400
const DAYS_MISSING = 7

const ownHeart = (player: Player) => heartOf(player, player.role.id)

export const love: Feature = {
  /** Nobody has answered in time. */
  catchUp(player, until) {
    // Read with `get`, so that whoever has no heart record yet is not given one here. A proposal
    // with `endsAt` equal to `until` has lapsed, which matches `findProposal`, where `endsAt` must
    // be later than now.
    const proposal = player.records.get('heart', player.role.id)?.proposal
    if (proposal && proposal.endsAt <= until) callOff(player)
  },

  afterRequest({ records, role }, requestId) {
    const heart = records.get('heart', role.id)
    if (heart?.news && isHeard(heart.news, requestId, CSProtos.LoveData)) delete heart.news
  },

  on: {
    // The player may have been lover, suitor or proposed to, and each tie ends here. An open
    // proposal is called off from its sender's side, so the rose goes back to whoever paid it.
    friendshipEnded(player, { roleId }) {
      if (loverIdOf(player, player.role.id) === roleId) part(player, loverOf(player)!)
      if (ownHeart(player).proposal?.to === roleId) callOff(player)
      if (heartOf(player, roleId).proposal?.to === player.role.id) callOff(player.player(roleId)!)
    },
  },

  handlers: {
    LoveData(player) {
      const heart = ownHeart(player)
      if (heart.news && !heart.news.isPushed) pushAnswer(player, heart.news)
      // `suitors` may still name senders whose proposals have lapsed; `findProposal` gives nothing
      // for those, and they drop out of the list.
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
      if (sex !== SexType.man && sex !== SexType.woman) throw new Refusal('noGender')
      // `checkProposal` compares the sexes only when a proposal is made, so neither may change
      // while one is noted or the couple lasts.
      if (heart.loverId || heart.proposal || heart.suitors.length > 0) throw new Refusal('fixed')
      heart.sex = sex
      return { sex }
    },

    LoveInvite(player, { roleId, type }) {
      checkProposal(player, roleId)
      if (type !== LoveInviteType.normal) throw new Refusal('notOffered')
      const other = player.player(roleId)!
      // Two who propose to each other have both said yes: the second rose is not needed.
      if (findProposal(player, roleId, player.role.id)) unite(player, other)
      else propose(player, other)
      return { roleId }
    },

    // A single player's lover id is 0, so without the test for `roleId > 0` a request with 0 would
    // pass as a repeated yes.
    LoveAgreeInvite(player, { roleId }) {
      // A second yes, after the answer to the first was lost.
      if (roleId > 0 && loverIdOf(player, player.role.id) === roleId) return {}
      unite(player, suitorOrRefuse(player, roleId))
      return {}
    },

    /** The rose was a present, and stays one. */
    LoveRefuseInvite(player, { roleId }) {
      const suitor = suitorOrRefuse(player, roleId)
      // Not `callOff`, which would return the rose and push a refusal from nobody.
      endProposal(suitor)
      tellAnswer(suitor, player, false)
      announce(player, roleId, loveNews(ChatType.Refuse))
      return {}
    },

    LoveDivorce(player, { type }) {
      // Fetched before `part` sets the lover ids to 0, since the announcement still needs the
      // other's id.
      const lover = loverOf(player)
      if (!lover) throw new Refusal('noLover')
      if (type === LoveDivorceType.miss) {
        if (!isMissing(lover)) throw new Refusal('notMissing')
      } else {
        // Paid before anything else changes: a refusal for lack of diamonds leaves intimacy and
        // couple as they were. Leaving a missing lover skips both the price and the loss of
        // intimacy.
        player.take([{ itemNo: PRICE_ITEM, itemNum: PRICE }], { orRefuse: 'diamonds' })
        addIntimacy(player, lover.role.id, -INTIMACY_LOST)
        tellBoth(player, lover.role.id)
      }
      part(player, lover)
      announce(player, lover.role.id, loveNews(ChatType.Relieve))
      return {}
    },
  },
}

/**
 * The first check that fails decides which refusal the player gets, so the order matters.
 */
function checkProposal(player: Player, roleId: number) {
  const friendship = findFriendship(player, player.role.id, roleId)
  if (!friendship || friendship.intimacy < INTIMACY_NEEDED) throw new Refusal('affection')
  const other = player.player(roleId)!
  const [heart, theirs] = [ownHeart(player), ownHeart(other)]
  if (heart.loverId) throw new Refusal('ownLover')
  if (theirs.loverId) throw new Refusal('otherLover')
  if (heart.proposal) throw new Refusal('sentAlready')
  // Whoever answers a waiting proposal with one of their own needs no rose, because `LoveInvite`
  // then unites the two.
  if (player.count(ROSE) < ROSES && !findProposal(player, roleId, player.role.id)) throw new Refusal('items')
  // Two players who have not chosen yet both have 0. Without the first test they would be refused
  // as the same sex, not for the missing choice.
  if (heart.sex && heart.sex === theirs.sex) throw new Refusal('sameGender')
  if (mainHouseLevel(other) < OPENING_LEVEL) throw new Refusal('otherLocked')
  if (!heart.sex || !theirs.sex) throw new Refusal('otherNoGender')
  if (heart.restsUntil > player.now) throw new Refusal('tooSoon')
  if (mainHouseLevel(player) < OPENING_LEVEL) throw new Refusal('locked')
}

function propose(player: Player, other: Player) {
  const { id } = player.role
  const endsAt = player.now + DAY
  // `checkProposal` has already counted the roses.
  player.take([{ itemNo: ROSE, itemNum: ROSES }])
  const heart = ownHeart(player)
  heart.proposal = { to: other.role.id, endsAt }
  delete heart.news
  // A proposal is noted on both sides, in the sender's `proposal` and the receiver's `suitors`.
  // `endProposal` clears both, and a sender has one at a time, so no id stands here twice.
  ownHeart(other).suitors.push(id)
  other.push(SCProtos.LoveInviteNotify, { invite: { roleId: id, type: LoveInviteType.normal, time: endsAt } })
  announce(player, other.role.id, proposalLine(endsAt))
}

/** Opened first: a proposal that has lapsed ends with that. */
function suitorOrRefuse(player: Player, roleId: number) {
  const suitor = player.player(roleId)
  if (!suitor || !findProposal(player, roleId, player.role.id)) throw new Refusal('noProposal')
  return suitor
}

/** All other proposals from and to both end with it. */
function unite(player: Player, suitor: Player) {
  // Ended before the loop, so that `callOff` finds nothing left to refund for the accepted
  // proposal.
  endProposal(suitor)
  for (const one of [player, suitor]) {
    callOff(one)
    // Opening a suitor may already have ended a lapsed proposal; `callOff` then does nothing.
    for (const roleId of [...ownHeart(one).suitors]) callOff(one.player(roleId)!)
  }
  for (const [one, other] of [
    [player, suitor],
    [suitor, player],
  ]) {
    // Set before the answer is told, because `pushAnswer` pushes a yes only if the lover id
    // matches.
    Object.assign(ownHeart(one), { loverId: other.role.id, since: player.now })
    tellAnswer(one, other, true)
  }
  // One call renews the room for both, as each is now the other's lover.
  renewRoom(player)
  announce(player, suitor.role.id, loveNews(ChatType.Agree))
}

/** Tells whether there was one. The friend learns at once that no answer is wanted any more. */
function endProposal(suitor: Player) {
  const heart = ownHeart(suitor)
  const to = heart.proposal?.to
  if (!to) return false
  delete heart.proposal
  const { id: roleId } = suitor.role
  const theirs = heartOf(suitor, to)
  theirs.suitors = theirs.suitors.filter(each => each !== roleId)
  // A time of 0 withdraws the invitation.
  suitor.tell(to, SCProtos.LoveInviteNotify, { invite: { roleId, type: LoveInviteType.normal, time: 0 } })
  return true
}

/** It ends without an answer: the rose goes back, and nobody is said to have refused. */
function callOff(suitor: Player) {
  if (!endProposal(suitor)) return
  suitor.give([{ itemNo: ROSE, itemNum: ROSES }], { isRefund: true })
  suitor.push(SCProtos.LoveRefuseNotify, { roleId: 0 })
}

function tellAnswer(player: Player, other: Player, isYes: boolean) {
  const answer = { roleId: other.role.id, isYes, isPushed: true }
  ownHeart(player).news = answer
  pushAnswer(player, answer)
}

/** Behind the reply: the client has to know its state before what has changed it. */
function pushAnswer(player: Player, { roleId, isYes }: Answer) {
  // A stored yes may be pushed later by `LoveData`. If the couple has parted by then, nothing is
  // pushed.
  const { loverId, since } = ownHeart(player)
  if (!isYes) player.pushAfterReply(SCProtos.LoveRefuseNotify, { roleId })
  else if (loverId === roleId) player.pushAfterReply(SCProtos.LoveAgreeNotify, { loveId: loverId, loveTime: since })
}

function part(player: Player, lover: Player) {
  const cdTime = player.now + REST
  for (const one of [player, lover]) {
    // The pause binds both, whoever left. The lover ids must be 0 before the rooms are renewed, or
    // each would still count the other's pieces.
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
  // Exactly seven days, 604800 seconds, are enough.
  return !isOnline(villager, now) && now - villager.seenAt >= DAYS_MISSING * DAY
}
