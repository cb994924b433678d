/** The nodes that draw a building: its model, as it looks now, and its plate for the base view. */
import { Log } from '../../core/Log.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { SpriteNode } from '../../core/SpriteNode.ts'
import { Utils } from '../../core/Utils.ts'
import { Node } from '../../engine/index.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { BuildObject } from './BuildObject.ts'
import { buildData } from './buildData.ts'
import { BUILD_MODEL_PATH, BUILD_MODEL_SCALE, BUILD_SPINE_SCALE, BuildState } from './buildDefine.ts'

/** What a building is drawn by: its skeleton, that skeleton with goods, or its still picture, which can glow. */
export interface Look {
  form: 'skeleton' | 'production' | 'picture'
  /** The model; for a production, the row of `SpineInfo`. */
  name: string
  isTurned: boolean
}

export function lookOf(building: BuildObject, isGlowing: boolean): Look {
  const { row, isTurned } = building
  const production = productionOf(building)
  if (production) return { form: 'production', name: String(production), isTurned }
  if (isGlowing) return { form: 'picture', name: row.model, isTurned }
  return { form: 'skeleton', name: row.spine_model || row.model, isTurned }
}

export const isSameLook = (a: Look, b?: Look) => a.form === b?.form && a.name === b.name && a.isTurned === b.isTurned

/** A turned building has assets of its own, so that light and letters stay right. */
export const assetNameOf = ({ name, isTurned }: Omit<Look, 'form'>) => (isTurned ? `${name}_turned` : name)

function productionOf(building: BuildObject) {
  const { row, BuildState: state } = building
  if (state !== BuildState.producing && state !== BuildState.produceFinish) return undefined
  const isRunning = state === BuildState.producing
  const productNo = (isRunning ? building._getProductQueue() : building._getFinishProduct())?.[0]?.productNo
  const entry = (isRunning ? row.produce_anim : row.finish_anim).find(({ product }) => product === productNo)
  if (!entry) Log.w(`找不到生产动画!!!建筑id,${isRunning ? '产物' : '道具'}id`, row.id, productNo)
  return entry?.anim
}

/** It stands on its front corner. `onShown` is not called for a model that fails to load. */
export function createModel(look: Look, onShown: () => void): Node {
  const model = { skeleton, production, picture }[look.form](look, onShown)
  model.setScale(look.form === 'picture' ? BUILD_MODEL_SCALE : BUILD_SPINE_SCALE)
  return model
}

function skeleton(look: Look, onShown: () => void) {
  return new SpineNode(`spine/build/${assetNameOf(look)}/spine`, (model, ok) => {
    if (!ok) return Log.e('spine_model加载失败', look.name)
    loopFromAnyMoment(model, 'normal')
    onShown()
  })
}

function production({ name, isTurned }: Look, onShown: () => void) {
  const tellFailure = () => Log.e('生产动画加载失败!!!spine id', name)
  const onReady = (model: SpineNode, ok: boolean) => {
    if (!ok) return tellFailure()
    loopFromAnyMoment(model, buildData.getSpineInfoConf(Number(name))!.anim)
    onShown()
  }
  const model = Utils.createBuildProduceSpineNode(name, onReady, isTurned)
  if (!model) tellFailure()
  return model ?? new Node()
}

function picture(look: Look, onShown: () => void) {
  return new SpriteNode(BUILD_MODEL_PATH + assetNameOf(look), (model, ok) => {
    if (!ok) return
    model.sprite!.takeAnchor()
    onShown()
  })
}

/** So that the chimneys of a street don't puff in step. */
function loopFromAnyMoment(model: SpineNode, animation: string) {
  model.play(animation, true)
  model.spine!.seek(Math.random() * model.spine!.duration(animation))
}

/** With the letter of its kind. */
export function createPlate(path: string, buildNo: number) {
  const plate = new SpriteNode(path)
  const label = uiCtrl.createUI(UIType.BuildBaseUI, buildNo)
  if (label) plate.addChild(label).name = 'baseui'
  return plate
}
