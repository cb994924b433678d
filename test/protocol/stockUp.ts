/** Lets a test give itself items. */
import type { Items } from '../../server/game/Inventory.ts'
import { stage } from '../../tools/client/staging.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'

/** Counts by item number; the server has the feature `staging`. Afterwards `received` holds just what this has brought. */
export async function stockUp(client: TestClient, counts: Record<number, number>) {
  const items: Items = Object.entries(counts).map(([itemNo, itemNum]) => ({ itemNo: Number(itemNo), itemNum }))
  client.received.length = 0
  await stage(client, ({ give }) => give(items))
}
