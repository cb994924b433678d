/**
 * A village between mountains and a river, from the middle of the screen outwards: a higher screen shows more sky and
 * more water. `loadingBG` scrolls the pages of `layout`; clouds and mountains drift by themselves, more slowly.
 */
import type { NodeData } from '../../../src/engine/formats/PrefabData.ts'
import { dim } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { drifting } from '../clips.ts'
import { bright } from '../letters.ts'
import { FOOT, LEFT, label, node, picture, STRETCHED, type Traits } from '../nodes.ts'
import { PAGE } from './pageLines.ts'
import { CLOUDS, LANE, MEADOW, PAGES, type Placed } from './pages.ts'

export const WHOLE_SCREEN: Traits = { size: [750, 1200], align: STRETCHED }

/** Pages that it takes to fill the widest screen (32 : 9), while one more leaves at the left. */
const ACROSS = 5

const ADVICE = [
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  '字体依 OFL 许可使用',
].join('\n')

const placed = ([frame, x, y, scale]: Placed) => picture(frame, frame, { x, y, scale })

const sideBySide = (count: number, content: (index: number) => NodeData[]) =>
  Array.from({ length: count }, (_, index) =>
    node(`page${index + 1}`, { x: index * PAGE, size: [PAGE, 1200], anchor: LEFT }, ...content(index)),
  )

const fromLeftEdge = (name: string, ...children: NodeData[]) => node(name, { align: { left: 0 } }, ...children)

const distant = (name: string, speed: number, content: NodeData[]) =>
  fromLeftEdge(name, node('drift', { animation: drifting(PAGE, speed) }, ...sideBySide(ACROSS, () => content)))

const backToFront = (things: Placed[]) => things.toSorted((a, b) => b[2] - a[2]).map(placed)

/** `loadingBG` shows `lane` in place of `meadow` where the screen is wide. */
function page(index: number) {
  const number = index % PAGES.length
  return [
    picture('ground', 'ground'),
    ...backToFront(PAGES[number]),
    node('meadow', {}, ...backToFront(MEADOW[number])),
    node('lane', { hidden: true }, picture('way', 'lane'), ...backToFront(LANE[number])),
  ]
}

const band = (frame: string, y: number, height: number) =>
  picture(frame, frame, { y, size: [750, height], anchor: FOOT, align: { left: -40, right: -40 } })

export const landscape = (name: string) =>
  node(
    name,
    WHOLE_SCREEN,
    picture('zenith', 'zenith', WHOLE_SCREEN),
    band('sky', 150, 750),
    band('depths', -3000, 3000),
    band('river', -700, 450),
    picture('sun', 'sun', { x: -210, y: 490 }),
    distant('clouds', 10, CLOUDS.map(placed)),
    distant('mountains', 22, [picture('mountains', 'mountains')]),
    distant('hills', 50, [picture('hills', 'hills')]),
    band('mist', 200, 120),
    // Twice each page, so that the same neighbours meet when the first goes behind the last.
    fromLeftEdge('layout', ...sideBySide(2 * PAGES.length, page)),
    label(
      'advice',
      { ...bright(22, dim(C.waterDim, 0.4)), face: 'body' },
      { text: ADVICE, anchor: FOOT, align: { bottom: 66 } },
    ),
  )
