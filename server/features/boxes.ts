/** A box opens as it is given: one entry of its `RandomBox` row for each box. */
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf, sumUp } from '../game/items.ts'
import { Refusal } from '../Refusal.ts'

/** Each is drawn by itself while all other players wait. */
const MOST_AT_ONCE = 10_000

export const boxes: Feature = {
  takesOver: {
    wants: item => item.id in tables.RandomBox,
    receive({ dice, give, push }, { itemNo, itemNum }, cause) {
      if (itemNum > MOST_AT_ONCE) throw new Refusal()
      const draw = () => dice.pick(tables.RandomBox[itemNo].list, entry => entry.weight)
      const itemList = sumUp(itemsOf(Array.from({ length: itemNum }, draw)))
      give(itemList, cause)
      push(SCProtos.PackBoxItem, { itemList })
    },
  },
}
