/** A whole screen of the game: the land with everything on it, afternoon light, and the buttons over it. */
import sharp, { type Sharp } from 'sharp'
import { doc, png } from '../../art/kit/index.ts'
import { hud } from '../../art/mock/hud.ts'
import { SCREEN, sunlight } from '../../art/mock/village.ts'
import { toPixel } from '../geometry.ts'
import { drawScene } from '../render/scene.ts'
import { building, landSign, ON_WATER } from '../render/things.ts'
import type { Plan } from './plan.ts'
import { opensNext } from './rules.ts'
import { settle } from './village.ts'

const SCALE = 0.75
const MOST_BYTES = 900_000

/** Fewer tones make a smaller file, without the noise that a short list of colours needs. */
async function saveSmall(picture: Sharp, file: string) {
  const { data, info } = await picture.removeAlpha().raw().toBuffer({ resolveWithObject: true })
  const raw = { width: info.width, height: info.height, channels: 3 as const }
  for (const step of [4, 5, 6, 8]) {
    const rounded = data.map(value => Math.min(255, Math.round(value / step) * step))
    const { size } = await sharp(rounded, { raw }).png({ compressionLevel: 9 }).toFile(file)
    if (size <= MOST_BYTES) return size
  }
  throw new Error(`${file} stays larger than ${MOST_BYTES} bytes`)
}

export async function drawVillage(plan: Plan, file: string) {
  const { areas, buildings } = settle(plan)
  const scene = await drawScene({
    view: { ...toPixel(...plan.view), scale: SCALE, width: SCREEN.w, height: SCREEN.h },
    isLocked: area => area > 0 && !areas.includes(area),
    things: [
      ...ON_WATER,
      ...buildings.flatMap(({ building: one, shown }) => building(one, shown)),
      ...plan.life,
      ...opensNext(areas).map(landSign),
    ],
  })
  const over = png(doc(0, 0, SCREEN.w, SCREEN.h, sunlight() + hud(plan.hud)))
  return saveSmall(scene.composite([{ input: over }]), file)
}
