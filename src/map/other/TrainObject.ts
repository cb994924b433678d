/** A train on its track: at the station, leaving, away or coming in, as its record says. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { StateMachine } from '../../core/StateMachine.ts'
import { Node, Tweens, tween } from '../../engine/index.ts'
import { TrainData } from '../../module/train/TrainData.ts'
import { TrainMachineState, TrainState } from '../../module/train/TrainDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { type Leg, moveStraight } from './moveStraight.ts'

/** The tile row of track 0, and the columns of every track's three points. */
const FIRST_TRACK = 99
const START = 43
const BERTH = 62
const END = 135

export class TrainObject {
  readonly node: Node
  readonly _spineAnimName = 'animation'
  readonly _spineNode = new SpineNode('spine/train/huoce/spine', node => {
    node.play(this._spineAnimName, true)
    // The colour of its engine.
    node.spine?.play(`train-${this.trainID}`, { track: 1 })
  })
  /** How the train was found when the village opened. Later journeys leave it as it is. */
  readonly _trainState = new StateMachine<TrainMachineState>()

  constructor(
    readonly trainID: number,
    readonly _roadIndex: number,
  ) {
    const { width, height } = mapMgr.grids.TilePixelSize
    this.node = Object.assign(new Node(`train_${trainID}`), { width, height: 5 * height, anchorX: 0.5, anchorY: 0 })
    this.node.addChild(this._spineNode).setPosition(0, 30)
    this._spineNode.scale = 0.65
    this._trainState.init(TrainMachineState.normal, (_old, state) =>
      this.standAt(state === TrainMachineState.departures ? END : BERTH),
    )
    this._trainState.curState = machineStateOf(this.state)
    mapMgr.nodes.addOtherNode(this, 'trains')
    EventManager.regEvent(EventType.UpdateTrainStateByID, this.followState, this)
  }

  destroy() {
    EventManager.unregAllEvent(this)
    mapMgr.nodes.removeOtherNode(this)
    this.node.destroy()
  }

  private get state() {
    return TrainData.getTrainData(this.trainID)?.state
  }

  private followState({ trianID }: { trianID: number }) {
    if (trianID !== this.trainID) return
    const { state } = this
    if (state === TrainState.Waitting) this.standAt(BERTH)
    else if (state === TrainState.Transporting) this.run(BERTH, END, { seconds: 15, easing: 'circIn' })
    else if (state === TrainState.Transported) this.run(START, BERTH, { seconds: 8, easing: 'circOut' })
  }

  private run(from: number, to: number, pace: Pick<Leg, 'seconds' | 'easing'>) {
    this.standAt(from)
    moveStraight(tween(this.node), { from: this.pointAt(from), to: this.pointAt(to), ...pace })
      .call(() => this.standAt(to))
      .start()
  }

  /** At the end of the track it has left the village. */
  private standAt(column: number) {
    const { x, y } = this.pointAt(column)
    Tweens.stopAll(this.node)
    this.node.setPosition(x, y)
    this._spineNode.active = column !== END
  }

  private pointAt(column: number) {
    return mapMgr.grids.convertTileCenterToPixelPos(column, FIRST_TRACK + this._roadIndex)
  }
}

function machineStateOf(state: TrainState | undefined) {
  if (state === TrainState.Waitting) return TrainMachineState.berth
  if (state === TrainState.Transporting) return TrainMachineState.departures
  return state === TrainState.Transported ? TrainMachineState.arrivals : TrainMachineState.normal
}
