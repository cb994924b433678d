/** Opens the login window at the start, and says when all of it can be seen. */
import { WinType } from '../../core/Define.ts'
import { ResManager } from '../../core/ResManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Fonts, PrefabAsset } from '../../engine/index.ts'

export async function openFirstScreen() {
  UIManager.openWin(WinType.LoginWin)
  UIManager.openWin(WinType.TipsMsg)
  await Promise.all([landscapeLoaded(), built(WinType.LoginWin), built(WinType.TipsMsg)])
  // The preload goes on without them, but a login would lead nowhere.
  if (!ResManager.getRes('json/Item') || !ResManager.getRes('tilemap/map')) throw new Error('Tables or map are missing')
  await Fonts.settled()
}

const landscapeLoaded = () => new Promise(done => ResManager.loadRes('prefab/loading/list_bg', PrefabAsset, done))

/** A window whose code does not come gives up its place without a word to its opener. */
async function built(type: WinType) {
  while (!UIManager.getWin(type)?.contentPane) {
    if (!UIManager.getWin(type)) throw new Error(`The window ${WinType[type]} could not be opened`)
    await new Promise(resolve => setTimeout(resolve, 10))
  }
}
