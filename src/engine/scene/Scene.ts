/** The root of all nodes. It is as large as the screen, with (0, 0) in the lower left corner. */
import { Screen } from '../device/Screen.ts'
import { Node } from './Node.ts'
import { worldOrigin } from './stage.ts'

class SceneNode extends Node {
  constructor() {
    super('scene')
    worldOrigin.addChild(this.display)
    this.setAnchor(0, 0)
    this.refreshActivity()
    this.fitScreen()
    Screen.events.on('resize', this.fitScreen, this)
  }

  protected override isPlaceActive() {
    return true
  }

  private fitScreen() {
    worldOrigin.y = Screen.height
    this.setSize(Screen.width, Screen.height)
  }
}

export const Scene: Node = new SceneNode()
