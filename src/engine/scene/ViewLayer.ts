/** A node that shows a Pixi container over the whole screen, with y down from the upper left, and hands it touches. */
import { Container } from 'pixi.js'
import { Screen } from '../device/Screen.ts'
import { ViewPointer } from '../input/ViewPointer.ts'
import { Node } from './Node.ts'

export class ViewLayer extends Node {
  readonly pointer: ViewPointer
  /** A render group of its own: what moves in the village does not make Pixi batch the screens again. */
  private readonly page = new Container({ isRenderGroup: true })

  constructor(readonly container: Container) {
    super('views')
    this.pointer = new ViewPointer(container)
    this.page.addChild(container)
    this.setDrawing(this.page)
    this.setAnchor(0, 0)
    this.fitScreen()
    Screen.events.on('resize', this.fitScreen, this)
  }

  private fitScreen() {
    this.page.y = -Screen.height
    this.setSize(Screen.width, Screen.height)
  }

  /** The container belongs to whoever made it. */
  protected override dismantle() {
    Screen.events.off('resize', this.fitScreen, this)
    this.page.removeChildren()
    this.page.isRenderGroup = false
    super.dismantle()
  }
}
