/** Puts the start video over everything. */
import { getCanvas } from '../../core/getCanvas.ts'
import { UINode } from '../../core/UINode.ts'
import { Align } from '../../engine/index.ts'
import { StartVideoState, startVideoWin } from './startVideoWin.ts'

/**
 * Builds the view from its prefab and lays it over the canvas. The caller hears of it through the
 * callback alone; if the prefab yields no `ui`, the empty view is destroyed and the end reported
 * at once.
 */
export const startVideoCtrl = {
  init() {},

  createView(callback: (state: StartVideoState) => void) {
    const view = new UINode('prefab/startVideo/startVideo', ({ ui }) => {
      if (ui) {
        ui.addComponent(startVideoWin).callback = callback
      } else {
        view.destroy()
        callback(StartVideoState.finish)
      }
    })
    view.addComponent(Align)
    getCanvas().addChild(view)
  },
}
