/** Pictures leave the graphics card when nobody sees them, and come back, also after a lost WebGL context. */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

/**
 * Bytes are compared as text: a Uint8Array in a template string becomes its numbers with commas
 * between them.
 */
const RED = '255,0,0,255'
/** More than any graphics card draws at once. */
const PICTURES = 33

/** A row of nodes, 20 units apart, each with a picture of its own; all are too large to be unpacked within a frame. */
async function openPictures(count: number) {
  // 160 × 160 is 25,600 pixels, above the 16,384 up to which PictureSource uploads at once. At
  // scale 10 each picture is 16 units wide, which leaves gaps of 4 in the row.
  const create = { width: 160, height: 160, channels: 4, background: '#ff0000' } as const
  const body = await sharp({ create }).webp({ lossless: true }).toBuffer()
  const page = await openPage('/tools/browser/blank.html')
  await page.route('**/assets/red*.webp', route => route.fulfill({ body }))
  await page.evaluate(async count => {
    const { Assets, Engine, Node, PictureAsset, Scene, Sprite } = await import('/src/engine/index.ts')
    await Engine.start()
    Engine.pause()
    for (let i = 0; i < count; i++) {
      Assets.catalog[`red${i}`] = { kind: 'picture', scale: 10 }
      const node = Scene.addChild(new Node(`red${i}`))
      node.setPosition(10 + 20 * i, 200)
      node.addComponent(Sprite).picture = await Assets.load(`red${i}`, PictureAsset)
    }
    Engine.step(0)
  }, count)
  return page
}

test('what the screen no longer shows goes, and comes back a moment after it is shown; a capture waits for nothing', async () => {
  const page = await openPictures(1)
  const seen = await page.evaluate(async () => {
    const { Camera, Engine, Scene } = await import('/src/engine/index.ts')
    const node = Scene.find('red0')!
    const isOnCard = () => Engine.renderer.texture.managedTextures.some(source => source?.label === 'red0')
    const pixel = () => {
      const { gl } = Engine.renderer
      const read = new Uint8Array(4)
      // A still screen would not be drawn again. The pixel is read right after the step, before
      // the browser can clear the canvas.
      Engine.redraw()
      Engine.step(0)
      gl.readPixels(5, 100, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, read)
      return `${read}`
    }
    // The picture leaves the card in the frame that `pixel` runs while the node is hidden. The
    // node is active again afterwards, but not drawn yet. Returns what the empty screen looks
    // like.
    const drop = () => {
      node.active = false
      Engine.dropUnseen()
      const nothing = pixel()
      node.active = true
      return nothing
    }
    const before = [pixel(), isOnCard()]
    drop()
    const dropped = isOnCard()
    // A capture is drawn while `mayWait` is false, so it gets the image element at once. The node
    // serves as its own point, (10, 200).
    const captured = `${Object.values(Camera.pixelAt(node, node))}`
    // Dropped a second time, because the capture has put the picture back on the card.
    const nothing = drop()
    // The first frame shows a clear pixel in the picture's place and only then asks for the
    // picture.
    const isDelayed = pixel() === nothing
    // Each try draws a frame; the pauses, 2 seconds at most in all, let the unpacking finish.
    for (let wait = 0; wait < 100 && pixel() === nothing; wait++) await new Promise(resolve => setTimeout(resolve, 20))
    return { before, dropped, captured, isDelayed, later: pixel() }
  })
  expect(seen).toEqual({ before: [RED, true], dropped: false, captured: RED, isDelayed: true, later: RED })
})

test('after a lost context every picture is drawn again, however many stand side by side', async () => {
  const page = await openPictures(PICTURES)
  const seen = await page.evaluate(async count => {
    const { Engine } = await import('/src/engine/index.ts')
    const { renderer } = Engine
    const { gl } = renderer
    const colours = () => {
      const row = new Uint8Array(count * 10 * 4)
      Engine.redraw()
      Engine.step(0)
      gl.readPixels(0, 100, count * 10, 1, gl.RGBA, gl.UNSIGNED_BYTE, row)
      // The middle pixel of each picture: number 1 is at pixel 15, which is x 30 in the world, and
      // takes bytes 60 to 63 of the row.
      return Array.from({ length: count }, (_, i) => `${row.slice((i * 10 + 5) * 4, (i * 10 + 6) * 4)}`)
    }
    const before = colours()
    const context = gl.getExtension('WEBGL_lose_context')!
    const event = (type: string) => new Promise(resolve => renderer.canvas.addEventListener(type, resolve))
    context.loseContext()
    await event('webglcontextlost')
    setTimeout(() => context.restoreContext())
    await event('webglcontextrestored')
    // Ends as soon as the row looks as it did before, or after 100 tries; the comparison at the
    // end decides.
    for (let wait = 0; wait < 100 && `${colours()}` !== `${before}`; wait++) {
      await new Promise(resolve => setTimeout(resolve, 20))
    }
    return { before, after: colours() }
  }, PICTURES)
  // The row from before the loss is checked too, or a screen that was blank both times would pass.
  const all = Array(PICTURES).fill(RED)
  expect(seen).toEqual({ before: all, after: all })
})
