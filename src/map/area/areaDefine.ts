/** How far an area is, and why it cannot be reclaimed yet. The server uses both too. */
export { AreaLimitCode, AreaStatus } from '../../../rules/area.ts'
