/** One finger that came down on a tray, collecting what it passes. It outlives that tray, which goes when it is empty. */
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { distance, type Point, segmentCrossesRect, type Touch } from '../../engine/index.ts'
import { AccelerateType } from '../../module/accelerate/AccelerateDefine.ts'
import { harvest, type Tray } from '../../module/building/harvest.ts'
import { RUNNING_SLOT, type TrayCell } from './TrayCell.ts'

/** Trays overlap: a finger that only trembles must not reach the one behind. */
const TREMBLE = 24

/**
 * Works only after `begin`, which enters it in `harvest.strokes` and starts listening. Once it has
 * been taken out of that set, `move` and `end` do nothing.
 */
export class Stroke {
  /** The buildings whose cells it has touched. */
  readonly buildIds = new Set<number>()
  /**
   * Holds keys and not cells, so that a cell made anew during the stroke does not count a second
   * time.
   */
  private readonly touched = new Set<string>()
  private last: Point
  private isSweeping = false
  /**
   * Set by the callback given to `harvest.collect`. From then on cells are still noted as touched,
   * but no more are collected.
   */
  private isRefused = false

  constructor(
    private readonly touch: Touch,
    private readonly home: Tray,
  ) {
    this.last = touch.point
  }

  begin() {
    harvest.strokes.add(this)
    this.touch.events.on('move', this.move, this)
    this.touch.events.on('end', this.end, this)
    // Goods under the finger are taken at once, so a plain tap collects without any move.
    const first = this.home.cells.find(cell => isAt(cell, this.last))
    if (first) this.take(first)
  }

  private move() {
    if (!harvest.strokes.has(this)) return
    const [from, to] = [this.last, this.touch.point]
    this.last = to
    // Stays true once set: a finger that went 25 away and came back to 10 still sweeps over all
    // trays.
    this.isSweeping ||= distance(to, this.touch.startPoint) > TREMBLE
    const trays = this.isSweeping ? [...harvest.trays] : [this.home]
    const passed = trays.flatMap(tray => tray.cells.filter(cell => isPassed(cell, from, to)))
    const wayTo = (cell: TrayCell) => distance(from, cell.node.toWorld({ x: 0, y: 0 }))
    // One move may pass several cells. They are taken by distance from where the move began, so
    // one 30 away comes before one 90 away.
    for (const cell of passed.sort((a, b) => wayTo(a) - wayTo(b))) this.take(cell)
  }

  private take(cell: TrayCell) {
    const isRunning = cell.slot === RUNNING_SLOT
    // The running job counts only on the tray where the stroke began, so sweeping over other
    // workshops does not touch theirs.
    if (this.touched.has(cell.key) || (isRunning && !this.home.cells.includes(cell))) return
    this.touched.add(cell.key)
    this.buildIds.add(cell.buildId)
    // A running job has nothing to collect, but it had to be noted above for `end` to recognise a
    // tap on it.
    if (isRunning || this.isRefused) return
    harvest.collect(cell, () => {
      this.isRefused = true
    })
  }

  private end(wasLifted: boolean) {
    if (!harvest.strokes.delete(this)) return
    const running = this.home.cells[RUNNING_SLOT]
    // A tap means that the finger was lifted on the running job and touched nothing else. With one
    // cell of goods passed as well, the size is 2 and no window opens.
    if (wasLifted && this.touched.size === 1 && this.touched.has(running.key) && isAt(running, this.touch.point)) {
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Produce, buildID: running.buildId })
    }
    for (const buildId of this.buildIds) harvest.closeGaps(buildId)
    // Every tray is asked, not just the home one, because a sweep may have left gaps in several.
    for (const tray of harvest.trays) tray.arrange()
  }
}

const isAt = ({ node }: TrayCell, point: Point) => node.activeInHierarchy && node.contains(point)

/** A quick finger passes a cell without ever being in it. */
const isPassed = (cell: TrayCell, from: Point, to: Point) =>
  isAt(cell, to) || (cell.node.activeInHierarchy && segmentCrossesRect([from, to], cell.node.getOwnWorldBounds()))
