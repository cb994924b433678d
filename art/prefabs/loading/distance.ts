/** What lies far behind the village: mountains in mist, terraced hills and woods. y = 0 is the middle of the screen. */
import { at, inLight, numbers, path, repeat } from '../../kit/index.ts'
import { mountains, type Peak, terracedHill } from '../../nature/distance.ts'
import { type Tree, tree } from '../../nature/index.ts'
import { between, downTo, PAGE } from './pageLines.ts'

export const MIST = '#fdf6de'

/** One page of peaks; the outermost ones also stand on its other side, where the next page begins. */
function peaksOf(text: string): Peak[] {
  const peaks = numbers(text).map(([x, rise, reach]): Peak => ({ x, rise, reach }))
  const [first, last] = [peaks[0], peaks.at(-1)!]
  return [{ ...last, x: last.x - PAGE }, ...peaks, { ...first, x: first.x + PAGE }]
}

export function ranges() {
  const far = '110 150 84, 246 232 78, 400 120 96, 566 176 70, 742 252 92, 896 150 76, 1050 214 82, 1290 170 84'
  const near =
    '90 96 80, 210 122 76, 340 70 104, 486 136 80, 650 78 96, 846 128 82, 990 84 100, 1150 142 84, 1310 90 84'
  return (
    mountains({ peaks: peaksOf(far), base: -262, foot: -206, colour: '#a9d3e6', mist: MIST, seed: 'far' }) +
    mountains({ peaks: peaksOf(near), base: -248, foot: -186, colour: '#93cbc9', mist: MIST, seed: 'near' })
  )
}

/** Young rice, flooded fields, and some that are ripe. */
const FIELDS = ['#a5d27a', '#b5dc7c', '#9ccb77', '#cdece8', '#b5dc7c', '#f3e07c', '#a5d27a', '#c6e38a', '#b5dc7c']
const WOODS: [kind: Tree, x: number, size: number][] = [
  ['round', 34, 0.34],
  ['blossom', 74, 0.3],
  ['round', 466, 0.3],
  ['willow', 500, 0.28],
  ['blossom', 538, 0.34],
  ['round', 700, 0.3],
  ['round', 736, 0.24],
  ['blossom', 862, 0.28],
  ['round', 900, 0.36],
  ['round', 1318, 0.28],
  ['blossom', 1358, 0.32],
]

/** Low hills with woods along their foot; some are terraced up to the top. */
export function hills() {
  const low = [-238, -262, -276, -252, -236, -256, -272, -246]
  const hill = (x: number, reach: number, rise: number) => {
    const crown = repeat(3, i =>
      at(x - reach * 0.08 + i * 17 - 18, -217 - rise + (i % 2) * 3, tree(i === 1 ? 'blossom' : 'round', i + 3), 0.26),
    )
    return crown + terracedHill({ x, base: -220, reach, rise, colours: FIELDS, seed: `hill${x}` })
  }
  const woods = WOODS.map(([kind, x, size], i) => at(x, -216 + (i % 3) * 4, tree(kind, i + 2), size))
  const land = path(downTo(-180, low), between('#a6d6a2', '#e2efc4', -280, -200))
  const terraced = [hill(470, 290, 84), hill(300, 286, 132), hill(860, 250, 78), hill(1090, 300, 150)]
  return inLight({ haze: ['#fff6dc', 0.12] }, [land, ...terraced, ...woods])
}
