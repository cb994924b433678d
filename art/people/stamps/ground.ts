/** What the pictures of stamps stand on and before. They are 400 x 300, and their light comes from the upper left. */
import { at, circle, dim, ellipse, fade, gradAt, grain, line, lit, path, rect, repeat, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { far, WINDOW } from '../cards/backdrop.ts'
import { drawn } from '../cards/scenery.ts'

export const WIDTH = 400
export const HEIGHT = 300

/** The land of the cards is narrower: it is enlarged, with its horizon a little above the middle. */
export const wide = (land: string, up = 104) => far(at(0, -up, land, WIDTH / WINDOW.width), 0.7)

/** Sun in the upper left corner, shade in the lower right one: it binds all that stands in the picture. */
export function light(sunny = '#fff3c4', shade = '#5a3f7a') {
  const tones = gradAt(
    [
      [0, sunny, 0.3],
      [0.45, sunny, 0],
      [0.7, shade, 0],
      [1, shade, 0.2],
    ],
    [0, 0],
    [WIDTH, HEIGHT],
  )
  return rect(0, 0, WIDTH, HEIGHT, tones)
}

/** A wall, and boards that run towards it from y on. */
export const inside = (wall: string, floor: string, y: number) =>
  rect(0, 0, WIDTH, y, fade(lit(wall, 0.35), dim(wall, 0.08))) +
  rect(0, y, WIDTH, HEIGHT - y, fade(lit(floor, 0.15), dim(floor, 0.2))) +
  line(
    repeat(11, i => `M${80 + i * 24} ${y}L${i * 100 - 300} ${HEIGHT}`),
    dim(floor, 0.35),
    1.6,
    { opacity: 0.5 },
  )

/** Across the lower edge. */
export const table = (y: number, colour: string = C.wood) =>
  drawn([
    rect(-10, y, 420, 18, fade(lit(colour, 0.5), lit(colour, 0.25))),
    rect(-10, y + 18, 420, 90, fade(colour, dim(colour, 0.25))),
    at(0, y + 18, grain(400, 40, colour, 'table')),
  ])

export const snow = (count: number, seed: string) => {
  const random = rng(seed)
  return repeat(count, () =>
    circle(random.range(0, WIDTH), random.range(0, HEIGHT), random.range(1.2, 3.4), '#fffdf8', { opacity: 0.9 }),
  )
}

/** A flower's head: six petals of that reach. */
export const blossom = (x: number, y: number, reach: number, colour: string) => {
  const petal = (i: number) =>
    ellipse(0, -reach * 0.62, reach * 0.42, reach * 0.6, i % 2 ? colour : lit(colour, 0.2), {
      transform: `rotate(${i * 60})`,
    })
  return at(x, y, repeat(6, petal) + circle(0, 0, reach * 0.34, C.gold))
}

/** A bowl of rice, or of something else. */
export const bowl = (x: number, y: number, filling = '#fffdf5') =>
  at(
    x,
    y,
    drawn([
      path('M-20 -9Q-12 -24 0 -24Q14 -24 20 -9Z', filling),
      path('M-25 -9H25Q20 14 0 14T-25 -9Z', fade('#fffaf0', '#e2d6c4')),
      line('M-19 4Q0 10 19 4', '#5fa8c4', 2.6),
    ]),
  )
