/** One person on the map: decides what to do next, shows the bubble that goes with it, and answers taps. */
import { StateMachine } from '../../core/StateMachine.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Camera, type Node, type Point, rectContains } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { Errands } from './figure/Errands.ts'
import { nearestWalkableTile } from './figure/nearestWalkableTile.ts'
import { pastimeOf } from './figure/pastimeOf.ts'
import { strollTarget } from './figure/strollTarget.ts'
import { whoIs } from './figure/whoIs.ts'
import { peopleCtrl } from './peopleCtrl.ts'
import { PeopleAnimType, PeopleState, PeopleType } from './peopleDefine.ts'

const BUBBLE_HEIGHT = 75

export class PeopleObject extends Errands {
  readonly PeopleType: PeopleType
  readonly peopleConf
  readonly CardNo: number
  uiNode?: Node | null
  private readonly idleSeconds: number
  private readonly states = new StateMachine<PeopleState>()

  constructor(readonly peopleId: number) {
    const who = whoIs(peopleId)
    super(who.look, who.tile, mapMgr.grids)
    this.PeopleType = who.type
    this.peopleConf = who.conf
    this.CardNo = who.cardNo
    this.idleSeconds = who.idleSeconds
    mapMgr.nodes.addPeopleNode(this)
    this.states.init(PeopleState.normal, (former, state) => this.onStateChange(former, state))
    const staysPut = who.type === PeopleType.StaticNpc || who.type === PeopleType.MultiStory
    if (!staysPut) TimerManager.scheduleForverByFrame(this.onUpdate, this)
  }

  get PeopleState() {
    return this.states.curState
  }
  set PeopleState(state) {
    this.states.curState = state
  }

  destroy() {
    TimerManager.unscheduleForTarget(this)
    mapMgr.nodes.removePeopleNode(this)
    this.node.destroy()
    this.changeUINode()
  }

  doWalkToTilePos(x: number, y: number) {
    this.findPathTo({ x, y })
    this.toNextState()
  }

  override setPosition(x: number, y: number) {
    super.setPosition(x, y)
    if (this.uiNode?.isValid) this.uiNode.setPosition(x, y + BUBBLE_HEIGHT)
  }

  changeUINode(node?: Node | null) {
    if (this.uiNode) mapMgr.nodes.removeUINode(this.uiNode)
    this.uiNode?.destroy()
    this.uiNode = node
    if (!node) return
    node.setPosition(this.node.x, this.node.y + BUBBLE_HEIGHT)
    mapMgr.nodes.addUINode(node)
  }

  adjust2EmptyPos() {
    const tile = nearestWalkableTile(this.tileX, this.tileY)
    if (tile) this.setTilePos(tile.x, tile.y)
  }

  hitTest(point: Point) {
    const { node } = this
    return node.activeInHierarchy && rectContains(node.getWorldBounds(), point) && Camera.pixelAt(node, point).alpha > 0
  }

  onUpdate(seconds: number) {
    if (!this.node.isValid) return
    if (this.waitSeconds > 0) {
      this.waitSeconds -= seconds
      if (this.waitSeconds <= 0) {
        if (this.PeopleState === PeopleState.showTip) this.tip = undefined
        return this.toNextState()
      }
    }
    if (this.PeopleType !== PeopleType.Pedlar && !mapMgr.grids.isTileWalkable(this.tile)) this.adjust2EmptyPos()
    if (this.PeopleState === PeopleState.moving && this.path.length > 0 && this.step(seconds)) this.onTileReached()
  }

  toNextState() {
    const type = this.PeopleType
    if (!this.node.isValid) return
    if (type === PeopleType.StaticNpc) this.PeopleState = PeopleState.normal
    else if (this.path.length > 0) this.PeopleState = PeopleState.moving
    else if (type === PeopleType.Pedlar) this.decideAsPedlar()
    else if (type === PeopleType.Npc) this.decideAsVillager()
    else if (type === PeopleType.Task) this.PeopleState = this.task ? PeopleState.task : PeopleState.normal
    else this.PeopleState = this.story ? PeopleState.speaking : PeopleState.normal
  }

  onStateChange(_former: PeopleState | undefined, state: PeopleState) {
    const isSettled = state === PeopleState.normal && this.PeopleType === PeopleType.StaticNpc
    const standing = isSettled ? PeopleAnimType.settled : PeopleAnimType.idle
    this.playAnim(state === PeopleState.moving ? PeopleAnimType.walk : standing)
    this.setPastime(state === PeopleState.showTip ? 'talk' : undefined)
    this.showBubble(state)
  }

  private showBubble(state: PeopleState) {
    const { peopleId: peopleID, deal, story, tip, task } = this
    if (state === PeopleState.speaking) {
      // The people of a card set share one bubble, which is the controller's.
      if (!story || this.PeopleType === PeopleType.MultiStory) return
      this.changeUINode(uiCtrl.createUI(UIType.SpeakUI, { peopleID, storyID: story.id }))
    } else if (state === PeopleState.dealing) {
      this.changeUINode(uiCtrl.createUI(UIType.DealUI, { peopleID, pedlarID: deal?.pedlarId ?? 0 }))
    } else if (state === PeopleState.showTip) {
      if (tip) this.changeUINode(uiCtrl.createUI(UIType.NpcSpeakUI, { peopleID, tipID: tip.id }))
    } else if (state === PeopleState.task) {
      this.changeUINode(uiCtrl.createUI(UIType.NpcTaskUI, { switchState: task?.switchState, id: peopleID }))
      if (task) task.switchState = undefined
    } else this.changeUINode()
  }

  private onTileReached() {
    const next = this.path.at(0)
    // What was built across the way since he set off would push him aside at every tile.
    const isCutOff = next && this.PeopleType !== PeopleType.Pedlar && !mapMgr.grids.isTileWalkable(next)
    if (isCutOff) this.findPathTo(this.path[this.path.length - 1])
    if (this.path.length === 0) this.toNextState()
  }

  private decideAsPedlar() {
    if (!this.deal) peopleCtrl.destroyPeopleObject(this.peopleId)
    else if (this.canDeal()) this.PeopleState = PeopleState.dealing
    else this.pause()
  }

  private decideAsVillager() {
    if (this.tip) {
      // The time runs from when the bubble appears, also for a tip that he got on his way.
      if (this.PeopleState !== PeopleState.showTip) this.waitSeconds = this.tip.seconds
      this.PeopleState = PeopleState.showTip
      return
    }
    const target = strollTarget(this.tile)
    if (target) return this.doWalkToTilePos(target.x, target.y)
    this.pause()
    const pastime = pastimeOf(this)
    if (pastime) this.setDirection(pastime.direction)
    this.setPastime(pastime?.animation)
  }

  private pause() {
    this.waitSeconds = this.idleSeconds
    this.PeopleState = PeopleState.idle
  }
}
