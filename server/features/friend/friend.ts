/** Friends, their gifts, likes and lent cards. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../game/Feature.ts'
import { befriending } from './befriending.ts'
import { borrowing } from './borrowing.ts'
import { circleOf } from './circleOf.ts'
import { finding } from './finding.ts'
import { tellOfFriends } from './friendships.ts'
import { gifts } from './gifts.ts'
import { likes } from './likes.ts'
import { offers, refreshOffers } from './offers.ts'
import { noteLeaving, notePresence } from './presence.ts'
import { ownVillager } from './villagers.ts'

export const friend: Feature = {
  handlers: { ...befriending, ...finding, ...gifts, ...likes, ...offers, ...borrowing },

  newDay(player) {
    // On the first day this makes the record by which others find the role.
    ownVillager(player)
    const circle = circleOf(player, player.role.id)
    const { givenTo, liked } = circle.daily
    circle.daily = { givenTo: [], collections: 0, liked: [] }
    const renewed = circle.friends.map(each => each.roleId).filter(roleId => givenTo.includes(roleId))
    tellOfFriends(player, player.role.id, renewed)
    if (liked.length > 0) player.push(SCProtos.FreindLikeList, { likeList: [] })
  },

  afterRequest(player) {
    notePresence(player)
    refreshOffers(player)
  },

  left: noteLeaving,
}
