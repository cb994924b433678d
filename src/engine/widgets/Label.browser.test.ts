/** Labels with real fonts. */
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

test('labels measure alike in both ways of drawing, wrap, and get finer when zoomed; a countdown draws nothing anew', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const seen = await page.evaluate(async () => {
    const { Engine, Label, Node, Scene } = await import('/src/engine/index.ts')
    const { Fonts } = await import('/src/engine/text/Fonts.ts')
    await Engine.start()
    Engine.pause()
    const [whole, ticking, wrapped] = [{}, { ticking: true } as const, { wrapAt: 70 }].map(more => {
      const label = Scene.addChild(new Node()).addComponent(Label)
      label.look = { face: 'heavy', size: 30, color: '#ffffff', ...more }
      label.text = '12分30秒'
      return label
    })
    // A label writes nothing until its font is ready, so sizes read earlier would not be those of
    // the text.
    await Fonts.settled()
    Engine.step(0)
    const widths = [whole.node.width, ticking.node.width]
    const lines = wrapped.node.height / whole.node.height

    const textures = () => Engine.renderer.texture.managedTextures.filter(Boolean).length
    const before = textures()
    // Each of these characters also occurs in the first text, so `glyphOf` finds them all under
    // their old keys. A new character, another look or a finer resolution would add a texture.
    ticking.text = '3分21秒'
    Engine.step(0)
    const uploads = textures() - before
    const shrunk = ticking.node.width < widths[1]

    const fineness = () => Reflect.get(whole.node.display.children[0], 'resolution')
    const coarse = fineness()
    // The new scale reaches the text only through `lateUpdate`, hence the step. If a unit were
    // half a pixel, 6 * 0.5 / 1.1 = 2.7 would round up to 3.
    whole.node.scale = 6
    Engine.step(0)
    return { widths, lines, uploads, shrunk, resolutions: [coarse, fineness()] }
  })
  // A precision of -0.5 allows a difference of about 1.6 units.
  expect(seen.widths[1]).toBeCloseTo(seen.widths[0], -0.5)
  expect(seen.lines).toBeGreaterThanOrEqual(2)
  expect(seen).toMatchObject({ uploads: 0, shrunk: true, resolutions: [1, 3] })
})
