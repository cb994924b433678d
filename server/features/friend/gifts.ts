/** Coins, which cost the giver nothing but are limited by the day, and presents, which are used up for intimacy. */
import { intimacyOfPresents } from '../../../rules/friend.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { Item } from '../../../tables/data/items.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { circleOf, FRIEND_RULES, type Friendship } from './circle.ts'
import { addIntimacy, findFriendship, friendshipOrRefuse, tellBoth, tellOfFriends } from './friendships.ts'

export const gifts: Handlers = {
  GiveCoinFriend(player, { roleId }) {
    friendshipOrRefuse(player, roleId)
    // This is the stored array to which `giveCoins` adds, so the length returned below already
    // counts this gift.
    const { givenTo } = dailyOf(player)
    if (givenTo.includes(roleId)) throw new Refusal('twice')
    if (givenTo.length >= FRIEND_RULES.giftsADay) throw new Refusal('limit')
    giveCoins(player, roleId)
    tellBoth(player, roleId)
    return { intimacyGiveCount: givenTo.length }
  },

  GetCoinFriend(player, { roleId }) {
    const friendship = friendshipOrRefuse(player, roleId)
    const daily = dailyOf(player)
    // An empty entry is refused before the limit is looked at, and uses up none of the day's
    // collections.
    if (friendship.coins === 0) throw new Refusal('nothing')
    if (daily.collections >= FRIEND_RULES.collectionsADay) throw new Refusal('limit')
    collectCoins(player, friendship)
    tellOfFriends(player, player.role.id, [roleId])
    return { intimacyGetCount: daily.collections }
  },

  GiveCoinAllFriend(player) {
    const { friends, daily } = circleOf(player, player.role.id)
    // Only as many givers as there are collections left today, the oldest friends first. The coins
    // of the others stay waiting.
    const givers = friends.filter(each => each.coins > 0).slice(0, FRIEND_RULES.collectionsADay - daily.collections)
    // With more friends than gifts, those who have given get theirs first.
    const receivers = [...new Set([...givers, ...friends])]
      .filter(each => !daily.givenTo.includes(each.roleId))
      .slice(0, FRIEND_RULES.giftsADay - daily.givenTo.length)
    // A friend can be both giver and receiver. Both lists hold the same stored objects, so the set
    // keeps each friend once, and the player gets one record for each.
    const changed = [...new Set([...givers, ...receivers])].map(each => each.roleId)
    // Nothing has been changed up to here, so a refusal leaves both coins and counters as they
    // were.
    if (changed.length === 0) throw new Refusal('nothing')
    for (const friendship of givers) collectCoins(player, friendship)
    // The receivers were chosen before this loop, because `giveCoins` lengthens `givenTo`, from
    // which the number of remaining gifts is worked out.
    for (const { roleId } of receivers) {
      giveCoins(player, roleId)
      tellOfFriends(player, roleId, [player.role.id])
    }
    // Sent once, after all the changes, so that each record shows the collected coins and the gift
    // together.
    tellOfFriends(player, player.role.id, changed)
    return { intimacyGetCount: daily.collections, intimacyGiveCount: daily.givenTo.length }
  },

  GiveItemFriend(player, { roleId, itemList }) {
    friendshipOrRefuse(player, roleId)
    // Negative amounts are unfit. Zero passes here, but a list that brings no points at all is
    // refused below.
    const areFit = itemList.every(({ itemNo, itemNum }) => FRIEND_RULES.presents.includes(itemNo) && itemNum >= 0)
    const points = intimacyOfPresents(Item, itemList)
    if (!areFit || points === 0) throw new Refusal('unfit')
    // The presents are taken before the intimacy grows, so a player with too few gains nothing.
    player.take(itemList, { orRefuse: 'tooFew' })
    addIntimacy(player, roleId, points)
    tellBoth(player, roleId)
    return {}
  },
}

const dailyOf = (player: Player) => circleOf(player, player.role.id).daily

/**
 * The limits are the caller's to check. The coins wait in the friend's entry for the giver, and
 * each gift adds to them: two uncollected gifts make 200.
 */
function giveCoins(player: Player, friendId: number) {
  dailyOf(player).givenTo.push(friendId)
  findFriendship(player, friendId, player.role.id)!.coins += FRIEND_RULES.coinsOfGift
  addIntimacy(player, friendId, FRIEND_RULES.intimacyOfCoinGift)
}

/**
 * Empties the whole entry as one collection, however many gifts have piled up in it. The amount is
 * given before it is set to zero.
 */
function collectCoins(player: Player, friendship: Friendship) {
  dailyOf(player).collections++
  player.give([{ itemNo: GOLD_ITEM_ID, itemNum: friendship.coins }])
  friendship.coins = 0
}
