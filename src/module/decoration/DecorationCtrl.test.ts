/** What a purchase of a rare building leaves behind, whichever window is open by then. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { DecorationCtrl } from './DecorationCtrl.ts'
import { DecorationData } from './DecorationData.ts'

// Sends a successful RechargeResult for one of two decorations on offer and then reads the
// BuildMake red points of both. No window is opened here, so the mark has to come from the handler
// that DecorationCtrl registers in init.
test('the catalogue marks the building whose blueprint was bought, and no other', () => {
  freshClient({}, [RedPointManager, buildData, DecorationCtrl])
  // The comparison needs two decorations on offer at the start.
  const [bought, other] = DecorationData.getAllDecorationDatas()
  EventManager.sendEvent(EventType.RechargeResult, { id: bought.rechargeid, success: true })
  // The red points are keyed by the kind of building and not by its row, hence the lookup.
  const isMarked = ({ building }: { building: number }) =>
    RedPointManager.getRedPoint(RedPointType.BuildMake, buildData.getBuildingConf(building)!.building)
  expect([bought, other].map(isMarked)).toEqual([1, 0])
})
