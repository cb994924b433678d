/** What is left of houses: walls whose top has crumbled. Low enough to lie behind everything else. */
import { sprite } from '../../house/index.ts'
import { at, dim, fade, lit, mix, type Pt, path, poly, type Random, repeat, rng } from '../../kit/index.ts'
import { type Frame, frame } from '../../kit/iso.ts'
import { C } from '../../palette.ts'
import { stone, tuft } from '../../props/index.ts'

const PLASTER = '#efdcb8'
const BRICK = '#d78a66'

type Direction = 'x' | 'y'
/** Walls along x face the sun. */
export const inSun = (colour: string) => colour
export const inShade = (colour: string) => dim(colour, 0.2)

interface Wall {
  along: Direction
  /** On which line of the other direction it stands, and from where to where it runs. */
  line: number
  from: number
  to: number
  /** Its height in pixels, from one end to the other. */
  tops: number[]
}

/** A thick wall: its broken top is bare brick, and here and there the plaster has come off. */
export function wall(f: Frame, { along, line, from, to, tops }: Wall, random: Random) {
  const tint = along === 'x' ? inSun : inShade
  const place = (share: number, z: number): Pt => {
    const far = from + (to - from) * share
    return along === 'x' ? f(far, line, z) : f(line, far, z)
  }
  const face = [place(0, 0), ...tops.map((z, i) => place(i / (tops.length - 1), z)), place(1, 0)]
  const thickness = face.slice(1, -1).map(([x, y]): Pt => [x + (along === 'x' ? 9 : -9), y - 4.5])
  const brick = (share: number, z: number) => {
    const end = share + 0.15 / (to - from)
    const corners = [place(share, z), place(end, z), place(end, z + 5.4), place(share, z + 5.4)]
    return path(poly(corners), tint(BRICK), { opacity: 0.85 })
  }
  const places = Math.max(1, Math.round((to - from) * 1.6))
  const bare = repeat(places, i => {
    const share = Math.min(0.72, (i + random.range(0.15, 0.6)) / places)
    const z = random.range(3, Math.max(4, Math.min(...tops) - 14))
    return brick(share, z) + brick(share + 0.08 / (to - from), z + 7)
  })
  return (
    path(poly([face[0], ...thickness, face.at(-1)!]), tint(mix(BRICK, PLASTER, 0.6))) +
    path(poly(face), fade(tint(lit(PLASTER, 0.2)), mix(tint(PLASTER), '#b98a5b', 0.4))) +
    bare
  )
}

const FALLING = [34, 35, 25, 24, 14, 13, 6]
/** One wall, as long as a tile. */
export function ruinWall(along: Direction, seed: number) {
  const f = frame(1, 1)
  const place = (far: number): Pt => (along === 'x' ? f(far, 0.92) : f(0.92, far))
  const [[stoneX, stoneY], [grassX, grassY]] = [place(0.86), place(0.4)]
  const overgrown =
    at(stoneX, stoneY + 4, stone(0.6)) +
    at(grassX, grassY + 5, tuft(1.1, C.leaf)) +
    at(grassX + 14, grassY + 10, tuft(0.8))
  const tops = along === 'x' ? FALLING : FALLING.toReversed()
  return sprite(wall(f, { along, line: 0.92, from: 0, to: 1, tops }, rng(seed + 340)) + overgrown)
}
