/** A page with the screen system and a package "Try" made from a test's own files. The test steps the frames. */
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { PACKAGE_PICTURES } from '../../art/screens/PACKAGE_PICTURES.ts'
import { compileScreens } from '../../tools/screens/compileScreens.ts'
import { readSources } from '../../tools/screens/read/readSources.ts'
import { writeFiles } from '../../tools/screens/write/writeFiles.ts'
import { openPage, type PageOptions } from './openPage.ts'

type Gui = typeof import('../../src/gui/index.ts')
type View = InstanceType<Gui['View']>

/** What the functions that a test sends to the page find there. */
declare global {
  var gui: Gui
  var engine: typeof import('../../src/engine/index.ts')
  /** An element of the test's first component, by its path. */
  var at: <Kind extends View = View>(path?: string) => Kind
  /** What has happened, as the test's handlers tell it. */
  var told: unknown[]
}

/** `files` holds XML by component name; the first is opened. */
export async function openScreens(files: Record<string, string>, options?: PageOptions) {
  const own = Object.entries(files).map(([name, xml]) => [`screens/Try/${name}.xml`, xml])
  const made = writeFiles(compileScreens({ ...readSources(), ...Object.fromEntries(own) }, PACKAGE_PICTURES))
  const page = await openPage('/tools/browser/blank.html', options)
  await page.route('**/assets/ui/Try.json', route => route.fulfill({ body: made['art/baked/ui/Try.json'] }))

  await page.evaluate(async first => {
    globalThis.engine = await import('/src/engine/index.ts')
    globalThis.gui = await import('/src/gui/index.ts')
    await engine.Engine.start()
    engine.Engine.pause()
    await gui.Packages.loadWhole('Try')
    const opened = gui.Root.instance.open(gui.createByName('Try', first))
    globalThis.at = <Kind>(path?: string) => (path ? gui.findView(opened, path) : opened) as Kind
    globalThis.told = []
    await engine.Fonts.settled()
    engine.Engine.step(0)
  }, Object.keys(files)[0])
  return new Player(page)
}

/** The path of an element, meaning its middle, or a point in design pixels. */
type Spot = string | [x: number, y: number]

class Player {
  constructor(readonly page: Page) {}

  async tap(spot: Spot) {
    await this.page.touchscreen.tap(...(await this.onPage(spot)))
  }

  /** Presses, moves on through the other spots, rests, and lets go. */
  async drag(from: Spot, ...through: Spot[]) {
    const { mouse } = this.page
    await mouse.move(...(await this.onPage(from)))
    await mouse.down()
    for (const spot of through) await mouse.move(...(await this.onPage(spot)), { steps: 4 })
    await this.page.waitForTimeout(150)
    await mouse.up()
  }

  /** What has been told since the last time. */
  news() {
    return this.page.evaluate(() => told.splice(0))
  }

  /** Red, green and blue on the canvas. */
  async colourAt(spot: Spot) {
    const [x, y] = await this.onPage(spot)
    await this.page.evaluate(() => engine.Engine.step(0))
    const picture = await this.page.screenshot({ clip: { x, y, width: 1, height: 1 } })
    return [...(await sharp(picture).removeAlpha().raw().toBuffer())]
  }

  private onPage(spot: Spot) {
    return this.page.evaluate(spot => {
      gui.arrangeNow()
      const rect = typeof spot === 'string' ? at(spot).rectIn() : { x: spot[0], y: spot[1], width: 0, height: 0 }
      const { scale } = engine.Screen
      return [(rect.x + rect.width / 2) * scale, (rect.y + rect.height / 2) * scale] as [number, number]
    }, spot)
  }
}
