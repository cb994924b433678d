/** Texts that grow, links, and typing. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { Button, TextInput, TextView } from '../index.ts'

// Fourteen characters of 24 fill a 240 wide bubble ten to a line, so two lines of 34 make the
// height 68, and the button below starts at y = 68.
test('values fill texts and titles, a text wraps in its bubble, and only its link takes the tap', async () => {
  const player = await openScreens({
    Main: `<component width="400" height="400" align="left" justify="start">
      <column name="bubble" width="content" maxWidth="240">
        <text name="words" width="content" lines="any">{name}[url=home][color=nonsense]二二[/color][/url]</text>
      </column>
      <Button name="buy" title="{cost} 元"/>
    </component>`,
  })
  const result = await player.page.evaluate(async () => {
    const words = at<TextView>('words')
    words.setValues({ name: '一'.repeat(12) })
    // Without onLink a text finds no link under a point, and the tap would go on to whatever lies
    // around it.
    words.onLink = address => told.push(address)
    at().onTap = () => told.push('around')
    at<Button>('buy').setValues({ cost: 6 })
    // Until the font has come, widths are guesses and no line is drawn, so the wait must come
    // before the step and the reading of sizes.
    await engine.Fonts.settled()
    engine.Engine.step(0)
    return [words.width, words.height, at('buy').y, at<TextView>('buy.title').filledText]
  })
  expect(result).toEqual([240, 68, 68, '6 元'])

  // The second line reads 一一二二, from (175, 501) on.
  await player.tap([175 + 72, 518])
  // Characters are 24 wide: 72 lies within 二二 (48 to 96), 24 within 一一 (0 to 48), and 518 is half
  // a line below 501.
  await player.tap([175 + 24, 518])
  // Two entries and not three: a tapped link stops the event, so the first tap never reaches the
  // handler around it.
  expect(await player.news()).toEqual(['home', 'around'])
})

test('a face is measured rightly when it has been drawn before its first measuring', async () => {
  const { page } = await openScreens({ Main: '<component><text name="words" width="content"/></component>' })
  const width = await page.evaluate(async () => {
    // Pixi adds quotes to the names in the face's own list.
    const { WholeText } = await import('/src/engine/widgets/Lettering.ts')
    new WholeText({ face: 'body', size: 24, color: '#ffffff' }).write('0', 1)
    at<TextView>('words').text = '一二三四'
    await engine.Fonts.settled()
    engine.Engine.step(0)
    return at('words').width
  })
  // In the body face a Chinese character counts as a full square: 4 × 1 × 24.
  expect(width).toBe(96)
})

test('a field is a real input while somebody types, and ends when it is left or hidden', async () => {
  const player = await openScreens({
    Main: `<component width="400" gap="40">
      <input name="field" back="field" height="60" maxLength="4" digits="yes"/><Button name="send"/>
    </component>`,
  })
  const { page } = player
  await page.evaluate(() => {
    const field = at<TextInput>('field')
    field.onBeginEditing = () => told.push('begin')
    field.onChange = () => told.push(field.text)
    field.onEndEditing = () => told.push('end')
    at('send').onTap = () => told.push(`send ${field.text}`)
  })
  await player.tap('field')
  // The box is in page pixels, here half the field's own 400 by 60.
  expect(await page.locator('input').boundingBox()).toEqual({ x: 87.5, y: 287.5, width: 200, height: 30 })
  await page.keyboard.type('1a2345')
  await player.tap('send')
  // The "a" is stripped but still counts as an edit, hence the second "1"; maxLength keeps the 5
  // out. Typing ends on pointerdown, before the button's tap.
  expect(await player.news()).toEqual(['begin', '1', '1', '12', '123', '1234', 'end', 'send 1234'])

  // What has no room does not make the rest smaller.
  const heights = await page.evaluate(async () => {
    const heights = []
    for (const text of ['早上好', '早上好'.repeat(60)]) {
      at<TextInput>('field').text = text
      await engine.Fonts.settled()
      engine.Engine.step(0)
      // A scaled-down line would show here as a smaller height.
      heights.push(
        at('field')
          .children.find(each => each instanceof gui.TextView)!
          .getLocalBounds().height,
      )
    }
    return heights
  })
  expect(heights[1]).toBe(heights[0])

  await page.evaluate(() => Object.assign(at<TextInput>('field'), { password: true }).edit())
  expect(await page.locator('input:focus').getAttribute('type')).toBe('password')
  await page.evaluate(() => at().destroy())
  // The input hangs in the page's body, not in the screen, so endEditing has to remove it. Texts
  // set by code call no onChange.
  expect([await page.locator('input').count(), await player.news()]).toEqual([0, ['begin', 'end']])
})
