/** Where the arithmetic puts things. */
import { expect, test } from 'vitest'
import { type Axis, arrange, type Item, type Pair, type Rules, type Size } from './layout.ts'

/**
 * A bare item that records what the arithmetic tells it: `place` holds x, y, width and height.
 */
class Box implements Item {
  readonly need: Pair = [0, 0]
  readonly place = [0, 0, 0, 0]
  absent = false
  yields = false

  constructor(
    readonly rules: Rules,
    readonly items: Box[] = [],
  ) {}

  /** Like a text of 200 px that breaks into lines of 10 px. */
  naturalSize(axis: Axis) {
    // The height depends on the width already set: 50 gives 4 lines and 40 px, 100 gives 2 lines
    // and 20 px. The width must therefore be settled before the height is asked for.
    return this.yields ? [200, 10 * Math.ceil(200 / this.place[2])][axis] : 0
  }
  moveTo(axis: Axis, start: number) {
    this.place[axis] = start
  }
  /**
   * Axis 0 is the width and 1 the height, stored behind the two positions.
   */
  resize(axis: Axis, size: number) {
    this.place[axis + 2] = size
  }
}

const leaf = (width: Size, height: Size, rules?: Partial<Rules>) => new Box({ size: [width, height], ...rules })
const text = () => Object.assign(leaf('content', 'content'), { yields: true })
/**
 * It has a real size, so counting it by mistake would shift the expected numbers.
 */
const hidden = () => Object.assign(leaf(50, 50), { absent: true })
const box = (kind: Rules['box'], rules: Partial<Rules>, ...items: Box[]) =>
  new Box({ box: kind, size: ['content', 'content'], ...rules }, items)

/**
 * Parent first, then its children in order; an absent box is left out with all that it holds.
 */
const places = (item: Box): string[] => (item.absent ? [] : [item.place.join(' '), ...item.items.flatMap(places)])

// The first four numbers belong to the root. With two children that fill, 120 - 20 - 2 × 10 leaves
// 80, so 40 each; the one limited to 30 does not pass its spare 10 on. In the full column 20 + 5 +
// 20 leaves no room for 30 more within 50, so the next column starts at -25. The pinned child
// counts from the far edges: 40 - 90 - 2 + 5 = -47 across and 40 - 10 - 3 + 1 = 28 down.
test.each<[string, Box, string]>([
  [
    'a row is as large as its content, gaps and padding; hidden children leave no gap',
    box('row', { gap: 5, padding: [1, 2, 3, 4] }, leaf(10, 10), hidden(), leaf(20, 30)),
    '0 0 39 36, 1 12 10 10, 16 2 20 30',
  ],
  [
    'children that fill share what is left, up to their greatest size',
    box('row', { size: [120, 10], gap: 10 }, leaf(20, 10), leaf('fill', 'fill'), leaf('fill', 4, { max: [30, 99] })),
    '0 0 120 10, 0 0 20 10, 30 0 40 10, 80 3 30 4',
  ],
  [
    'a column aligns across and justifies along',
    box('column', { size: [50, 100], align: 1, justify: 0.5 }, leaf(10, 20), leaf(30, 20)),
    '0 0 50 100, 40 30 10 20, 20 50 30 20',
  ],
  [
    'between spreads to both ends',
    box('row', { size: [100, 10], justify: 'between', gap: 2 }, leaf(10, 10), leaf(10, 10), leaf(20, 10)),
    '0 0 100 10, 0 0 10 10, 40 0 10 10, 80 0 20 10',
  ],
  [
    'a full column goes on beside itself',
    box(
      'column',
      { size: [20, 50], gap: 5, wrap: -1 },
      leaf(20, 20),
      leaf(20, 20),
      hidden(),
      leaf(20, 30),
      leaf(20, 60),
    ),
    '0 0 20 50, 0 0 20 20, 0 25 20 20, -25 0 20 30, -50 0 20 60',
  ],
  [
    'a pinned child takes no room in a row, and counts from its inset and shift',
    box('row', {}, leaf(40, 40), leaf(90, 10, { at: [1, 1], inset: [0, 0, 2, 3], shift: [5, 1] })),
    '0 0 40 40, 0 0 40 40, -47 28 90 10',
  ],
  [
    'a stack is as large as its largest child that does not fill',
    box('stack', {}, leaf('fill', 'fill'), leaf(40, 10), leaf(20, 30)),
    '0 0 40 30, 0 0 40 30, 0 10 40 10, 10 0 20 30',
  ],
  [
    'a text gives way in a full row, and its lines make the row higher',
    box('row', { size: [100, 'content'] }, leaf(50, 10), text()),
    '0 0 100 40, 0 15 50 10, 50 0 50 40',
  ],
  [
    'a greatest width reaches a text through nested boxes',
    box('column', { max: [110, 999], padding: [5, 0, 5, 0] }, box('column', {}, text())),
    '0 0 110 20, 5 0 100 20, 0 0 100 20',
  ],
  [
    'what scrolls may be wider than its parent',
    box('stack', { size: [50, 10] }, box('row', { at: [0, 0], unbounded: true }, leaf(80, 10))),
    '0 0 50 10, 0 0 80 10, 0 0 80 10',
  ],
  [
    'nothing gets a size below zero',
    box('stack', {}, leaf('fill', 'fill', { at: [0, 0], inset: [7, 7, 7, 46] })),
    '0 0 0 0, 7 7 0 0',
  ],
])('%s', (_, root, expected) => {
  // It returns nothing that is used here; the results are read from the boxes themselves.
  arrange(root)
  expect(places(root).join(', ')).toBe(expected)
})
