/** The game's page: starts the engine and puts the entry component on the Canvas. */
import { getCanvas } from './core/getCanvas.ts'
import { Engine } from './engine/index.ts'
import { game } from './game.ts'
import { Splash } from './module/loading/Splash.ts'

Engine.start()
  .then(() => getCanvas().addComponent(game))
  .catch(Splash.fail)
