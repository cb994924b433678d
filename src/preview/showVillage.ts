/** Shows the village's land, to drag and zoom. `?buildings=300&walkers=100` fills it. */
import { Engine } from '../engine/index.ts'
import { addSunlight } from './addSunlight.ts'
import { Village } from './Village.ts'

declare global {
  /** The handle by which tests and the benchmark steer the compiled page. */
  var preview: { engine: typeof Engine; village: Village; rebuild(): Promise<void> }
}

/** Done when the ground can be seen; buildings and walkers follow. */
export async function showVillage() {
  addSunlight()
  void settle(await layGround())
}

async function layGround() {
  const village = await Village.load()
  globalThis.preview = { engine: Engine, village, rebuild }
  await village.map.groundLoaded
  announce('ground')
  return village
}

async function settle(village: Village) {
  const query = new URLSearchParams(location.search)
  await village.settle({ buildings: Number(query.get('buildings')) || 0, walkers: Number(query.get('walkers')) || 0 })
  announce('all')
}

async function rebuild() {
  preview.village.destroy()
  Engine.step(0)
  await settle(await layGround())
}

/** Draws at once, without waiting for the frame's turn. */
function announce(state: 'ground' | 'all') {
  Engine.step(0)
  performance.mark(state)
  document.body.dataset.ready = state
}
