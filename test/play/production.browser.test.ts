/** A new player sows a field by dragging, cancels, buys a place in the queue, and collects. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

const [FIELD, PLACE, RICE] = [20130001, 10000005, 10030001]

/** Runs in the page, when all that was asked before has been answered. */
async function fieldOf([buildId, crop]: number[]) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  // The time itself is not used: the request is a fence behind those sent earlier.
  await new Promise(done => NetManger.send(CSProtos.SystemTime, {}, done))
  const places = buildData.getBuildData(buildId)?.queueLimit
  // With those that have ended: on a busy machine a crop may ripen meanwhile.
  const jobs = buildData.getProductQueueCount(buildId) + (buildData.getFinishProduct(buildId)?.length ?? 0)
  return { places, jobs, stored: mainData.getMyItemCount(crop) }
}

/** Runs in the page: pays for the end of two jobs. */
async function ripen(buildId: number) {
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  for (const _ of [1, 2]) buildCtrl.reqBuildAccelerateProduct(buildId, 3)
}

/** Runs in the page: touches a point twice before the server can answer, and gives the number of requests. */
async function touchTwice({ x: clientX, y: clientY }: { x: number; y: number }) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { Engine } = await import('/src/engine/index.ts')
  const { send } = NetManger
  let requests = 0
  // The wrapper counts and still sends, so the touches keep their real effect.
  NetManger.send = (...request) => {
    requests++
    Reflect.apply(send, NetManger, request)
  }
  // The four events go out in one unbroken loop, so no answer can be handled between the two
  // touches.
  for (const type of ['pointerdown', 'pointerup', 'pointerdown', 'pointerup']) {
    const touch = { clientX, clientY, bubbles: true, pointerType: 'touch', pointerId: 9 }
    Engine.renderer.canvas.dispatchEvent(new PointerEvent(type, touch))
  }
  NetManger.send = send
  return requests
}

/**
 * Gives a finger that is moved through the Chrome DevTools Protocol. For touchEnd the list of
 * points is empty, as the protocol wants it once the finger is lifted.
 */
async function fingerOn(page: Page) {
  const session = await page.context().newCDPSession(page)
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', point?: { x: number; y: number }) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: point ? [{ x: point.x, y: point.y }] : [] })
}

test('a stroke fills each place once, a double tap cancels one job, and a swipe collects each cell once', async () => {
  const { page, player } = await enterVillage({
    buildings: [{ buildNo: FIELD, posX: 57, posY: 65 }],
    items: { [PLACE]: 1 },
  })
  const buildId = 101
  await player.open('BuildingWin', { buildId, type: 0 })
  const finger = await fingerOn(page)
  // An expectation still without its matcher: each call asks the page again and again, for up to
  // 20 seconds, until the matcher put after it holds.
  const field = () => expect.poll(() => page.evaluate(fieldOf, [buildId, RICE]), { timeout: 20_000 })
  const cell = (list: string, index: number) => player.find('BuildingWin', `buildProduceComp.${list}_list.[${index}]`)
  const [rice, first, second] = [await cell('produce', 0), await cell('queue', 0), await cell('queue', 1)]
  const { stored } = await page.evaluate(fieldOf, [buildId, RICE])

  await finger('touchStart', rice)
  // The stroke comes over the first place twice, and only one job may come of it. The finger then
  // stays down and goes on to the second place.
  for (const point of [first, rice, first]) await finger('touchMove', point)
  await field().toMatchObject({ jobs: 1 })
  await finger('touchMove', second)
  await finger('touchEnd')
  await field().toMatchObject({ jobs: 2, places: 2 })
  await player.reads('正在做：稻子')

  // The third cell stands for a place that is still locked. The one PLACE item in store pays for
  // it, and places goes from 2 to 3.
  await player.tap('BuildingWin', 'buildProduceComp.queue_list.[2]')
  await player.tap('UnlockProductSlotWin', 'sureBtn')
  await field().toMatchObject({ places: 3 })
  const third = await cell('queue', 2)
  await page.mouse.move(rice.x, rice.y)
  await page.mouse.down()
  // The same stroke with a mouse. The first place is taken already, so only the third gets a job:
  // 2 + 1 = 3.
  for (const { x, y } of [first, third]) await page.mouse.move(x, y)
  await page.mouse.up()
  await field().toMatchObject({ jobs: 3 })

  await page.mouse.dblclick(second.x, second.y)
  // One job cancelled for each click would leave 1.
  await field().toMatchObject({ jobs: 2 })

  await page.evaluate(ripen, buildId)
  // Both jobs have ended but still count, since fieldOf adds the finished ones. The store is
  // unchanged until they are collected.
  await field().toMatchObject({ jobs: 2, stored })
  await player.reads('划过就能收取')
  expect(await page.evaluate(touchTwice, await cell('finish', 1))).toBe(1)
  await finger('touchStart', await cell('finish', 1))
  await finger('touchMove', await cell('finish', 0))
  await finger('touchEnd')
  // The two jobs bring 20 together; a cell that was collected twice would bring more.
  await field().toMatchObject({ jobs: 0, stored: stored + 20 })
})
