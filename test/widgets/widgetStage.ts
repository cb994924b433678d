/** The map's widgets on Node: the real prefabs without their pictures, and requests that the test answers. */
import { onTestFinished, vi } from 'vitest'
import { FINISHED_SKELETON } from '../../art/prefabs/map/finished.ts'
import { MAP_WIDGETS } from '../../art/prefabs/map/index.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { ResManager } from '../../src/core/ResManager.ts'
import { SoundManager } from '../../src/core/SoundManager.ts'
import type { NodeData } from '../../src/engine/formats/PrefabData.ts'
import { Engine, Fonts, Input, type Node, PrefabAsset, Scene, SkeletonAsset } from '../../src/engine/index.ts'
import { initUI } from '../../src/map/ui/initUI.ts'
import { uiCtrl } from '../../src/map/ui/uiCtrl.ts'
import type { UIParams, UIType } from '../../src/map/ui/uiDefine.ts'
import { freshClient } from '../player/freshClient.ts'

export function widgetStage() {
  const client = freshClient()
  initUI.init()
  const sent: { id: number; request: unknown; answer(reply: object): void }[] = []
  vi.spyOn(NetManger, 'send').mockImplementation((...args: unknown[]) => {
    const [id, request, onReply, target] = args as [number, unknown, (reply: object) => void, object]
    sent.push({ id, request, answer: reply => onReply.call(target, reply) })
  })
  vi.spyOn(SoundManager, 'play').mockImplementation(() => undefined)
  vi.spyOn(Fonts, 'ready').mockReturnValue(false)
  const loads: (() => void)[] = []
  const pictures: string[] = []
  vi.spyOn(ResManager, 'loadRes').mockImplementation((path, _kind, onAsset) => {
    if (path.startsWith('prefab/')) loads.push(() => onAsset(null, prefabAt(path) as never))
    else pictures.push(path)
  })
  onTestFinished(() => {
    Input.cancelAll()
    for (const root of Scene.children) root.destroy()
    Engine.step(0)
  })

  function show<Type extends UIType>(type: Type, params: UIParams[Type], { x = 300, y = 300, active = true } = {}) {
    const root = Object.assign(Scene.addChild(uiCtrl.createUI(type, params)!), { x, y, active })
    for (const load of loads.splice(0)) load()
    Engine.step(0)
    return root
  }
  return { ...client, sent, pictures, show }
}

export const middleOf = (node: Node) =>
  node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })

export function tap(node: Node) {
  const point = middleOf(node)
  Input.press(1, point)
  Input.release(1, point)
}

function prefabAt(path: string) {
  const skeletons = Object.entries(FINISHED_SKELETON).map(([name, make]) => {
    const animations = { click: { seconds: make().animations.click.seconds } }
    return new SkeletonAsset(name, { ...make(), slots: [], animations, atlases: [] }, [])
  })
  return new PrefabAsset(path, { atlases: [], root: unpainted(MAP_WIDGETS.prefabs[path]()) }, skeletons)
}

function unpainted(data: NodeData): NodeData {
  return { ...data, sprite: data.sprite && {}, children: data.children?.map(unpainted) }
}
