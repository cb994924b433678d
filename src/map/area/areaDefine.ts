/** How far an area is, and why it cannot be reclaimed yet. The server uses both too. */
export { AreaLimitCode } from '../../rules/area/AreaLimitCode.ts'
export { AreaStatus } from '../../rules/area/AreaStatus.ts'
