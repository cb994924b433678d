/** A node of the scene that shows a view, with the view's middle on its position. The view takes no touches there. */
import { Component, Node } from '../../engine/index.ts'
import { View } from './View.ts'

export class ViewNode<Shown extends View = View> extends Node {
  /** The view is shown while the node is active in the scene, and is destroyed with it. */
  constructor(readonly view: Shown) {
    super('view')
    const { ground } = this.addComponent(ViewDrawing)
    const follow = () => {
      ground.position.set(-view.width / 2, -view.height / 2)
      this.setSize(view.width, view.height)
    }
    ground.addChild(view).on('resized', follow)
    this.setDrawing(ground)
    follow()
  }
}

class Ground extends View {
  private isActive = false

  setActive(isActive: boolean) {
    this.isActive = isActive
    this.followParent()
  }

  protected override isPlaceShown() {
    return this.isActive
  }
}

class ViewDrawing extends Component {
  readonly ground = new Ground()

  override onEnable() {
    this.ground.setActive(true)
  }

  override onDisable() {
    this.ground.setActive(false)
  }
}
