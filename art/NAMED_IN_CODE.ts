/** The assets that the game's code names and no table does, with the animations that it plays on them. */
import type { AssetKind } from '../src/engine/formats/Catalog.ts'
import { Card } from '../tables/data/cards.ts'

interface Named {
  kind: AssetKind
  animations?: string[]
}

const words = (text: string) => text.trim().split(/\s+/)
const all = (paths: string[], named: Named) => Object.fromEntries(paths.map(path => [path, named]))
const under = (folder: string, names: string) => words(names).map(name => `${folder}/${name}`)
const skeletons = (folders: string[], animations = 'animation') =>
  all(
    folders.map(folder => `${folder}/spine`),
    { kind: 'skeleton', animations: words(animations) },
  )
const numbered = (prefix: string, first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, i) => `${prefix}${first + i}`)

const PICTURES = [
  ...under('texture', 'smallitem/item10001 head/headRobot else/mapmask else/guidemask stage/day stage/evening'),
  ...under('prefab/prefabRes', 'base_blue base_red'),
  // The first two kinds of furniture, wall and floor, need no unlocking.
  ...numbered('texture/housedress/btns/', 3, 14),
  ...numbered('texture/card/pool_', 2, 5),
  ...under('texture/truck', 'home home_wide beyond beyond_wide'),
  ...words('land left right').flatMap(part => numbered(`texture/truck/${part}_`, 0, 7)),
  ...words('frame sky').flatMap(part => numbered(`texture/card/${part}_`, 3, 5)),
  ...words('big small').flatMap(size => Object.keys(Card).map(card => `texture/card/${size}_${card}`)),
]

const PREFABS = under(
  'prefab',
  `areaprogress/areaprogressui areasign/areasignui buildBase/buildBaseUI buildRepairReady/buildRepairReadyUI
  buildearning/BuildEarningUI buildeffect/fruitTreeEffect buildeffect/upgradeNumEffect buildfinish/buildfinishui
  buildinfo/buildinfoui buildprogress/buildprogressui buildredpoint/buildRedPointUI giftobject/GiftUI
  layoutprogress/layoutprogressui producewait/producewaitui producewaiting/producewaitingui upprogress/upprogressui
  speak/BuildNoticeUI speak/DealUI speak/NpcSpeakui speak/NpcTaskUI speak/Speakui
  houseDress/houseDressUI houseDressUnlock/houseDressUnlock housedressUnlockBtn/housedressUnlockBtn
  loading/list_bg loading/loadingUI loading/loadmapUI
  mainvieweffect/itemEffect mainvieweffect/particleEffect toucheffect/touchEffect`,
)

const CARD_EFFECTS = [
  ...words('flip frame banner flash').flatMap(effect => words('Blue Purple Orange').map(colour => effect + colour)),
  ...words('tag1 tag2 tag3 xinrucun skillImg skillName'),
].map(name => `spine/drawCard/${name}`)

export const NAMED_IN_CODE: Record<string, Named> = {
  'tilemap/map': { kind: 'tilemap' },
  'anim/finger': { kind: 'atlas' },
  ...all(PICTURES, { kind: 'picture' }),
  ...all(PREFABS, { kind: 'prefab' }),

  // On the map
  ...skeletons(under('spine', 'train/huoce decorate/sky/yun1 decorate/sky/yun2 decorate/sky/dayan buildeffect/arrow')),
  ...skeletons(under('spine/buildeffect/upgrade', 'down up'), '1x1 2x2 2x3 3x3 3x4 4x4'),

  // In windows
  ...skeletons(under('spine', 'wineffect/arrow wineffect/light guide/light love/bg love/ribbon')),
  ...skeletons(under('spine/skill', 'skillBg skillFlash skillImg goldUp')),
  ...skeletons(under('spine/housedress', 'select change btnEffect1 btnEffect2 arrow')),
  ...skeletons(CARD_EFFECTS),
  ...skeletons(under('spine', 'tips tips2'), 'get'),
  ...skeletons(['spine/star'], 'star'),
  ...skeletons(['spine/build/pingguo'], 'click'),
  'spine/card/ck': { kind: 'skeleton', animations: ['ck'] },
  'spine/commonbtn/gouBtn': { kind: 'skeleton', animations: ['dagou'] },
  'spine/commonbtn/SpineBtn': { kind: 'skeleton', animations: ['iconA', 'iconF'] },
}
