/** Looks at a component on every page and reports too little room, texts over each other and texts outside. */
import type { Built } from '../build/Built.ts'
import type { Problems } from '../Problems.ts'
import type { Measured } from './Measured.ts'
import type { Stage } from './Stage.ts'

/** Pixels that may be missing or overlap before anybody sees it. */
const TOLERANCE = 4
/** A text may be drawn this much smaller to fit its place. */
const SMALLEST_TEXT = 0.75

/**
 * Edges in pixels from the top left corner of the sheet. Right and bottom are positions, not a
 * width and a height.
 */
interface Area {
  left: number
  top: number
  right: number
  bottom: number
}

/** A picture, or the words of a text. */
type Painted = Area & { item: Measured; text: string }

interface Inspection {
  component: Built
  report(item: Measured, message: string): void
}

/**
 * Shows the component with every controller on its first page, then opens the other pages for one
 * controller at a time. Controllers with 2 and 3 pages give 1 + 1 + 2 = 4 showings; two later
 * pages are not combined.
 */
export function checkLook(component: Built, stage: Stage, problems: Problems) {
  const { controllers } = component.source
  const first = controllers.map(() => 0)

  const checkPages = (pages: number[], where: string) => {
    const report = ({ facts }: Measured, message: string) => {
      // Items owned by a nested component are passed over here and count when that component has
      // its own turn. The lookup of the place relies on this test, as it expects the element among
      // the component's own tags.
      if (facts.owner === component) problems.add(component.tags.get(facts.data)!.place, message, where)
    }
    checkSheet(stage.show(component, pages), { component, report })
  }

  checkPages(first, '')
  for (const [controller, { name, pages }] of controllers.entries()) {
    for (let page = 1; page < pages.length; page++) {
      // with() returns a copy, so first stays all zeros for the next showing.
      checkPages(first.with(controller, page), ` (on page ${name}=${pages[page]})`)
    }
  }
}

/** A sheet is the whole component, or what moves inside a <scroll>. */
function checkSheet(sheet: Measured, inspection: Inspection) {
  // Filled in the order of the visit; checkOverlaps takes a later entry as lying above an earlier
  // one.
  const painted: Painted[] = []

  const visit = (item: Measured, left: number, top: number) => {
    if (item.absent) return
    const { text, data } = item.facts
    const box = { item, text, left, top, right: left + item.size[0], bottom: top + item.size[1] }

    if (text) checkText(item, inspection)
    if (text) painted.push(wordsOf(box))
    else if (data.is === 'image' || data.is === 'graph') painted.push(box)
    checkRoom(item, inspection)
    // The content of a scroll starts again at 0, 0 as a sheet of its own, so it may be longer than
    // the scroll without counting as outside.
    if (data.is === 'scroll') checkSheet(item.items[0], inspection)
    else for (const child of item.items) visit(child, left + child.start[0], top + child.start[1])
  }

  visit(sheet, 0, 0)
  checkOverlaps(painted, inspection)
  checkOutside(sheet, painted, inspection)
}

function checkText(item: Measured, { report }: Inspection) {
  const { text, settings, measure } = item.facts
  const [width, height] = item.size
  const isOneLine = (settings.lines ?? 1) === 1
  // Asks for the width of a single line, or else for the height that the words need at the width
  // they have.
  const need = measure(isOneLine ? 0 : 1, width)

  // A text that needs 600 px passes from 450 px upwards, since 600 * 0.75 = 450.
  if (isOneLine && width < need * SMALLEST_TEXT) report(item, `"${shorten(text)}" ${needs(need, width)}`)
  if (!isOneLine && height < need - TOLERANCE) report(item, `in its lines, "${shorten(text)}" ${needs(need, height)}`)
}

/** The children of a row or column must fit into it. */
function checkRoom(item: Measured, { report }: Inspection) {
  const { box, padding = [0, 0, 0, 0], gap = 0, wrap } = item.rules
  if ((box !== 'row' && box !== 'column') || wrap) return

  const axis = box === 'row' ? 0 : 1
  const standing = item.items.filter(child => !child.absent && !child.rules.at)
  // Three children of 100 px with a gap of 10 use 320 px. The max keeps an empty box from counting
  // a negative gap.
  const used = standing.reduce((sum, child) => sum + child.size[axis], 0) + gap * Math.max(0, standing.length - 1)
  // Padding runs left, top, right, bottom, so a row takes entries 0 and 2, a column 1 and 3.
  const room = item.size[axis] - padding[axis] - padding[axis + 2]
  if (used > room + TOLERANCE) report(item, `the content of this ${box} ${needs(used, room)}`)
}

function checkOverlaps(painted: Painted[], { component, report }: Inspection) {
  for (const [index, upper] of painted.entries()) {
    if (!upper.text) continue
    for (const [below, lower] of painted.slice(0, index).entries()) {
      const common = lower.text ? overlapOf(upper, lower) : undefined
      // A picture between the two hides the lower one: a bubble over a page, for example.
      if (!common || painted.slice(below + 1, index).some(between => !between.text && covers(between, common))) continue
      // If neither text belongs to the component, the lower one is passed on and report drops it.
      const own = upper.item.facts.owner === component ? upper : lower
      report(own.item, `"${shorten(upper.text)}" lies over "${shorten(lower.text)}"`)
    }
  }
}

function overlapOf(a: Area, b: Area): Area | undefined {
  const [left, top] = [Math.max(a.left, b.left), Math.max(a.top, b.top)]
  const [right, bottom] = [Math.min(a.right, b.right), Math.min(a.bottom, b.bottom)]
  return right - left > TOLERANCE && bottom - top > TOLERANCE ? { left, top, right, bottom } : undefined
}

const covers = (outer: Area, inner: Area) =>
  outer.left <= inner.left && outer.top <= inner.top && outer.right >= inner.right && outer.bottom >= inner.bottom

function checkOutside(sheet: Measured, painted: Painted[], { report }: Inspection) {
  for (const { item, text, left, top, right, bottom } of painted) {
    // The largest overhang of the four sides, negative while the words are well inside: a right
    // edge at 460 on a sheet of 400 gives 60.
    const over = Math.max(-left, -top, right - sheet.size[0], bottom - sheet.size[1])
    if (text && over > TOLERANCE) report(item, `"${shorten(text)}" stands ${Math.round(over)} px outside the component`)
  }
}

/** The part of a text's place that its words cover. */
function wordsOf(box: Painted): Painted {
  const { size, facts } = box.item
  const width = Math.min(size[0], box.item.naturalSize(0))
  const align = ['left', 'center', 'right'].indexOf((facts.settings.align as string) ?? 'left') / 2
  // The index halved gives 0, 0.5 or 1 of the free space: words of 100 px centred in 400 px start
  // 150 px further right.
  const left = box.left + (size[0] - width) * align
  // With 4 px taken off above and below, two places may share up to 12 px of height before
  // overlapOf reports them.
  return { ...box, left, top: box.top + 4, right: left + width, bottom: box.bottom - 4 }
}

const needs = (need: number, room: number) => `needs ${Math.round(need)} px but has ${Math.round(room)} px`

const shorten = (text: string) => (text.length > 12 ? `${text.slice(0, 12)}…` : text)
