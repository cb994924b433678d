/** Lets a test give itself items, in place of redeeming a gift code. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { Items } from '../../server/game/Inventory.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'

/** For the `features` of `startServer`. */
export const stocking: Feature = {
  handlers: {
    GameUserCode({ give }, { code }) {
      give(JSON.parse(code))
      return {}
    },
  },
}

/** Counts by item number. Afterwards `received` holds just what this has brought. */
export async function stockUp(client: TestClient, counts: Record<number, number>) {
  const items: Items = Object.entries(counts).map(([itemNo, itemNum]) => ({ itemNo: Number(itemNo), itemNum }))
  client.received.length = 0
  const { errorCode } = await client.request(CSProtos.GameUserCode, { code: JSON.stringify(items) })
  if (errorCode !== 0) throw new Error(`The items were refused with code ${errorCode}`)
}
