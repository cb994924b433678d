/** Lets a test act on its player inside the server, in place of redeeming a gift code. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { Player } from '../../server/game/Player.ts'
import { MAIN_HOUSE } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'

type Act = (player: Player) => void

const acts = new Map<string, Act>()

/** For the `features` of `startServer`. */
export const staging: Feature = {
  handlers: {
    GameUserCode(turn, { code }) {
      acts.get(code)?.(turn)
      return {}
    },
  },
}

export async function stage(client: TestClient, act: Act) {
  const code = String(acts.size)
  acts.set(code, act)
  const { errorCode } = await client.request(CSProtos.GameUserCode, { code })
  if (errorCode !== 0) throw new Error(`The act was refused with code ${errorCode}`)
}

export function raiseMainHouse(player: Player, level: number) {
  const [house] = buildingsOfKind(player, MAIN_HOUSE)
  house.buildNo = Object.values(tables.Building).find(row => row.building === MAIN_HOUSE && row.level === level)!.id
  player.emit('buildingFinished', { buildId: house.buildId, kind: MAIN_HOUSE, level })
}
