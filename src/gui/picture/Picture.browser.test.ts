/** What views draw, and the assets and nodes that they hold. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import type { Graph, Loader, Picture, SkeletonLoader } from '../index.ts'

/**
 * Opens small screens in a browser page and compares what is painted, tapped and counted there
 * with fixed results. The tests act on views inside page.evaluate and hand plain values to the
 * checks outside. Callbacks in the page write to one list, told, whose order is part of what is
 * expected. These two paths lie outside the packages, so they go through loadExternal.
 */
const RICE = 'texture/item/item10030001'
const WHEAT = 'texture/item/item10030002'
const EMPTY =
  '<component width="400" height="400" layout="stack"><loader name="loader" width="300" height="200"/></component>'

test('a loader holds only its latest picture, through the loader class of the game', async () => {
  const { page } = await openScreens({ Main: EMPTY })
  const warnings: string[] = []
  page.on('console', message => message.text().includes('nothing') && warnings.push(message.text()))

  const result = await page.evaluate(
    async ([rice, wheat]) => {
      const loads: Promise<unknown>[] = []
      // The class is looked up when a component is created, so it has to be registered before
      // gui.create.
      gui.registerLoader(
        class extends gui.Loader {
          protected override loadExternal(url: string) {
            const load = super.loadExternal(url)
            // Keeps the promise for holdsAfter, which must wait for failed and outdated loads too.
            loads.push(load)
            return load
          }
          /**
           * Called for a picture that the slot has held. The first rice arrives when wheat is
           * already wanted, is never held, and so is missing at the start of told.
           */
          protected override freeExternal({ path }: { path: string }) {
            told.push(path)
          }
        },
      )
      const loader = gui.create('ui://Try/Main').child<Loader>('loader')!
      const holdsAfter = async (...urls: string[]) => {
        for (const url of urls) loader.url = url
        await Promise.allSettled(loads)
        engine.Engine.step(0)
        return [rice, wheat].map(path => engine.Assets.get(path, engine.PictureAsset)?.refCount ?? 'freed').join()
      }
      const holds = [await holdsAfter(rice, wheat), await holdsAfter('texture/nothing')]
      // The missing picture is asked for a second time here, yet warnOnce lets only one message
      // through.
      holds.push(await holdsAfter('', 'texture/nothing'), await holdsAfter(rice))
      loader.url = wheat
      // Wheat is still loading when the loader goes. The destroyed handler clears the slot, so the
      // late picture gives its reference back, and the url set afterwards is ignored.
      loader.destroy()
      return { holds: [...holds, await holdsAfter(rice)], told }
    },
    [RICE, WHEAT],
  )
  expect(result).toEqual({
    holds: ['freed,1', 'freed,freed', 'freed,freed', '1,freed', 'freed,freed'],
    told: [WHEAT, RICE],
  })
  expect(warnings).toHaveLength(1)
})

test('pictures and skeletons are fitted into their place', async () => {
  const { page } = await openScreens({
    Main: `<component width="300" height="200" layout="stack">
      <loader name="loader" src="plus-mark" at="fill"/><skeleton name="skeleton" at="fill" align="right"/>
    </component>`,
  })
  const result = await page.evaluate(async () => {
    const loader = at<Loader>('loader')
    const fits = (['inside', 'shrink', 'cover', 'stretch'] as const).map(fit => {
      Object.assign(loader, { fit, align: [1, 0] })
      const { x, y, width, height } = loader.children[0].getBounds()
      // 225 and 567 are the component's upper left corner: the screen's middle, 375 and 667, less
      // half of 300 by 200.
      return [x - 225, y - 567, width, height].map(Math.round).join(' ')
    })

    const view = at<SkeletonLoader>('skeleton')
    const asset = await engine.Assets.load('spine/guide/light/spine', engine.SkeletonAsset)
    const [animation] = Object.keys(asset.rig.data.animations)
    // There is no asset yet, so the name is only remembered; it starts to play when the asset is
    // shown.
    view.animation = animation
    view.asset = asset
    const { x, width, height } = view.skeleton.node.getOwnWorldBounds()
    const skeleton = {
      right: Math.round(x + width),
      height: Math.round(height),
      plays: view.skeleton.animation === animation,
    }
    view.destroy()
    engine.Engine.step(0)
    return { fits, skeleton, holds: asset.refCount }
  })
  // The picture is 28 by 28. Inside takes the smaller ratio, 200 / 28, and align 1 puts the spare
  // 300 - 200 = 100 on the left. Shrink stays at scale 1, hence 300 - 28 = 272. Cover takes 300 /
  // 28 and hangs over the lower edge. The skeleton ends at 225 + 300 = 525.
  expect(result).toEqual({
    fits: ['100 0 200 200', '272 0 28 28', '0 0 300 300', '0 0 300 200'],
    skeleton: { right: 525, height: 200, plays: true },
    holds: 0,
  })
})

test('grey reaches everything inside a view and goes away again; a pie shows its share', async () => {
  const player = await openScreens({
    Main: `<component width="400">
      <column name="group"><Button name="button"/><text name="words" color="bad" size="200" align="center">■</text></column>
      <image name="pie" src="cell-1" pie="0.25"/>
    </component>`,
  })
  const { page } = player
  const areGray = async () => {
    const colours = [await player.colourAt('button'), await player.colourAt('words')]
    // Grey means nearly equal channels; the bound of 50 keeps black from passing as grey.
    return colours.map(colour => Math.max(...colour) - Math.min(...colour) < 3 && colour[0] > 50)
  }
  await page.evaluate(() => void Object.assign(at('group'), { grayed: true }))
  expect(await areGray()).toEqual([true, true])
  await page.evaluate(async () => {
    const { gl, canvas } = engine.Engine.renderer
    const switcher = gl.getExtension('WEBGL_lose_context')!
    // The event is sent after loseContext has returned, so listening afterwards is early enough.
    // The timeout lets the event's other listeners finish before the next step.
    const heard = (event: string) => new Promise(done => canvas.addEventListener(event, () => setTimeout(done)))
    switcher.loseContext()
    await heard('webglcontextlost')
    switcher.restoreContext()
    await heard('webglcontextrestored')
  })
  // The copy comes back a moment after its original.
  await expect.poll(areGray, { timeout: 20_000, message: 'after a lost context' }).toEqual([true, true])
  await page.evaluate(() => void Object.assign(at('group'), { grayed: false }))
  expect(await areGray()).toEqual([false, false])

  // The points lie in the upper right, lower right and upper left quarters, so a share of 0.25
  // paints the first and 0.5 the first two.
  const quarters = () =>
    page.evaluate(() =>
      [
        [80, 30],
        [80, 80],
        [30, 30],
      ].map(([x, y]) => gui.isPaintedAt(at(), at('pie').toGlobal({ x, y }))),
    )
  expect(await quarters()).toEqual([true, false, false])
  // The new url replaces the sprite, so this also checks that the sector masks the new one.
  await page.evaluate(() => void Object.assign(at<Picture>('pie'), { pie: 0.5, url: 'ui://Common/cell-2' }))
  expect(await quarters()).toEqual([true, true, false])
})

test('a hole in a shade shows what lies below and lets its taps through', async () => {
  const player = await openScreens({
    Main: `<component screen="yes" layout="stack">
      <graph name="below" color="#ff0000" at="fill"/>
      <graph name="shade" color="#0000ff" at="fill"/>
      <graph name="hole" width="200" height="200" shape="ellipse" visible="no"/>
    </component>`,
  })
  await player.page.evaluate(() => {
    for (const name of ['below', 'shade']) at(name).onTap = () => told.push(name)
    gui.cutHole(at('shade'), at<Graph>('hole'))
  })
  const probe = async (x: number, y: number) => {
    await player.tap([x, y])
    return [...(await player.news()), ...(await player.colourAt([x, y]))].join(' ')
  }
  // The second point is 90 left of and 90 above the middle: inside the hole's square of 200, but
  // about 127 away from the centre and so outside its radius of 100. The shade must still be
  // painted and tapped there.
  expect([await probe(375, 667), await probe(285, 577)]).toEqual(['below 255 0 0', 'shade 0 0 255'])
  await player.page.evaluate(() => gui.cutHole(at('shade')))
  expect(await probe(375, 667)).toBe('shade 0 0 255')
})

test('nodes in a view live while it is shown, and so does a view in a node', async () => {
  const { page } = await openScreens({ Main: EMPTY })
  const result = await page.evaluate(() => {
    class Teller extends engine.Component {
      override onEnable = () => told.push('on')
      override onDisable = () => told.push('off')
      override onDestroy = () => told.push('destroyed')
    }
    const node = at('loader').node.addChild(new engine.Node())
    node.addComponent(Teller)
    // With the component in the upper left corner, the loader's middle is 200 across and 200 down.
    // World y counts upwards, hence 1334 - 200 = 1134.
    Object.assign(at(), { x: 0, y: 0 })
    const middle = node.toWorld({ x: 0, y: 0 })
    at().visible = false
    at().visible = true
    at().destroy()
    engine.Engine.step(0)
    // Takes the entries out, so that told is empty for the second half.
    const ofNode = told.splice(0)

    const holder = new gui.ViewNode(gui.create('ui://Try/Main'))
    // Listening has to start before the holder joins the scene, or "shown" would be missed.
    for (const event of ['shown', 'hidden', 'destroyed']) holder.view.on(event, () => told.push(event))
    // The view's middle lies on the node, so its corner is 300 - 200 = 100 across and 1334 - 1000
    // - 200 = 134 down.
    engine.Scene.addChild(holder).setPosition(300, 1000)
    const { x, y } = holder.view.rectIn()
    holder.destroy()
    engine.Engine.step(0)
    return { middle, ofNode, corner: [x, y], ofView: told }
  })
  expect(result).toEqual({
    middle: { x: 200, y: 1134 },
    ofNode: ['on', 'off', 'on', 'off', 'destroyed'],
    corner: [100, 134],
    ofView: ['shown', 'hidden', 'destroyed'],
  })
})
