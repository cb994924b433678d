/** Calls something in every frame of the engine, between `start` and `stop`. */
import { Engine } from '../../engine/index.ts'

export class Frames {
  isRunning = false

  constructor(private readonly step: (seconds: number) => void) {}

  start() {
    this.isRunning = true
    Engine.events.on('update', this.step)
  }

  stop() {
    this.isRunning = false
    Engine.events.off('update', this.step)
  }
}
