/** Leaves, flowers and ears of grain, the small growing things on many icons. */
import { at, circle, dim, ellipse, g, line, lit, path, repeat } from '../../kit/index.ts'
import { leaf as outline } from '../../nature/leaves.ts'
import { C } from '../../palette.ts'
import { ball, flat } from './shade.ts'

/** A painted leaf that starts at (x, y) and points along `angle` (0 = right, 90 = down). */
export const leaf = (x: number, y: number, length: number, angle: number, colour: string = C.leaf) =>
  at(
    x,
    y,
    path(outline(0, 0, length, 0), flat(colour)) +
      line(`M${length * 0.12} 0H${length * 0.78}`, dim(colour, 0.4), 1.8, { opacity: 0.6 }),
    1,
    angle,
  )

/** Five round petals and a yellow heart. */
export const flower = (x: number, y: number, radius: number, colour: string, heart: string = C.gold) =>
  at(
    x,
    y,
    repeat(5, i => {
      const turn = (i * 72 - 90) * (Math.PI / 180)
      return circle(Math.cos(turn) * radius * 0.58, Math.sin(turn) * radius * 0.58, radius * 0.47, ball(colour))
    }) + circle(0, 0, radius * 0.3, heart),
  )

/** A full peony: three rings of petals. */
export const peony = (x: number, y: number, radius: number, colour: string) => {
  const ring = (count: number, reach: number, size: number, shade: string, start: number) =>
    repeat(count, i => {
      const turn = ((i / count) * 360 + start) * (Math.PI / 180)
      return circle(Math.cos(turn) * reach, Math.sin(turn) * reach, size, shade)
    })
  return at(
    x,
    y,
    g([
      ring(7, radius * 0.66, radius * 0.36, dim(colour, 0.12), 0),
      ring(5, radius * 0.4, radius * 0.34, colour, 20),
      ring(3, radius * 0.16, radius * 0.26, lit(colour, 0.35), 50),
      circle(0, 0, radius * 0.15, C.gold),
    ]),
  )
}

/** Grains in pairs along a stalk that leaves (x, y) along `angle`. */
export const ear = (x: number, y: number, angle: number, colour: string, grains = 5, size = 8) =>
  at(
    x,
    y,
    line(`M0 0H${grains * size * 1.05}`, dim(colour, 0.2), 3) +
      repeat(grains, i => {
        const along = (i + 0.6) * size * 1.05
        const grain = (side: number) =>
          at(along, side * size * 0.48, ellipse(0, 0, size * 0.82, size * 0.5, ball(colour)), 1, side * -32)
        return grain(-1) + grain(1)
      }) +
      at(grains * size * 1.08 + size * 0.5, 0, ellipse(0, 0, size * 0.8, size * 0.46, ball(colour))),
    1,
    angle,
  )
