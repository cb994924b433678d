/** Every prefab of the game. */
import type { Family } from './Family.ts'
import { HOUSE } from './house/index.ts'
import { LOADING } from './loading/index.ts'
import { MAP_WIDGETS } from './map/index.ts'
import { SPARKS } from './sparks/index.ts'
import { START_VIDEO } from './video/index.ts'

export const FAMILIES: Family[] = [LOADING, SPARKS, MAP_WIDGETS, HOUSE, START_VIDEO]
