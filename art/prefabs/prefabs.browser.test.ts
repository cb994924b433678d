/** Every prefab, loaded as the game loads it, has the nodes that the game's code looks up. */
import { expect, test } from 'vitest'
import { openPage } from '../../test/browser/openPage.ts'

const COUNTDOWN = 'doing:Button doing/progress:ProgressBar doing/time:Label'
const LOADING_BAR = 'progress:ProgressBar progress/car progress/percent:Label'
const FURNITURE = 'floor wall bed desk radio mirror lamp phone tv box cabinet calendar decoration clock'

/** "path:kind", without a path for the root. A kind is a component, `hidden`, `tap` (large enough) or `>animation`. */
const LOOKED_UP: Record<string, string> = {
  'areaprogress/areaprogressui': `${COUNTDOWN} doing:tap doing/text:Label finish:Button finish:tap`,
  'areasign/areasignui': ':tap',
  'buildBase/buildBaseUI': 'bg/name:Label',
  'buildRepairReady/buildRepairReadyUI': ':tap',
  'buildearning/BuildEarningUI': ':tap icon:Sprite',
  'buildeffect/fruitTreeEffect': 'icon:Sprite num:Label',
  'buildeffect/upgradeNumEffect': 'peopel:hidden peopel/icon:Sprite peopel/num:Label unlock:hidden unlock/icon:Sprite',
  'buildfinish/buildfinishui': ':tap spine:>click',
  'buildinfo/buildinfoui': ':Animation bg/name:Label',
  'buildprogress/buildprogressui': `${COUNTDOWN} doing:tap`,
  'buildredpoint/buildRedPointUI': 'redbg:Sprite',
  'giftobject/GiftUI': ':Button :tap kite:>animation',
  'houseDress/houseDressUI': FURNITURE.replace(/\w+/g, '$&:Sprite $&/btn'),
  'houseDressUnlock/houseDressUnlock': `bg:Button bg/labelName:Label bg/coinNode/labelCoin:Label
    bg/coinNode/labelCoin/coin:Sprite bg/cozyNode/labelCozy:Label bg/arrowTop bg/arrowBottom`,
  'housedressUnlockBtn/housedressUnlockBtn': 'unlockBtn:Button unlockBtn:Sprite unlockBtn:tap',
  'layoutprogress/layoutprogressui': 'progress:ProgressBar',
  'loading/list_bg': 'layout/page1:tap layout/page2:tap',
  'loading/loadingUI': `${LOADING_BAR} progress/percent:hidden list_bg/layout/page1 list_bg/layout/page2 updating:hidden
    tips:hidden tips/desc:Label tips/btnOk:Button tips/btnCancel:Button tips/btnCancel/Background/Label:Label`,
  'loading/loadmapUI': `${LOADING_BAR} :TouchBlocker`,
  'mainvieweffect/itemEffect': 'icon:Sprite num:Label',
  'mainvieweffect/particleEffect': ':Particles',
  'producewait/producewaitui': `itemRoot/time:Label itemRoot/progressBar:ProgressBar itemRoot/image:Sprite
    itemRoot/num:Label itemRoot/mark produceRoot/itemListBg/itemList:Layout`,
  'producewaiting/producewaitingui': ':tap lack progress/time:Label',
  'speak/BuildNoticeUI': ':tap',
  'speak/DealUI': ':tap icon:Sprite disable_speak enable_speak',
  'speak/NpcSpeakui': ':tap bg/talk:Label',
  'speak/NpcTaskUI': ':tap bg/tips bg/finished',
  'speak/Speakui': ':tap randomBg singleBg multiBg',
  'startVideo/startVideo': 'videoPlayer btnJump:Button touchTips:Label rotationTips:Animation',
  'toucheffect/touchEffect': ':Animation',
  'upprogress/upprogressui': `${COUNTDOWN} doing:tap`,
}

test('every prefab has what the game looks up, and lets its atlas go with its last instance', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const faults = await page.evaluate(async table => {
    const engine = await import('/src/engine/index.ts')
    const { Assets, AtlasAsset, Engine, PrefabAsset, Scene, Skeleton } = engine
    await Engine.start()
    Engine.pause()
    const isOfKind = (node: typeof Scene, kind: string) => {
      if (kind === 'hidden') return !node.active
      if (kind === 'tap') return Math.min(node.width, node.height) >= 100
      if (kind.startsWith('>')) return node.getComponent(Skeleton)?.animations.includes(kind.slice(1))
      return node.getComponent(Reflect.get(engine, kind))
    }
    const faults: string[] = []
    for (const [name, wishes] of Object.entries(table)) {
      const ui = Scene.addChild((await Assets.load(`prefab/${name}`, PrefabAsset)).instantiate())
      for (const wish of wishes.split(/\s+/)) {
        const [path, kind] = wish.split(':')
        const node = path ? ui.find(path) : ui
        if (!node || (kind && !isOfKind(node, kind))) faults.push(`${name} lacks ${wish}`)
      }
    }
    Engine.step(0.1)
    for (const ui of Scene.children) ui.destroy()
    Engine.step(0.1)
    const kept = Assets.list('atlas/').filter(path => Assets.get(path, AtlasAsset))
    return [...faults, ...kept.map(path => `${path} is still loaded`)]
  }, LOOKED_UP)
  expect(faults).toEqual([])
})
