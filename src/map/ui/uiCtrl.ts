/** Makes the widgets of the map: for each kind a prefab, with the component that makes it behave. */
import { Log } from '../../core/Log.ts'
import { UINode } from '../../core/UINode.ts'
import type { ComponentClass } from '../../engine/index.ts'
import type { BaseUI } from './BaseUI.ts'
import type { UIParams, UIType } from './uiDefine.ts'

class WidgetFactory {
  private readonly kinds = new Map<UIType, { component: ComponentClass<BaseUI>; path: string }>()

  init() {
    this.kinds.clear()
  }

  /** The first registration of a kind stays. */
  regUI<Type extends UIType>(type: Type, component: ComponentClass<BaseUI<UIParams[Type]>>, path: string) {
    if (!this.kinds.has(type)) this.kinds.set(type, { component, path })
  }

  unregUI(type: UIType) {
    this.kinds.delete(type)
  }

  /** The widget's root, for the caller to place. It is empty until the prefab has loaded, and for good if that fails. */
  createUI<Type extends UIType>(type: Type, params?: UIParams[Type]) {
    const kind = this.kinds.get(type)
    if (kind) return new UINode(kind.path, root => bringToLife(root, kind.component, params))
    Log.w('没有此ui', type)
    return null
  }
}

function bringToLife(root: UINode, component: ComponentClass<BaseUI>, params: unknown) {
  if (!root.ui) return
  // Switched off meanwhile, so that no hook runs before the fields are set.
  const wasActive = root.active
  root.active = false
  Object.assign(root.addComponent(component), { params, uiNode: root.ui })
  root.active = wasActive
}

export const uiCtrl = new WidgetFactory()
