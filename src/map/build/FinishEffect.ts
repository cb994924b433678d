/** The burst of light around finished work. It takes the building's place on the map and holds it meanwhile. */
import { SpineNode } from '../../core/SpineNode.ts'
import { Component, Node } from '../../engine/index.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { BuildObject } from './BuildObject.ts'
import { BUILD_MODEL_SCALE } from './buildDefine.ts'

const Order = { behind: 0, held: 1, inFront: 2, gains: 3 }

export class FinishEffect extends Node {
  constructor(
    building: BuildObject,
    readonly held: Node,
    onPlayed: () => void,
  ) {
    super('finishEffect')
    held.active = true
    held.opacity = 255
    held.setPosition(0, 0)
    this.addChild(held, Order.held)
    this.addChild(light('down', building), Order.behind)
    this.addChild(light('up', building), Order.inFront)
    this.addGains(building)
    this.addComponent(Ending).onAlone = onPlayed
  }

  /** Ends the effect, and gives back what it held. */
  release() {
    this.held.removeFromParent()
    this.destroy()
    return this.held
  }

  /** Without the light, which falls on neighbours. */
  override getWorldBounds() {
    return this.held.getWorldBounds()
  }

  private addGains({ buildId, row, toMiddle }: BuildObject) {
    for (const { type, param1 } of row.profit_tips) {
      const gain = uiCtrl.createUI(UIType.UpgradeNumEffect, { buildID: buildId, type, param1 })
      if (gain) this.addChild(gain, Order.gains).setPosition(toMiddle.x, toMiddle.y)
    }
  }
}

/** Lights and gains destroy themselves when they have played. */
class Ending extends Component {
  onAlone?: () => void

  override update() {
    if (this.node.childCount === 1) this.onAlone?.()
  }
}

function light(part: 'down' | 'up', { tileSize: { width, height }, isTurned, toMiddle }: BuildObject) {
  const node = new SpineNode(`spine/buildeffect/upgrade/${part}/spine`, (_, ok) => {
    if (ok) node.play(`${Math.min(width, height)}x${Math.max(width, height)}`, false, () => node.destroy())
    else node.destroy()
  })
  node.x = toMiddle.x
  node.setScale(isTurned ? -BUILD_MODEL_SCALE : BUILD_MODEL_SCALE, BUILD_MODEL_SCALE)
  return node
}
