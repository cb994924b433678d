/** One person on the map: decides what to do next, shows the bubble that goes with it, and answers taps. */
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { StateMachine } from '../../core/StateMachine.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { Camera, type Node, type Point } from '../../engine/index.ts'
import { getCardConf } from '../../module/card/cardTables.ts'
import { mainData } from '../../module/main/mainData.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { pastimeOf } from './pastimeOf.ts'
import type { PeopleController } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleAnimType, PeopleState, PeopleType } from './peopleDefine.ts'
import { Walker } from './Walker.ts'

/** It is handed the function that switches the task bubble: 0 while the task is open, 1 when it is done. */
type SwitchRegistration = (switchState: (state: number) => void) => void

/**
 * In pixels, above the point where the person's node stands.
 */
const BUBBLE_HEIGHT = 75
const FIRST_DEALING_LEVEL = 2
/**
 * For whoever has no time of his own in the villagers' table, pedlars among them.
 */
const USUAL_IDLE_SECONDS = 2
/** How far a villager strolls, in tiles. */
const NEAREST = 10
const FARTHEST = 20
/** Clockwise. */
const SIDES = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
]

/**
 * Whatever is asked of him is only noted as a deal, story, tip or task; toNextState then picks the
 * state, and onStateChange turns the state into animation and bubble. Except for a StaticNpc, a
 * path that is not empty goes first, so a request made on the way waits until he arrives.
 */
export class PeopleObject extends Walker {
  readonly PeopleType: PeopleType
  readonly peopleConf
  readonly CardNo: number
  uiNode?: Node | null
  private readonly idleSeconds: number
  private readonly states = new StateMachine<PeopleState>()
  /** Until the next decision; it counts only while above 0. */
  private waitSeconds = 0
  /**
   * As long as a pedlar has one he stays. Without it he is taken off the map as soon as his path
   * is empty.
   */
  private deal?: { pedlarId: number; stand: Point }
  private story?: { id: number; onTap?: (storyId: number) => void }
  private tip?: { id: number; seconds: number }
  private task?: { onTap?: () => void; switchState?: SwitchRegistration }

  constructor(
    readonly peopleId: number,
    private readonly people: Pick<PeopleController, 'getAllPeopleObjects' | 'destroyPeopleObject'>,
  ) {
    // His people info must be in peopleData before he is made, since type, tile and looks are read
    // here once.
    const who = whoIs(peopleId)
    super(who.look, who.tile, mapMgr.grids)
    this.PeopleType = who.type
    this.peopleConf = who.conf
    this.CardNo = who.cardNo
    this.idleSeconds = who.idleSeconds
    mapMgr.nodes.addPeopleNode(this)
    this.states.init(PeopleState.normal, (former, state) => this.onStateChange(former, state))
    // These two get no onUpdate, so for them no path is walked and no waiting time runs out.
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

  /**
   * Where there is no way the path is empty, and toNextState decides afresh on the spot.
   */
  doWalkToTilePos(x: number, y: number) {
    this.findPathTo({ x, y })
    this.toNextState()
  }

  /**
   * Steps and jumps from tile to tile all end here, which is what keeps the bubble above his head.
   */
  override setPosition(x: number, y: number) {
    super.setPosition(x, y)
    if (this.uiNode?.isValid) this.uiNode.setPosition(x, y + BUBBLE_HEIGHT)
  }

  /**
   * The bubble belongs to him: the former one is taken off the map and destroyed before the new
   * one is put up. Without a node he is left with none.
   */
  changeUINode(node?: Node | null) {
    if (this.uiNode) mapMgr.nodes.removeUINode(this.uiNode)
    this.uiNode?.destroy()
    this.uiNode = node
    if (!node) return
    node.setPosition(this.node.x, this.node.y + BUBBLE_HEIGHT)
    mapMgr.nodes.addUINode(node)
  }

  /**
   * A jump, not a walk. The search leaves out his own tile, so he would move even from a good one:
   * check first. On a map without a free tile he stays.
   */
  adjust2EmptyPos() {
    const tile = nearestWalkableTile(this.tileX, this.tileY)
    if (tile) this.setTilePos(tile.x, tile.y)
  }

  hitTest(point: Point) {
    const { node } = this
    return node.activeInHierarchy && Camera.isPaintedAt(node, point)
  }

  /**
   * The state decides, not what he carries: a pedlar with a deal who is still walking or pausing
   * does not respond.
   */
  onHit() {
    const { PeopleState: state, deal, story } = this
    if (state === PeopleState.dealing && deal) UIManager.openWin(WinType.Pedelar, { pID: deal.pedlarId })
    else if (state === PeopleState.speaking) story?.onTap?.(story.id)
    else if (state === PeopleState.task) this.task?.onTap?.()
  }

  // What he is there for.

  toDeal(pedlarId: number, stand: Point) {
    // An id of 0 stands for no deal.
    this.deal = pedlarId ? { pedlarId, stand } : undefined
    if (this.PeopleType === PeopleType.Pedlar) {
      peopleData.setPedlarDealPoint(stand, true)
      this.findPathTo(stand)
    }
    this.toNextState()
  }

  finishDeal() {
    if (this.PeopleType === PeopleType.Pedlar) {
      // The stand is known only from the deal, so it has to be given back before the deal is
      // dropped below.
      if (this.deal) peopleData.setPedlarDealPoint(this.deal.stand, false)
      this.findPathTo(peopleData.pedlarDieTilePos)
    }
    // Must be gone before the decision: a pedlar with neither path nor deal is destroyed, be it at
    // the exit or at once if no way leads there.
    this.deal = undefined
    this.toNextState()
  }

  /**
   * Once he is dealing the level is no longer asked.
   */
  canDeal() {
    if (this.PeopleState === PeopleState.dealing) return true
    return !!this.deal && mainData.playerInfo.level.value >= FIRST_DEALING_LEVEL
  }

  toPlayStory(id: number, onTap?: (storyId: number) => void) {
    this.story = id ? { id, onTap } : undefined
    this.toNextState()
  }

  finishPlayStory() {
    this.toPlayStory(0)
  }

  toShowTips(id: number, seconds: number) {
    this.tip = id ? { id, seconds } : undefined
    // Needed when a tip follows another that still shows: decideAsVillager sets the time only on
    // entering showTip.
    this.waitSeconds = seconds
    this.toNextState()
  }

  finishShowTips() {
    this.toShowTips(0, 0)
  }

  toShowTask(onTap?: () => void, switchState?: SwitchRegistration) {
    this.task = { onTap, switchState }
    this.toNextState()
  }

  finishShowTask() {
    this.task = undefined
    this.toNextState()
  }

  // What he does next.

  onUpdate(seconds: number) {
    if (!this.node.isValid) return
    if (this.waitSeconds > 0) {
      this.waitSeconds -= seconds
      if (this.waitSeconds <= 0) {
        // In any other state the tip has not been seen yet and is kept for later.
        if (this.PeopleState === PeopleState.showTip) this.tip = undefined
        return this.toNextState()
      }
    }
    // A pedlar is left standing even where the ground under him has been built over.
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
    // Each change of state clears the pastime, except that showTip sets "talk", which takes the
    // place of the idle animation.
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
      // The function is handed to one bubble only; a later bubble for the same task gets none.
      if (task) task.switchState = undefined
    } else this.changeUINode()
  }

  /**
   * The tile just reached is already off the path, so the first entry is the one he would enter
   * next.
   */
  private onTileReached() {
    const next = this.path.at(0)
    // What was built across the way since he set off would push him aside at every tile.
    const isCutOff = next && this.PeopleType !== PeopleType.Pedlar && !mapMgr.grids.isTileWalkable(next)
    // The last entry is where he was going. Standing at (56, 65) with (57, 65) built over, he
    // looks for a new way to (59, 65). If there is none the path is empty, and he decides anew
    // where he stands.
    if (isCutOff) this.findPathTo(this.path[this.path.length - 1])
    if (this.path.length === 0) this.toNextState()
  }

  /**
   * Asked only when his path is empty. One who may not deal yet pauses, and the end of the pause
   * brings him back here.
   */
  private decideAsPedlar() {
    if (!this.deal) this.people.destroyPeopleObject(this.peopleId)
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
    // Has to come before the pastime is set, because entering idle clears it.
    this.pause()
    const pastime = pastimeOf(this, this.people.getAllPeopleObjects())
    if (pastime) this.setDirection(pastime.direction)
    this.setPastime(pastime?.animation)
  }

  private pause() {
    // This has to be above 0, or onUpdate would not count it down and he would never decide again.
    this.waitSeconds = this.idleSeconds
    this.PeopleState = PeopleState.idle
  }
}

/** Worked out from his people info and the tables. */
function whoIs(peopleId: number) {
  // What confId means depends on the type: a row of the villagers' table for an Npc, a card number
  // for a MultiStory, and otherwise the People row itself.
  const { type = PeopleType.StaticNpc, confId = 0, tileX = 0, tileY = 0 } = peopleData.getPeopleInfo(peopleId) ?? {}
  const villager = type === PeopleType.Npc ? peopleData.getNoramlNpcConf(confId) : undefined
  const cardNo = type === PeopleType.MultiStory ? confId : 0
  const peopleNo = cardNo ? getCardConf(cardNo)?.people : type === PeopleType.Npc ? villager?.people : confId
  const conf = peopleNo ? peopleData.getPeopleConf(peopleNo) : undefined
  if (!conf) Log.w('A person without a row in People is not drawn', peopleId, confId)
  // An empty path gives a skeleton that shows nothing, so a missing row costs the picture but not
  // the person.
  const path = conf ? `spine/people/${conf.spine}/spine` : ''
  return {
    type,
    conf,
    cardNo,
    idleSeconds: villager?.time ?? USUAL_IDLE_SECONDS,
    tile: { x: tileX, y: tileY },
    look: { path, scale: peopleData.peopleScale, speed: conf?.speed ?? 0 },
  }
}

/** The first walkable tile on the smallest square ring around a tile, clockwise; nothing if the map has none. */
function nearestWalkableTile(tileX: number, tileY: number): Point | undefined {
  const { width, height } = mapMgr.grids.MapTileSize
  // The distance to the farthest edge: at (55, 65) on a map of 70 by 70 it is 65, the largest of
  // 55, 65, 14 and 4.
  const lastRing = Math.max(tileX, tileY, width - 1 - tileX, height - 1 - tileY)
  for (let ring = 1; ring <= lastRing; ring++) {
    // Starts on the corner but steps before it tests, so the corner comes last. Ring 1 around (55,
    // 65) starts from (54, 64) and tests (55, 64) first.
    let x = tileX - ring
    let y = tileY - ring
    for (const [stepX, stepY] of SIDES) {
      for (let steps = 0; steps < 2 * ring; steps++) {
        x += stepX
        y += stepY
        // Rings reach beyond the map near its edges, so isTileWalkable has to say no to tiles
        // outside.
        if (mapMgr.grids.isTileWalkable({ x, y })) return { x, y }
      }
    }
  }
}

/** One time in five a villager has had enough of standing: the tile to which he then strolls. */
function strollTarget(from: Point): Point | undefined {
  if (Utils.randomFromTo(0, 1000) <= 800) return undefined
  const reachable = mapMgr.grids.searchWalkPos(from, NEAREST, FARTHEST)
  // The common roads lead far into the wild: whoever kept choosing them would leave the village empty in minutes.
  const atHome = reachable.filter(tile => mapMgr.grids.getAreaId(tile) > 0)
  const tiles = atHome.length > 0 ? atHome : reachable
  // With no tile in reach this yields nothing, and the villager pauses instead.
  return tiles[Utils.randomFromTo(0, tiles.length - 1, true)]
}
