/** Everything with wheels. */
export { DELIVERY } from './delivery.ts'
export { type Dir, oblong, type Rig, rig } from './rig.ts'
export { coat, loco, locoWithoutCoat, TRAIN_COLOURS, tintOf, wagon } from './train.ts'
export { truck } from './truck.ts'
