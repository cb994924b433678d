/**
 * Looks at every component on every page and reports what would look wrong:
 * too little room, overlapping texts, things outside.
 */
import { parseMarkup } from '../../src/gui/shared/markup.ts'
import type { Built } from './build.ts'
import type { Measured, Stage } from './measured.ts'
import type { Problems } from './problems.ts'

/** Pixels that may be missing or overlap before anybody sees it. */
const TOLERANCE = 4

/** A text may be drawn this much smaller to fit its place. */
const SMALLEST_TEXT = 0.75

/**
 * Edges are measured from the top left corner of the root, not of the parent, so boxes from
 * different depths can be compared.
 */
interface Box {
  item: Measured
  left: number
  top: number
  right: number
  bottom: number
}

/**
 * Changes one controller at a time and leaves the others on their first page. Controllers with 3
 * and 2 pages take 1 + 2 + 1 = 4 looks; combinations of two later pages are not tried.
 */
export function checkComponent(component: Built, stage: Stage, problems: Problems) {
  const { controllers } = component.source
  const first = controllers.map(() => 0)

  checkPage(component, stage.show(component, first), '', problems)

  controllers.forEach(({ name, pages }, controller) => {
    pages.slice(1).forEach((page, index) => {
      // The slice has dropped the first page, so its index is one behind the page number.
      const shown = first.with(controller, index + 1)
      checkPage(component, stage.show(component, shown), ` (on page ${name}=${page})`, problems)
    })
  })
}

function checkPage(component: Built, root: Measured, where: string, problems: Problems) {
  const painted: Box[] = []
  // Drops whatever another component owns, because the place is looked up among the tags of this
  // one.
  const report = (item: Measured, message: string) => {
    if (item.owner === component) problems.add(component.tags.get(item.data)!.place, message, where)
  }

  // Parents come before their children and siblings in order, so `painted` runs from bottom to
  // top; `checkOverlaps` relies on that. An absent item takes its whole subtree with it.
  const visit = (item: Measured, left: number, top: number) => {
    if (item.absent) return
    const box = { item, left, top, right: left + item.size[0], bottom: top + item.size[1] }

    if (item.data.is === 'text' && item.text) checkText(box, report)
    if (item.data.is === 'text' || item.data.is === 'image') painted.push(item.text ? wordsOf(box) : box)
    checkRoom(item, report)
    for (const child of item.items) visit(child, left + child.start[0], top + child.start[1])
  }

  visit(root, 0, 0)
  checkOverlaps(component, painted, report)
  checkOutside(root, painted, report)
}

type Report = (item: Measured, message: string) => void

function checkText({ item }: Box, report: Report) {
  const room = item.size[0]
  const need = item.naturalSize(0)
  const oneLine = (item.data.set?.lines ?? '1') === '1'
  // A text that needs 200 px passes with 150 and is reported with 149.
  if (oneLine && room < need * SMALLEST_TEXT) {
    report(item, `"${shorten(item.text)}" needs ${Math.round(need)} px but has ${Math.round(room)} px`)
  }
}

/** The children of a row or column must fit into it. */
function checkRoom(item: Measured, report: Report) {
  const { box, padding = [0, 0, 0, 0], gap = 0 } = item.rules
  if (box !== 'row' && box !== 'column') return

  const axis = box === 'row' ? 0 : 1
  // Children with `at` are placed on their own and take no room in the line.
  const standing = item.items.filter(child => !child.absent && !child.rules.at)
  // Three children of 100 px with a gap of 10 use 320 px. Room for 316 still passes within the
  // tolerance; 315 does not.
  const used = standing.reduce((sum, child) => sum + child.size[axis], 0) + gap * Math.max(0, standing.length - 1)
  // Padding at `axis` and `axis + 2` belongs to the two ends of the same direction.
  const room = item.size[axis] - padding[axis] - padding[axis + 2]

  if (used > room + TOLERANCE) {
    report(item, `the content of this ${box} needs ${Math.round(used)} px but has ${Math.round(room)} px`)
  }
}

function checkOverlaps(component: Built, painted: Box[], report: Report) {
  painted.forEach((upper, index) => {
    if (!upper.item.text) return

    for (const lower of painted.slice(0, index)) {
      // Two texts owned by the same embedded component are passed over here.
      if (!lower.item.text || (upper.item.owner !== component && lower.item.owner === upper.item.owner)) continue

      const common = {
        left: Math.max(upper.left, lower.left),
        top: Math.max(upper.top, lower.top),
        right: Math.min(upper.right, lower.right),
        bottom: Math.min(upper.bottom, lower.bottom),
      }
      // Boxes that do not meet give a negative width or height, which this test also sorts out.
      if (common.right - common.left <= TOLERANCE || common.bottom - common.top <= TOLERANCE) continue

      // A picture between the two hides the lower one: a bubble over a page, for example.
      const hidden = painted
        .slice(painted.indexOf(lower) + 1, index)
        .some(
          ({ item, left, top, right, bottom }) =>
            !item.text && left <= common.left && top <= common.top && right >= common.right && bottom >= common.bottom,
        )
      // Prefers the text that this component owns, since `report` would drop the other.
      const spot = upper.item.owner === component ? upper.item : lower.item
      if (!hidden) report(spot, `"${shorten(upper.item.text)}" lies over "${shorten(lower.item.text)}"`)
    }
  })
}

function checkOutside(root: Measured, painted: Box[], report: Report) {
  for (const { item, left, top, right, bottom } of painted) {
    if (!item.text) continue
    // The largest overhang of the four sides; a side that lies inside counts as negative. A right
    // edge at 760 in a root 750 wide gives 10.
    const over = Math.max(-left, -top, right - root.size[0], bottom - root.size[1])
    if (over > TOLERANCE) report(item, `"${shorten(item.text)}" stands ${Math.round(over)} px outside the component`)
  }
}

/** The part of a text's place that its words cover. */
function wordsOf(box: Box): Box {
  const { item, left, top } = box
  // Words 100 px wide in a place of 300 with align 0.5 start 100 px from its left edge.
  const width = Math.min(item.size[0], item.naturalSize(0))
  const align = Number(item.data.set?.align ?? 0)
  const start = left + (item.size[0] - width) * align
  // The 4 px taken off above and below add to the tolerance: stacked texts may overlap by 12 px
  // before they are reported.
  return { item, left: start, top: top + 4, right: start + width, bottom: box.bottom - 4 }
}

const shorten = (text: string) => {
  // Markup goes first, so that its tags neither count towards the 12 characters nor get cut in
  // half.
  const plain = parseMarkup(text)
    .map(run => run.text)
    .join('')
  return plain.length > 12 ? plain.slice(0, 12) + '…' : plain
}
