/** A role's trains as they are stored, with the level and the daily counts that they share. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { TrainState } from '../../../rules/train.ts'
import { rolePart } from '../../game/rolePart.ts'
import { guidedOrder } from './guidedOrder.ts'

export type Train = Omit<Proto.Train.TrainData, 'lv' | 'exp'>
export type Order = Omit<Train, 'id' | 'state' | 'finishTime'>

interface Railway {
  lv: number
  exp: number
  freeTimes: number
  doubleTimes: number
  /** Train n is at index n − 1. */
  trains: Train[]
}

/** The first train is there from the start, since its record carries the level; it waits for the station's repair. */
export const railwayOf = rolePart<Railway>('railway', () => ({
  lv: 1,
  exp: 0,
  freeTimes: 1,
  doubleTimes: 0,
  trains: [{ id: 1, state: TrainState.Waitting, finishTime: 0, ...guidedOrder() }],
}))
