/** The plain map for people and animals, with bare skeletons and bubbles that arrive in the next frame. */
import { vi } from 'vitest'
import { ResManager } from '../../src/core/ResManager.ts'
import { SoundManager } from '../../src/core/SoundManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { Utils } from '../../src/core/Utils.ts'
import { Engine, PrefabAsset, SkeletonAsset } from '../../src/engine/index.ts'
import { initPeople } from '../../src/map/people/initPeople.ts'
import { peopleCtrl } from '../../src/map/people/peopleCtrl.ts'
import { peopleData } from '../../src/map/people/peopleData.ts'
import type { PeopleType } from '../../src/map/people/peopleDefine.ts'
import { initUI } from '../../src/map/ui/initUI.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { freshMap } from './freshMap.ts'

const FRAME = 1 / 30
const STILL = ['idle_t', 'idle_d', 'run', 'talk', 'talk_back', 'hoe', 'water', 'hammer', 'sweep', 'stir', 'peck']

function skeleton(path: string) {
  const walk = { seconds: 0.5, travel: 25 }
  const animations = { walk_rt: walk, walk_ld: walk, ...Object.fromEntries(STILL.map(name => [name, { seconds: 1 }])) }
  return new SkeletonAsset(path, { atlases: [], bounds: [-50, -200, 100, 200], bones: [], slots: [], animations }, [])
}

/** It has the children of all four bubbles. */
function bubble(path: string) {
  const named = (...names: string[]) => names.map(name => ({ name }))
  const talk = { name: 'talk', label: { text: '', look: { size: 27 } } }
  const children = [
    ...named('randomBg', 'singleBg', 'multiBg', 'disable_speak', 'enable_speak'),
    { name: 'icon', sprite: {} },
    { name: 'bg', children: [talk, ...named('tips', 'finished')] },
  ]
  return new PrefabAsset(path, { atlases: [], root: { name: 'ui', children } }, [])
}

/** Every draw gives its least number until `luck` is set: no villager strolls off. */
export function freshPeople() {
  const client = freshMap()
  for (const service of [mainData, initPeople, initUI]) service.init()
  peopleData.initPedlarDealPoint()
  const luck = vi.spyOn(Utils, 'randomFromTo').mockImplementation(least => least)
  vi.spyOn(SoundManager, 'play').mockImplementation(() => {})
  const arriving: (() => void)[] = []
  vi.spyOn(ResManager, 'loadRes').mockImplementation((path, _kind, callback) => {
    const make = path.startsWith('spine/') ? skeleton : path.startsWith('prefab/') && bubble
    if (make) arriving.push(() => callback(null, make(path) as never))
  })

  function pass(seconds = FRAME) {
    for (let frame = Math.round(seconds / FRAME); frame > 0; frame--) {
      for (const arrive of arriving.splice(0)) arrive()
      TimerManager.doUpdate(FRAME)
      Engine.step(FRAME)
    }
  }

  function addPerson(type: PeopleType, tileX = 55, tileY = 65, confId = 1) {
    const id = Utils.getUniqueID()
    peopleData.addPeopleInfo(id, { type, confId, tileX, tileY })
    return peopleCtrl.createPeopleObject(id)
  }

  return { ...client, luck, pass, addPerson }
}
