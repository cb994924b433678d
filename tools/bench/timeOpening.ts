/** Runs in the page: opens a window in the running game. Milliseconds until it is drawn, and until its last picture is. */
import type { Container } from 'pixi.js'
import type { Opening } from './mainWindows.ts'

export async function timeOpening({ window, params }: Omit<Opening, 'what'>) {
  const { Engine } = await import('/src/engine/index.ts')
  const { Picture } = await import('/src/gui/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const type = WinType[window]
  // A hidden view is skipped with all its children. A picture counts as lacking when it has an
  // address but nothing loaded for it yet.
  const lacksPicture = (view: Container): boolean =>
    view.visible && (view instanceof Picture ? !!view.url && !view.picture : view.children.some(lacksPicture))
  const content = () => UIManager.getWin(type)?.contentPane
  // The listener takes itself off, so each call waits for one frame only.
  const endOfFrame = () =>
    new Promise<void>(done => {
      const onFrame = () => {
        Engine.events.off('beforeDraw', onFrame)
        done()
      }
      Engine.events.on('beforeDraw', onFrame)
    })

  // The clock starts in a task of its own, after a frame, so that work already under way is not
  // counted.
  await endOfFrame()
  await new Promise(done => setTimeout(done))
  const start = performance.now()
  if (type === WinType.LayoutWin) mapMgr.modes.enterChangeLayout()
  else UIManager.openWin(type, params)
  // Waits at least one frame. It also ends when the window has vanished, which the check below
  // then reports.
  do await endOfFrame()
  while (!content()?.shown && UIManager.getWin(type))
  const drawn = performance.now() - start
  if (!content()) throw new Error(`${window} has not opened`)
  while (lacksPicture(content()!)) await endOfFrame()
  return { content: drawn, pictures: performance.now() - start }
}
