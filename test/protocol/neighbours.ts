/** Several players on one server, and the steps that tests of friendship share. */
import { expect } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

export async function neighbours(count: number, features: Feature[] = []) {
  const server = await startServer({ passwordCost: 4, features: [staging, ...features] })
  const players: TestPlayer[] = []
  for (let i = 0; i < count; i++) players.push(await server.play(`neighbour${i}`))
  return { server, players }
}

export async function befriend(applicant: TestPlayer, other: TestPlayer) {
  const applied = await applicant.client.request(CSProtos.InviteFriend, { roleId: other.roleId })
  const agreed = await other.client.request(CSProtos.AgreeFriend, { roleId: applicant.roleId })
  expect([applied.errorCode, agreed.errorCode]).toEqual([0, 0])
}

/** Gives the `onlyId` of each new card. */
export async function deal({ client }: TestPlayer, cardIds: number[]) {
  await stage(client, player => giveCards(player, cardIds))
  const { card } = await client.request(CSProtos.CardData, {})
  return card
    .filter(each => !each.borrowId)
    .slice(-cardIds.length)
    .map(each => each.onlyId)
}
