/** Players who may fall in love: friends of some years, with a rose each and houses that are large enough. */
import { expect } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { SexType } from '../../rules/love.ts'
import { addIntimacy, beginFriendship, findFriendship } from '../../server/features/friend/friendships.ts'
import { heartOf } from '../../server/features/love/hearts.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { raiseMainHouse, stage } from '../../tools/client/staging.ts'

export const ROSE = 10025101

/** They become friends, and each gets a rose. */
export async function courting(one: TestPlayer, other: TestPlayer) {
  await stage(one.client, player => {
    if (!findFriendship(player, player.role.id, other.roleId)) beginFriendship(player, other.roleId)
    addIntimacy(player, other.roleId, 60)
    for (const [each, sex] of [
      [player, SexType.woman],
      [player.player(other.roleId)!, SexType.man],
    ] as const) {
      raiseMainHouse(each, 10)
      heartOf(each, each.role.id).sex ||= sex
      if (each.count(ROSE) === 0) each.give([{ itemNo: ROSE, itemNum: 1 }])
    }
  })
}

export async function propose(one: TestPlayer, other: TestPlayer) {
  await courting(one, other)
  expect((await one.client.request(CSProtos.LoveInvite, { roleId: other.roleId, type: 1 })).errorCode).toBe(0)
}
