/** Asks for a player's stored state again, on the same connection. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import type { TestPlayer } from './Door.ts'

export function stateOf({ client, login: { roleId, roleToken } }: TestPlayer) {
  return client.request(CSProtos.PlayerInfo, { roleId, roleToken })
}
