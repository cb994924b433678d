/** From picture files through the graphics card and back to pixels. */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

const RED = [255, 0, 0, 255]
const HALF_GREEN = [0, 255, 0, 128]
const NOTHING = [0, 0, 0, 0]

/** A node of 20 × 30 around (100, 200): red at the top, half transparent green in the middle, nothing below. */
async function openFlag() {
  // Three bands of 40 × 20 pixels. At scale 2 the picture is 20 × 30 units, so around y 200 red
  // covers 205 to 215, green 195 to 205, and the clear band 185 to 195.
  const rows = [RED, HALF_GREEN, NOTHING].flatMap(color => Array(40 * 20).fill(color))
  const raw = { width: 40, height: 60, channels: 4 } as const
  const body = await sharp(Buffer.from(rows.flat()), { raw }).webp({ lossless: true }).toBuffer()
  const page = await openPage('/tools/browser/blank.html')
  await page.route('**/assets/flag.webp', route => route.fulfill({ body }))
  await page.evaluate(async () => {
    const { Assets, Engine, Node, PictureAsset, Scene, Sprite } = await import('/src/engine/index.ts')
    await Engine.start()
    // From here on frames run only when a test calls `Engine.step`, which makes them countable.
    Engine.pause()
    Assets.catalog.flag = { kind: 'picture', scale: 2 }
    const parent = Scene.addChild(new Node('parent'))
    parent.setPosition(100, 200)
    parent.addChild(new Node('flag')).addComponent(Sprite).picture = await Assets.load('flag', PictureAsset)
  })
  return page
}

test('a node is drawn alone and read back, and stays in the scene as it was', async () => {
  const page = await openFlag()
  const seen = await page.evaluate(async () => {
    const { Camera, Engine, Node, Scene, Sprite, frameOfTexture, pngFromPixels, textureFromPixels } = await import(
      '/src/engine/index.ts'
    )
    const flag = Scene.find('parent/flag')!
    const pixel = (node: typeof flag, x: number, y: number) => Object.values(Camera.pixelAt(node, { x, y }))
    // One point in the middle of each band. No step has run since the nodes were added, so a
    // capture must not depend on an earlier frame.
    const beforeFirstFrame = [210, 200, 190].map(y => pixel(flag, 100, y))

    // The rectangle's middle is the flag's, (100, 200). Enlarged twice, the flag covers x 30 to 70
    // and y 20 to 80 of the texture, with green from 40 to 60 and red from 60 to 80.
    const texture = Camera.render(flag, { rect: { x: 50, y: 150, width: 100, height: 100 }, zoom: 2 })
    // Counted from the lower left corner, this covers y 50 to 75: green below 60 and red above.
    // The first row therefore tells which end the reading began at.
    const rect = { x: 65, y: 50, width: 2, height: 25 }
    const [fromTop, fromBottom] = (['top', 'bottom'] as const).map(firstRow => Camera.read(texture, { rect, firstRow }))
    const copy = new Node()
    // The copy stands around (0, 0), so y 20 is row 70 of the texture, which is red, and y 0 is
    // row 50, which is green.
    copy.addComponent(Sprite).picture = frameOfTexture(textureFromPixels(Camera.read(texture)))

    flag.parent!.opacity = 51
    Engine.step(0)
    // The result is not used. A capture between two frames must not disturb how the scene is drawn
    // next: the flag must still have its parent's opacity, 51 of 255.
    pixel(flag, 100, 210)
    Engine.step(0)
    const faded = pixel(Scene, 100, 210)
    flag.active = false
    return {
      beforeFirstFrame,
      firstRows: [fromTop, fromBottom].map(({ data }) => [...data.slice(0, 4)]),
      copied: [pixel(copy, 0, 20), pixel(copy, 0, 0)],
      faded,
      hidden: pixel(flag, 100, 210),
      isRenderGroup: flag.display.isRenderGroup,
      png: [...new Uint8Array(await (await pngFromPixels(fromTop)).arrayBuffer())],
    }
  })
  expect(seen).toMatchObject({
    beforeFirstFrame: [RED, HALF_GREEN, NOTHING],
    firstRows: [RED, HALF_GREEN],
    copied: [RED, HALF_GREEN],
    faded: [255, 0, 0, 51],
    hidden: NOTHING,
    isRenderGroup: false,
  })
  // The first pixel of the PNG must come from the top row. `ensureAlpha` gives four bytes per
  // pixel, so the slice is exactly one.
  expect([...(await sharp(Buffer.from(seen.png)).ensureAlpha().raw().toBuffer())].slice(0, 4)).toEqual(RED)
})

test('a still screen is not drawn again, but comes back after a lost context; a freed picture leaves the card', async () => {
  const page = await openFlag()
  const seen = await page.evaluate(async () => {
    const { Engine, Scene } = await import('/src/engine/index.ts')
    const { renderer } = Engine
    const flag = Scene.find('parent/flag')!
    let drawn = 0
    renderer.runners.postrender.add({ postrender: () => drawn++ })
    const draws = (change: () => unknown) => {
      drawn = 0
      change()
      // Three frames for each change: a count of 1 means that one frame drew it and the other two
      // rested.
      for (let frame = 0; frame < 3; frame++) Engine.step(1 / 30)
      return drawn
    }
    // The first call counts the drawing that is still due, the second a still screen. Yellow as a
    // colour leaves a red pixel red, so RED can still be expected further down.
    const counts = [draws(() => {}), draws(() => {}), draws(() => flag.x++), draws(() => (flag.color = 0xffff00))]

    const context = renderer.gl.getExtension('WEBGL_lose_context')!
    const event = (type: string) => new Promise(resolve => renderer.canvas.addEventListener(type, resolve))
    context.loseContext()
    await event('webglcontextlost')
    // A frame without a context must pass without an error; Painter returns before it draws.
    Engine.step(0)
    // Put off, so that the listener on the next line is in place before the context returns.
    setTimeout(() => context.restoreContext())
    await event('webglcontextrestored')
    Engine.step(0)
    const { gl } = renderer
    const restored = new Uint8Array(4)
    // The canvas has one pixel for two units here, so (50, 105) is the point (100, 210) in the red
    // band. With 2400 pixels the flag counts as small and is uploaded within the frame.
    gl.readPixels(50, 105, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, restored)

    const source = renderer.texture.managedTextures.find(texture => texture?.label === 'flag')!
    // The handle is taken while the flag exists, so that the card can be asked about the same
    // texture after the flag is gone.
    const { texture } = renderer.texture.getGlSource(source)
    const wasOnCard = gl.isTexture(texture)
    flag.destroy()
    draws(() => {})
    return { counts, restored: [...restored], onCard: [wasOnCard, gl.isTexture(texture)] }
  })
  expect(seen).toEqual({ counts: [1, 0, 1, 1], restored: RED, onCard: [true, false] })
})
