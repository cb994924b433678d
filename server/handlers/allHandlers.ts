/** The handlers of all namespaces. A request without one is refused. */
import type { Handlers } from '../game/Handlers.ts'
import { game } from './game.ts'

export const allHandlers: Handlers = { ...game }
