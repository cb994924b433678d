/** The page `/preview.html`: the village without the game around it. */
import { Engine } from '../engine/index.ts'
import { showVillage } from './showVillage.ts'

Engine.start().then(showVillage)
