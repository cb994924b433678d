/** The game's page: starts the engine and puts the entry component on the Canvas. */
import './module/loading/fetchAhead.ts'

import { getCanvas } from './core/getCanvas.ts'
import { Camera, Engine } from './engine/index.ts'
import { game } from './game.ts'
import { Splash } from './module/loading/Splash.ts'

// The colour of grass: a village whose ground is still on its way is no black screen.
Camera.background = 0xa6d05f
Engine.start()
  .then(() => getCanvas().addComponent(game))
  .catch(Splash.fail)
