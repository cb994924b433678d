/** Light: white pictures that a layer tints, and the layers that are made of them most often. */
import { circle, lit, path, radial, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Layer } from '../making/Effect.ts'
import { flare, glide, keys } from '../making/motions.ts'
import { haze, plain } from './pictures.ts'

/** Pure white, so that a tint comes out as itself. */
export const TINTABLE = '#ffffff'
export const SUNLIGHT = lit(C.gold, 0.7)

/** Opacities from the middle to the rim, at equal distances. */
const falloff = (...opacities: number[]) =>
  radial(opacities.map((opacity, i) => [i / (opacities.length - 1), TINTABLE, opacity]))

/** Every light is drawn this wide and scaled to the size that is asked for. */
const DRAWN = 200
const sized = (width: number, light: Layer, layer: Layer): Layer => ({
  ...layer,
  children: [{ ...light, scale: width / DRAWN, additive: layer.additive }],
})

export const glow = (width: number, tint: string, layer: Layer = {}) =>
  sized(width, { picture: haze(circle(0, 0, 100, falloff(1, 0.92, 0.68, 0.36, 0.11, 0)), DRAWN), tint }, layer)

/** They are faint in the middle, where something is to be seen. */
export function rays(width: number, tint: string, layer: Layer = {}) {
  const fade = radial(
    [0, 0.3, 0.8, 0.4, 0].map((opacity, i) => [i / 4, TINTABLE, opacity]),
    0.5,
    1,
    1,
  )
  const ray = (half: number, length: number) => path(`M0 0L${-half} ${-length}H${half}Z`, fade)
  const star = repeat(10, i => turned(i * 36, ray(13, 100)) + turned(i * 36 + 18, ray(5, 76)))
  return sized(width, { picture: plain(star, DRAWN), tint }, layer)
}

/** A ring that widens to `width` and fades. */
export function ripple(width: number, tint: string, { lasts = 0.6, ...layer }: Layer = {}) {
  const ring =
    circle(0, 0, 96, falloff(0, 0, 0, 0, 0.12, 0.5)) +
    circle(0, 0, 95, 'none', { stroke: TINTABLE, strokeWidth: width > 450 ? 3 : 8 })
  const alpha = keys([0, 0], [lasts * 0.1, 1], [lasts * 0.45, 0.9], [lasts, 0])
  return sized(width, { picture: plain(ring, DRAWN), tint }, { lasts, scale: glide(0.25, 1, lasts), alpha, ...layer })
}

/** A glow that flares up and is gone. */
export const flash = (width: number, tint: string, { lasts = 0.5, ...layer }: Layer = {}) =>
  glow(width, tint, { lasts, scale: glide(0.5, 1, lasts), alpha: flare(lasts), ...layer })

/** Rays that shoot out, turn a little and are gone. */
export const sunburst = (width: number, tint: string, { lasts = 1, ...layer }: Layer = {}) =>
  rays(width, tint, {
    lasts,
    scale: glide(0.4, 1, lasts * 0.5),
    rotation: glide(0, 24, lasts),
    alpha: flare(lasts),
    ...layer,
  })

/** One colour over the whole screen, however wide that is. */
export const veil = (tint: string, layer: Layer) =>
  sized(8000, { picture: haze(rect(-100, -100, 200, 200, TINTABLE), DRAWN), tint }, layer)
