/** The chat: numbered world channels, and talk between friends. What was said survives a restart. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import {
  HOME_SHARE,
  isTypedLine,
  PRIVATE_LINES,
  readCardShare,
  readFriendNotice,
  readProposal,
  type SharedCard,
} from '../../rules/chat.ts'
import { setting } from '../../tables/setting.ts'
import type { Feature } from '../game/Feature.ts'
import { isHeard, type News } from '../game/isHeard.ts'
import type { Player, Surroundings } from '../game/Player.ts'
import { Refusal } from '../Refusal.ts'
import { cardsOf } from './card/cards.ts'
import { circleOf } from './friend/circle.ts'
import { findFriendship } from './friend/friendships.ts'
import { findProposal } from './love/hearts.ts'

type Line = Proto.Chat.ChatData

declare module '../store/Stored.ts' {
  interface Stored {
    /** By channel, from 1. */
    channelLines: { lines: Line[] }
    /** By channel: who hears it. Beside the lines, so that a coming player rewrites no talk. */
    channelMembers: { roleIds: number[] }
    /** By both role ids, the lower one first. */
    conversation: { lines: Line[] }
    /** By role id. */
    chatter: Chatter
  }
}

interface Chatter {
  channelId: number
  /** The last typed line on a world channel. */
  saidAt: number
  /** What was sent since the minute began. */
  minute: { start: number; shares: number; privateLines: number }
  /** Private lines that may not have reached the player. */
  unheard?: Unheard
}

interface Unheard extends News {
  /** By their writer. */
  counts: Record<number, number>
}

const CHANNELS = [1, 2, 3, 4, 5]
const MOST_MEMBERS = setting('chatMostMembers')
const CROWDED = setting('chatCrowdedFrom')
const COOL_DOWN = setting('chatPause')
const WORLD_LINES = setting('chatMostLines')
const MOST_CHARACTERS = setting('chatMostCharacters')
const NOTICES = [...setting('friendNoticesOfMen'), ...setting('friendNoticesOfOthers')]

/** Seconds by which two lines may draw nearer to each other on their way. */
const LEEWAY = 1
const MINUTE = 60
const SHARES_A_MINUTE = 10
/** One share may go to fifty friends at once. */
const PRIVATE_LINES_A_MINUTE = 120

export const chat: Feature = {
  handlers: {
    ChatData: player => ({ channelId: enterChannel(player), channel: CHANNELS.map(channelId => ({ channelId })) }),

    SendChannelChat(player, { text }) {
      const channelId = enterChannel(player)
      const chatter = chatterOf(player)
      if (isTypedLine(text, MOST_CHARACTERS)) {
        if (player.now - chatter.saidAt < COOL_DOWN - LEEWAY) throw new Refusal('tooFast')
        chatter.saidAt = player.now
      } else {
        if (!isShare(player, text) && !isNotice(text)) throw new Refusal('text')
        if (++minuteOf(player).shares > SHARES_A_MINUTE) throw new Refusal('tooFast')
      }
      const line = lineOf(player, text)
      keep(linesOf(player, channelId), line, WORLD_LINES)
      for (const roleId of membersOf(player, channelId)) {
        if (roleId !== player.role.id) player.tell(roleId, SCProtos.SendChannelChat, line)
      }
      player.emit('worldChatSent', {})
      return line
    },

    SendFriendChat(player, { targetId, text }) {
      if (!findFriendship(player, player.role.id, targetId)) throw new Refusal('noFriend')
      if (!isTypedLine(text, MOST_CHARACTERS) && !isShare(player, text)) throw new Refusal('text')
      if (++minuteOf(player).privateLines > PRIVATE_LINES_A_MINUTE) throw new Refusal('tooFast')
      return writeToFriend(player, targetId, text)
    },

    CutChannel(player, { channelId }) {
      if (!CHANNELS.includes(channelId)) throw new Refusal('noChannel')
      const current = enterChannel(player)
      if (channelId === current) return { channelId }
      if (membersOf(player, channelId).length >= MOST_MEMBERS) throw new Refusal('channelFull')
      leaveChannel(player, player.role.id)
      chatterOf(player).channelId = channelId
      return { channelId: enterChannel(player) }
    },

    ChatRecord(player) {
      const { friends, blocked } = circleOf(player, player.role.id)
      pushUnheard(player)
      return {
        worldList: linesOf(player, enterChannel(player)).filter(({ roleId }) => !blocked.includes(roleId)),
        friendList: friends.flatMap(({ roleId }) => conversationOf(player, player.role.id, roleId)),
      }
    },
  },

  afterRequest({ records, role }, requestId) {
    const chatter = records.get('chatter', role.id)
    if (chatter?.unheard && isHeard(chatter.unheard, requestId, CSProtos.ChatRecord)) delete chatter.unheard
  },

  left: leaveChannel,

  on: {
    /** Should they become friends again, they begin anew. */
    friendshipEnded(player, { roleId }) {
      conversationOf(player, player.role.id, roleId).length = 0
      delete chatterOf(player).unheard?.counts[roleId]
      delete chatterOf(player, roleId).unheard?.counts[player.role.id]
    },
  },
}

/** Also for what the game itself has to say between two friends. */
export function writeToFriend(player: Player, targetId: number, text: string) {
  const line = lineOf(player, text, targetId)
  const isOpenProposal = (each: Line) => {
    const endsAt = readProposal(each.text)
    return endsAt > 0 && findProposal(player, each.roleId, each.targetId)?.endsAt === endsAt
  }
  keep(conversationOf(player, player.role.id, targetId), line, PRIVATE_LINES, isOpenProposal)
  player.tell(targetId, SCProtos.SendFriendChat, line)
  const reader = chatterOf(player, targetId)
  reader.unheard ??= { counts: {}, isPushed: true }
  reader.unheard.counts[player.role.id] = (reader.unheard.counts[player.role.id] ?? 0) + 1
  return line
}

/** The client marks what is pushed as unread; the record that follows shows each line once. */
function pushUnheard(player: Player) {
  const { id } = player.role
  const { unheard } = chatterOf(player)
  if (!unheard || unheard.isPushed) return
  for (const [writer, count] of Object.entries(unheard.counts)) {
    const roleId = Number(writer)
    if (!findFriendship(player, id, roleId)) continue
    const theirs = conversationOf(player, id, roleId).filter(line => line.roleId === roleId)
    for (const line of theirs.slice(-count)) player.push(SCProtos.SendFriendChat, line)
  }
}

/** The player's channel, which he hears from now on. Newcomers go where there is room. */
function enterChannel(player: Player) {
  const chatter = chatterOf(player)
  chatter.channelId ||= CHANNELS.find(id => membersOf(player, id).length < CROWDED) ?? CHANNELS[0]
  const members = membersOf(player, chatter.channelId)
  if (!members.includes(player.role.id)) members.push(player.role.id)
  return chatter.channelId
}

function leaveChannel(surroundings: Surroundings, roleId: number) {
  const channelId = surroundings.records.get('chatter', roleId)?.channelId
  if (!channelId) return
  const members = membersOf(surroundings, channelId)
  if (members.includes(roleId)) members.splice(members.indexOf(roleId), 1)
}

function isShare(player: Player, text: string) {
  if (text === HOME_SHARE) return true
  const shared = readCardShare(text)
  if (!shared) return false
  const { cardId, cardLv, cardExp, cardStar } = shared
  // It may have learnt something at work since the player looked.
  const hasReached = (card: SharedCard) =>
    card.cardStar >= cardStar && (card.cardLv > cardLv || (card.cardLv === cardLv && card.cardExp >= cardExp))
  return cardsOf(player).some(card => card.cardId === cardId && hasReached(card))
}

const isNotice = (text: string) => NOTICES.includes(readFriendNotice(text) ?? 0)

function lineOf({ role, now }: Player, text: string, targetId = 0): Line {
  const { nickName, level, icon, iconFrame } = role.record
  return { roleId: role.id, targetId, text, time: now, nickName, level, icon, iconFrame }
}

/** The oldest line goes that nobody has to answer. */
function keep(lines: Line[], line: Line, most: number, mustStay: (line: Line) => boolean = () => false) {
  lines.push(line)
  while (lines.length > most)
    lines.splice(
      lines.findIndex(each => !mustStay(each)),
      1,
    )
}

function minuteOf(player: Player) {
  const chatter = chatterOf(player)
  if (player.now - chatter.minute.start >= MINUTE) {
    chatter.minute = { start: player.now, shares: 0, privateLines: 0 }
  }
  return chatter.minute
}

const chatterOf = ({ records, role }: Player, roleId = role.id) =>
  records.ensure('chatter', roleId, () => ({
    channelId: 0,
    saidAt: 0,
    minute: { start: 0, shares: 0, privateLines: 0 },
  }))

const linesOf = ({ records }: Surroundings, channelId: number) =>
  records.ensure('channelLines', channelId, () => ({ lines: [] })).lines

const membersOf = ({ records }: Surroundings, channelId: number) =>
  records.ensure('channelMembers', channelId, () => ({ roleIds: [] })).roleIds

function conversationOf({ records }: Surroundings, oneId: number, otherId: number) {
  const key = `${Math.min(oneId, otherId)}-${Math.max(oneId, otherId)}`
  return records.ensure('conversation', key, () => ({ lines: [] })).lines
}
