/** Texts share sheets on the graphics card, which come and go without anybody noticing. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { TextView } from '../../gui/index.ts'

test('a text looks the same beside others, after a lost context, and sharper on a larger page', async () => {
  const { page } = await openScreens({
    Main: '<component><text name="words" width="200"/><text name="others" width="200" style="title"/></component>',
  })
  const seen = await page.evaluate(async () => {
    const { Camera, Engine, Fonts, Screen } = engine
    const [words, others] = [at<TextView>('words'), at<TextView>('others')]
    /** How much of it is painted. */
    const ink = () => {
      Engine.step(0)
      const { x, y, width, height } = words.rectIn()
      const rect = { x, y: Screen.height - y - height, width, height }
      const texture = Camera.render(words, { rect })
      const { data } = Camera.read(texture)
      texture.destroy(true)
      return data.reduce((sum, value, i) => (i % 4 === 3 ? sum + value : sum), 0)
    }
    words.text = '一二三'
    await Fonts.settled()
    const first = ink()
    others.text = '四五六'
    await Fonts.settled()
    const beside = ink()
    others.text = ''
    const alone = ink()

    const { gl, canvas } = Engine.renderer
    const context = gl.getExtension('WEBGL_lose_context')!
    const event = (type: string) => new Promise(resolve => canvas.addEventListener(type, resolve))
    context.loseContext()
    await event('webglcontextlost')
    setTimeout(() => context.restoreContext())
    await event('webglcontextrestored')
    const restored = ink()
    Screen.fit({ width: 1500, height: 2400 })
    return { first, beside, alone, restored, larger: ink() }
  })
  const { first, larger } = seen
  expect(first).toBeGreaterThan(10_000)
  expect(seen).toEqual({ first, beside: first, alone: first, restored: first, larger })
  expect(Math.abs(larger / first - 1)).toBeLessThan(0.1)
})
