/** Pages, buttons and what else a player presses. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { Button, ComboBox, Component, ProgressBar, Slider, TextView } from '../index.ts'

test('pages change the elements, tabs follow them, and hidden elements are told and leave no gap', async () => {
  const player = await openScreens({
    Main: `<component width="600" height="400" justify="start">
      <controller name="tab" pages="a b c"/>
      <row><Tab name="tabA" selects="tab=a"/><Tab name="tabB" selects="tab=b"/><Tab name="tabC"/></row>
      <column name="group" show="tab=a"><Button name="inner"/></column>
      <text name="words" width="100">一<when page="tab=b" text="二" color="bad" width="200"/></text>
    </component>`,
  })
  const { page } = player
  const look = () =>
    page.evaluate(() => {
      gui.arrangeNow()
      const { text, color, width, y } = at<TextView>('words')
      return [['tabA', 'tabB', 'tabC'].find(name => at<Button>(name).selected), text, color, width, y]
    })
  await page.evaluate(() => {
    const tab = at<Component>().controller('tab')!
    tab.onChange = () => told.push(tab.selectedPage)
    at<Button>('tabC').tieTo(tab, 'c')
    for (const event of ['shown', 'hidden']) at('inner').on(event, () => told.push(event))
  })
  expect(await look()).toEqual(['tabA', '一', '', 100, 148])
  await player.tap('tabB')
  await player.tap('tabB')
  expect(await look()).toEqual(['tabB', '二', 'bad', 200, 64])
  await player.tap('tabC')
  expect((await look())[0]).toBe('tabC')
  expect(await player.news()).toEqual(['hidden', 'b', 'c'])
})

test('each kind of button answers a tap in its own way', async () => {
  const kinds = {
    plain: '',
    check: 'mode="check"',
    radio: 'mode="radio"',
    switch: 'mode="check" flips="no"',
    silent: 'volume="0"',
    gray: 'grayed="yes"',
    dead: '',
  }
  const buttons = Object.entries(kinds).map(([name, attributes]) => `<Button name="${name}" ${attributes}/>`)
  const player = await openScreens({ Main: `<component>${buttons.join('')}</component>` })
  await player.page.evaluate(names => {
    gui.hooks.buttonTapped = () => told.push('click')
    at<Button>('dead').enabled = false
    for (const button of names.map(name => at<Button>(name))) {
      button.onTap = () => told.push('replaced')
      button.onTap = () => told.push(button.selected ? 'on' : 'off')
      button.onChange = () => told.push('change')
    }
  }, Object.keys(kinds))

  const answers: Record<string, string> = {}
  for (const name of Object.keys(kinds)) {
    await player.tap(name)
    await player.tap(name)
    answers[name] = (await player.news()).join(' ')
  }
  expect(answers).toEqual({
    plain: 'click off click off',
    check: 'click change on click change off',
    radio: 'click change on click on',
    switch: 'click off click off',
    silent: 'off off',
    gray: 'click off click off',
    dead: '',
  })
})

test('a finger that slides over cells rolls over each once and is released where it pressed', async () => {
  const player = await openScreens({
    Main: '<component layout="row"><Pair name="a"/><Pair name="b"/></component>',
    Pair: '<component layout="row"><image name="left" src="cell-0"/><image name="right" src="cell-0"/></component>',
  })
  await player.page.evaluate(() => {
    for (const name of ['a', 'b']) {
      for (const handler of ['onPress', 'onRelease', 'onRollOver', 'onRollOut', 'onTap'] as const) {
        at(name)[handler] = () => told.push(`${name} ${handler}`)
      }
    }
  })
  await player.tap('b.left')
  expect(await player.news()).toEqual(['b onRollOver', 'b onPress', 'b onRelease', 'b onTap', 'b onRollOut'])
  await player.drag('a.left', 'a.right', 'b.left', 'b.right')
  expect(await player.news()).toEqual(['a onRollOver', 'a onPress', 'a onRollOut', 'b onRollOver', 'a onRelease'])
})

test('a combo box opens its list where there is room, and a slider follows the finger', async () => {
  const player = await openScreens({
    Main: '<component screen="yes" layout="stack"><Box name="box" at="right bottom"/><VolumeSlider name="slider"/></component>',
    Box: '<combo width="200" height="60" dropdown="Choices"><text name="title"/></combo>',
    Choices: '<component width="300"><list name="list" item="Choice" height="content"/></component>',
    Choice: '<component width="300" height="50"><text name="title"/></component>',
  })
  await player.page.evaluate(() => {
    const box = Object.assign(at<ComboBox>('box'), { choices: ['一', '二', '三'], values: ['1', '2', '3'] })
    box.onChange = () => told.push(`${box.title} ${box.value}`)
    at<Slider>('slider').onChange = () => told.push(at<Slider>('slider').value)
  })
  const openList = () => player.page.evaluate(() => gui.findView(gui.Root.instance, '[1].Choices')?.rectIn())

  await player.tap('box')
  expect(await openList()).toEqual({ x: 450, y: 1124, width: 300, height: 150 })
  await player.tap('slider')
  expect([await openList(), await player.news()]).toEqual([undefined, []])
  await player.tap('box')
  await player.tap([600, 1250])
  expect([await openList(), await player.news()]).toEqual([undefined, ['三 3']])

  await player.drag('slider', [700, 300])
  expect(await player.news()).toEqual([50, 73, 96, 100])
})

test('transitions, bars and tweens run on the frames of the engine', async () => {
  const { page } = await openScreens({
    Main: `<component width="400" height="200" justify="start">
      <image name="mark" src="lock"><animate in="move" time="1" y="0 100"/></image>
      <ProgressBar name="bar" width="210"/>
    </component>`,
  })
  const result = await page.evaluate(() => {
    const move = at<Component>().transitions.get('move')!
    const after = (read: () => number, ...steps: number[]) =>
      steps.map(seconds => {
        engine.Engine.step(seconds)
        return read()
      })
    const offset = () => at('mark').rectIn(at()).y
    move.play({ delay: 0.5, times: 2, onEnd: () => told.push('end') })
    const twice = after(offset, 0.25, 0.5, 1.25, 1, 1)
    move.play({ reversed: true, times: -1 })
    const endless = after(offset, 0.25, 7)
    move.stop(true)

    const bar = at<ProgressBar>('bar')
    const length = () => (at('bar.bar').visible ? at('bar.bar').width : 0)
    Object.assign(bar, { min: 10, max: 20, value: 15 })
    bar.moveTowards(20, 1)
    const lengths = after(length, 0, 0.5, 9)
    Object.assign(bar, { min: 0, max: 0 })

    const count = (to: number) => ({ from: 0, to, seconds: 1, onStep: (value: number) => told.push(value) })
    gui.ValueTween.start(at(), count(8))
    gui.ValueTween.start(at(), count(40))
    return { twice, endless, stopped: after(offset, 0.5), lengths, withoutRange: length(), told }
  })
  expect(result).toEqual({
    twice: [0, 25, 50, 100, 100],
    endless: [75, 75],
    stopped: [0],
    lengths: [100, 150, 200],
    withoutRange: 0,
    told: ['end', 0, 8, 0, 20],
  })
})
