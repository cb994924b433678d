/** Everything with wheels. */
export { DELIVERY } from './delivery.ts'
export { type Dir, oblong, type Rig, rig } from './rig.ts'
export { coat, loco, locoWithoutCoat, wagon } from './train.ts'
export { truck } from './truck.ts'
