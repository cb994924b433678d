/** The node that draws a building in one look, standing on its front corner. */
import { Log } from '../../../core/Log.ts'
import { SpineNode } from '../../../core/SpineNode.ts'
import { SpriteNode } from '../../../core/SpriteNode.ts'
import { Utils } from '../../../core/Utils.ts'
import { Node } from '../../../engine/index.ts'
import { buildData } from '../buildData.ts'
import { BUILD_MODEL_PATH, BUILD_MODEL_SCALE, BUILD_SPINE_SCALE } from '../buildDefine.ts'
import { assetNameOf, type Look } from './Look.ts'

/** `onShown` is not called for a model that fails to load. */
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
