/** Lists under a finger and under the game's code. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { List, ScrollBox, TextView } from '../index.ts'

const ROWS = {
  Row: `<component width="400" height="100" layout="row">
    <controller name="selected" pages="off on"/>
    <text name="title" width="fill"/><ButtonSmall name="detail"/><ButtonSmall name="remove"/>
  </component>`,
  Note: '<component width="fill"><text name="title" lines="any"/></component>',
  Cell: '<component width="100" height="80"/>',
}
const withList = (attributes: string) =>
  openScreens({ Main: `<component width="400" height="500"><list name="list" ${attributes}/></component>`, ...ROWS })

test('a long list keeps few rows, scrolls without tapping, and tells what was tapped', async () => {
  const player = await withList('item="Row" virtual="yes" selectable="yes" height="fill"')
  const { page } = player
  await page.evaluate(() => {
    const list = at<List>('list')
    list.renderItem = (index, row) => {
      row.child('remove')!.onTap = event => {
        event.stopPropagation()
        told.push(`remove ${index}`)
      }
      row.onTap = () => told.push('row')
    }
    list.onItemTap = (_row, index, touched) => told.push(`${index} ${touched}`)
    list.numItems = 1000
  })
  await player.drag('list.[4]', 'list.[2]')
  expect(await player.news()).toEqual([])
  expect(await page.evaluate(() => at<List>('list').scrollPosition)).toBeCloseTo(200)

  await page.evaluate(() => at<List>('list').scrollToItem(500))
  for (const path of ['list.[501].detail', 'list.[502].title', 'list.[503].remove']) await player.tap(path)
  // The row after the last one in view lies outside the list's window.
  await player.tap([375, 950])
  expect(await player.news()).toEqual(['501 detail', 'row', '502 undefined', 'row', 'remove 503'])

  const state = await page.evaluate(() => {
    const list = at<List>('list')
    const selected = () =>
      [0, 1, 2, 3].map(row => list.itemAt(list.firstInView + row)!.controller('selected')!.selectedIndex)
    const before = selected()
    list.scrollToItem(0)
    return { before, after: selected(), views: gui.Packages.get('Try')!.liveViews, far: at('list.[502]') }
  })
  expect(state).toEqual({ before: [0, 0, 1, 0], after: [0, 0, 0, 0], views: 7, far: undefined })
})

test('rows of several kinds are as high as their texts; the list follows its end only when told', async () => {
  const { page } = await withList('item="Note Row" virtual="yes" height="fill" gap="10"')
  const result = await page.evaluate(async () => {
    const list = at<List>('list')
    const bottomOf = (index: number) => list.itemAt(index)!.rectIn(list).y + list.itemAt(index)!.height
    list.kindOf = index => (index % 5 ? 'Note' : 'Row')
    list.renderItem = (index, row) => Object.assign(row, { title: '一'.repeat(1 + 16 * (index % 3)) })
    list.numItems = 200
    list.scrollToEnd()
    await engine.Fonts.settled()
    list.numItems = 203
    gui.arrangeNow()
    const end = { heights: [199, 200, 201, 202].map(index => list.itemAt(index)!.height), bottom: bottomOf(202) }

    list.scrollToItem(100)
    const before = bottomOf(101)
    list.scrollBy(-150)
    const moved = bottomOf(101) - before
    list.numItems = 250
    const grown = bottomOf(101) - before
    list.numItems = 2
    list.scrollTo(0)
    list.numItems = 200
    return { end, moved, grown, top: list.firstInView, width: list.itemAt(1)!.child<TextView>('title')!.width }
  })
  expect(result).toEqual({
    end: { heights: [68, 100, 34, 68], bottom: 500 },
    moved: 150,
    grown: 150,
    top: 0,
    width: 400,
  })
})

test('invisible items fold away, also at the top and when they come back', async () => {
  const { page } = await withList('item="Row" virtual="yes" height="fill" gap="10"')
  const places = await page.evaluate(() => {
    const list = at<List>('list')
    const placesWith = (isVisible: (index: number) => boolean, ...indices: number[]) => {
      list.renderItem = (index, row) => Object.assign(row, { visible: isVisible(index) })
      list.numItems = 60
      return indices.map(index => list.itemAt(index)?.y)
    }
    return [placesWith(index => index % 20 === 19, 19, 39, 59), placesWith(() => true, 0, 1, 19)]
  })
  expect(places).toEqual([
    [0, 110, 220],
    [0, 110, undefined],
  ])
})

test('gaps, margins and pooled items set by code', async () => {
  const { page } = await withList('item="Cell" layout="row" width="content" height="100" gap="20"')
  const result = await page.evaluate(() => {
    const list = at<List>('list')
    const look = () => {
      gui.arrangeNow()
      return `${Array.from({ length: list.numItems }, (_, index) => list.itemAt(index)!.x)} of ${list.width}`
    }
    const cells = [list.addItem(), list.addItem(), list.addItem()]
    const looks = [look()]
    list.columnGap = -15
    list.padding = [30, 0, 0, 0]
    looks.push(look())
    list.removeItem(0)
    looks.push(look())
    const movedUp = list.indexOf(cells[2])
    list.numItems = 0
    const isReused = cells.includes(list.addItem())
    list.destroy()
    return { looks, movedUp, isReused, destroyed: cells.every(cell => cell.destroyed) }
  })
  expect(result).toEqual({
    looks: ['0,120,240 of 340', '30,115,200 of 300', '30,115 of 215'],
    movedUp: 1,
    isReused: true,
    destroyed: true,
  })
})

test('on a shelf, a sideways drag turns the page and an upward one carries the item', async () => {
  const player = await openScreens({
    Main: `<component width="400" gap="100">
      <graph name="queue" color="ink" width="400" height="100"/>
      <list name="list" item="Cell" layout="pages" columns="3" rows="2" gap="10" height="200"/>
      <scroll name="strip" layout="row" height="80"><Cell/><Cell/><Cell/><Cell/><Cell name="last"/></scroll>
    </component>`,
    ...ROWS,
  })
  await player.page.evaluate(() => {
    const list = at<List>('list')
    list.renderItem = (value, cell) => {
      cell.onDragStart = event =>
        gui.DragAgent.begin(event, {
          value,
          picture: 'ui://Common/lock',
          onEnd: ({ value, isOver }) => told.push([value, isOver(at('queue'))]),
        })
    }
    list.numItems = 11
  })
  await player.drag('list.[1]', 'queue')
  await player.drag('list.[4]', [375, 1300])
  await player.drag('list.[2]', 'list.[0]')
  await player.drag('strip', [100, 917])
  expect(await player.news()).toEqual([
    [1, true],
    [4, false],
  ])

  const rest = await player.page.evaluate(() => {
    for (let frame = 0; frame < 6; frame++) engine.Engine.step(0.2)
    const { x, y } = at('list.[10]').rectIn(at('list'))
    return [x, y, at<ScrollBox>('strip').atEnd, at('strip.last').rectIn(at()).x, gui.DragAgent.isDragging]
  })
  expect(rest).toEqual([150, 105, true, 300, false])
})
