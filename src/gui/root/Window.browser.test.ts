/** Windows, the root and packages, as the game's core uses them. */
import { expect, test } from 'vitest'
import { openScreens } from '../../../test/browser/openScreens.ts'
import { showNotch } from '../../../tools/browser/showNotch.ts'

/**
 * Ground holds its button inside the safe area, so a tap elsewhere meets no button. Dialog has a
 * fixed size of 300 by 200, on which the spots tapped further down depend.
 */
const FILES = {
  Ground: `<component screen="yes" layout="stack">
    <stack name="safeArea" at="fill"><Button name="corner" at="left top"/></stack>
  </component>`,
  Dialog:
    '<component width="300" height="200" layout="stack"><Button name="ok"/><image src="lock" at="left top"/></component>',
}

test('a window passes through each of its steps as often as it should', async () => {
  const { page } = await openScreens(FILES)
  // This function runs in the page, so the class and its helpers must be defined inside it, and
  // only plain data such as these strings comes back.
  const stories = await page.evaluate(() => {
    class Traced extends gui.Window {
      steps: string[] = []
      arrive = () => {}
      whenShown = () => {}
      fliesOut = false

      /**
       * The first source answers at once, the second keeps its callback in `arrive`, so the window
       * goes on loading until a story calls that. Add them before `show`, because the window
       * collects its unloaded sources once, when loading begins.
       */
      waiting() {
        this.addSource({ loaded: false, load: done => done() })
        this.addSource({ loaded: false, load: done => Object.assign(this, { arrive: done }) })
      }
      protected override onInit() {
        this.steps.push('init')
        this.contentPane = gui.create('ui://Try/Dialog')
      }
      /**
       * `whenShown` lets a story act from within `show`, while the window is still going through
       * its steps.
       */
      protected override onShown() {
        this.steps.push('shown')
        this.whenShown()
      }
      /**
       * The flight takes 0.2 seconds, longer than one `later` of 0.15 but shorter than two. So
       * `flying` ends with the window still on the root, and `flown` with it gone.
       */
      protected override doHideAnimation() {
        if (!this.fliesOut) return this.hideImmediately()
        gui.ValueTween.start(this, { from: 0, to: 1, seconds: 0.2, onStep() {}, onEnd: () => this.hideImmediately() })
      }
      /**
       * `onHide` must still find the content alive, also when `destroy` is what takes the window
       * away. The content is undefined if the sources never arrived, which counts as a normal
       * hide.
       */
      protected override onHide() {
        this.steps.push(this.contentPane?.destroyed ? 'too late' : 'hide')
      }
    }
    // Each story gets a fresh window, runs its acts in order and ends with whether the window is
    // still on the root.
    const tell = (...acts: ((window: Traced) => void)[]) => {
      const window = new Traced()
      for (const act of acts) act(window)
      return [...window.steps, window.isShowing ? 'on' : 'off'].join(' ')
    }
    const [show, hide, destroy, waiting, arrive] = (['show', 'hide', 'destroy', 'waiting', 'arrive'] as const).map(
      verb => (window: Traced) => window[verb](),
    )
    const flying = (window: Traced) => Object.assign(window, { fliesOut: true })
    const later = () => engine.Engine.step(0.15)

    // In `loaded`, the second `show` comes while the state is still `loading`, so it starts
    // nothing; the first `arrive` runs `init` and `shown`, and the second finds its source already
    // ticked off. In `closedWhileLoading` the content is still made, but a window off the root
    // does not appear. After `destroy`, a late `arrive` does not even run `init`.
    return {
      twice: tell(show, show, hide, hide, show),
      hidesItself: tell(window => Object.assign(window, { whenShown: () => window.hide() }), show),
      invisible: tell(show, window => Object.assign(window, { visible: false })),
      loading: tell(waiting, show),
      loaded: tell(waiting, show, hide, show, arrive, arrive),
      closedWhileLoading: tell(waiting, show, hide, arrive),
      destroyedWhileLoading: tell(waiting, show, destroy, arrive),
      flying: tell(flying, show, hide, later),
      flown: tell(flying, show, hide, later, later),
      destroyedInFlight: tell(flying, show, hide, destroy, later, later),
    }
  })
  expect(stories).toEqual({
    twice: 'init shown hide shown on',
    hidesItself: 'init shown hide off',
    invisible: 'init shown on',
    loading: 'on',
    loaded: 'hide init shown on',
    closedWhileLoading: 'hide init off',
    destroyedWhileLoading: 'hide off',
    flying: 'init shown on',
    flown: 'init shown hide off',
    destroyedInFlight: 'init shown hide off',
  })
})

test('a full screen lets touches through to the scene; a modal window takes all and knows its painted pixels', async () => {
  const player = await openScreens(FILES)
  await player.page.evaluate(() => {
    // At 5000 by 5000 it lies under both tapped places, so a missing `land` means that something
    // above took the touch.
    const land = engine.Scene.addChild(new engine.Node('land'), -1)
    land.setSize(5000, 5000)
    land.on('touchStart', () => told.push('land'))
    at('corner').onTap = () => told.push('corner')
  })
  await player.tap('corner')
  await player.tap([600, 900])
  // The tap on the button must not reach the land as well, or `land` would stand here twice.
  expect(await player.news()).toEqual(['corner', 'land'])

  await player.page.evaluate(() => {
    const window = Object.assign(new gui.Window(), { modal: true })
    window.contentPane = gui.create('ui://Try/Dialog')
    window.show()
    // The handler sits on the window, not on its content, so it also answers for taps beside the
    // dialog, with false.
    window.onTap = ({ global }) => told.push(gui.isPaintedAt(window.contentPane, global))
  })
  // Centred on 375, 667, the dialog spans x 225 to 525 and y 567 to 767. All four spots lie in
  // that rectangle, so the two false answers come from unpainted pixels, not from a miss.
  for (const spot of [
    [375, 667],
    [500, 750],
    [243, 602],
    [226, 568],
  ] as [number, number][])
    await player.tap(spot)
  // The corner button now lies under the modal window, which takes this tap and reports false;
  // `corner` must not be told.
  await player.tap('corner')
  // A finger that slides off a button has not tapped the blank area.
  await player.drag([375, 667], [375, 900])
  // Five answers for six gestures: the drag covers 233 units, far more than the 48 that the root
  // allows for a tap.
  expect(await player.news()).toEqual([true, false, true, false, false])
})

test('safe area, relations and a pivot follow the screen', async () => {
  const { page } = await openScreens(FILES)
  await page.evaluate(() => {
    const add = (label: string) => at().addChild(Object.assign(new gui.View(), { label, width: 100, height: 50 }))
    add('cover').followSize()
    add('middle').keepCentred()
    // It has to be arranged once before its relations go, so that it has a centred place to keep.
    // It then stays at y 642 while `middle` moves on to (1600 - 50) / 2 = 775.
    const freed = add('freed')
    freed.keepCentred()
    gui.arrangeNow()
    freed.removeRelations()
    const pinned = add('pinned')
    // The pivot is the middle of the lower edge and stays at 300, 300. Scaled by half, the view
    // measures 100 by 25, so its corner lies at 250, 275.
    pinned.setPivot(0.5, 1, true)
    Object.assign(pinned, { x: 300, y: 300, width: 200, scale: 0.5 })
  })
  await showNotch(page)
  await page.setViewportSize({ width: 375, height: 800 })

  const rects = () =>
    page.evaluate(() => {
      engine.Engine.step(0)
      return ['safeArea', 'cover', 'middle', 'freed', 'pinned'].map(name => Object.values(at(name).rectIn()).join(' '))
    })
  // Polled, since the page may take in the new screen size a little later.
  await expect
    .poll(rects)
    .toEqual(['0 94 750 1438', '0 0 750 1600', '325 775 100 50', '325 642 100 50', '250 275 100 25'])
})

test('a package brings its data alone, counts its views and gives its pictures back', async () => {
  const { page } = await openScreens(FILES)
  const result = await page.evaluate(async () => {
    const { Packages, hooks } = gui
    const atlas = () => engine.Assets.get('atlas/ui/Truck', engine.AtlasAsset)
    hooks.creatingByName = address => told.push(`by name ${address}`)
    hooks.destroyed = ({ address }) => address.endsWith('/TruckMap') && told.push(`destroyed ${address}`)

    // Two loads at the same time must share one package, and neither may fetch the atlas yet.
    const [pack, again] = await Promise.all([Packages.load('Truck'), Packages.load('Truck')])
    const dataOnly = pack === again && !atlas()
    class Order extends gui.Component {
      static URL = 'ui://Truck/MapOrderItem'
    }
    // Registered before the maps are made, so that the item nested inside them is built from this
    // class.
    gui.register(Order)
    // The second address uses the package's id without a slash. It does not fire `creatingByName`,
    // yet its view reports the same readable address when destroyed.
    const maps = [gui.createByName('Truck', 'TruckMap'), gui.create(`ui://${pack.id}TruckMap`)]
    const hasOwnClass = gui.findView(maps[1], 'map2.mapOrder') instanceof Order
    // The maps exist before their pictures do; a picture made earlier has to pick up its size
    // afterwards.
    await Packages.loadPictures('Truck')
    const pictureCame = (gui.findView(maps[0], 'map2.imgCirProcess') as InstanceType<typeof gui.Picture>).sourceSize

    const views = [pack.liveViews]
    maps[0].destroy()
    // One map is still alive here, so the atlas must outlast the removal until that map is
    // destroyed too.
    Packages.remove('Truck')
    engine.Engine.step(0)
    const keptForLiveView = !!atlas()
    maps[1].destroy()
    views.push(pack.liveViews)
    engine.Engine.step(0)
    const missing = await Packages.load('Nothing').catch(error => error.name)
    return { dataOnly, hasOwnClass, pictureCame, views, keptForLiveView, freed: !atlas(), missing, told }
  })
  expect(result).toEqual({
    dataOnly: true,
    hasOwnClass: true,
    pictureCame: [80, 80],
    views: [22, 0],
    keptForLiveView: true,
    freed: true,
    missing: 'AssetError',
    told: ['by name ui://Truck/TruckMap', 'destroyed ui://Truck/TruckMap', 'destroyed ui://Truck/TruckMap'],
  })
})
