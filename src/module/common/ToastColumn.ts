/** Keeps toasts below each other, so that none hides another; when one goes, the others glide up. */
import { arrangeNow, ValueTween, type View } from '../../gui/index.ts'

const GAP = 8
const GLIDE_SECONDS = 0.15
/** The column begins this far above the middle of the screen: over a short question, under the counters. */
const ABOVE_MIDDLE = 400
/** Left free at the foot of the screen. A longer column moves up, so that the newest toast is always seen. */
const FOOT = 120

export class ToastColumn {
  private toasts: View[] = []

  constructor(private readonly screen: View) {
    screen.on('resized', () => this.lineUp())
  }

  get count() {
    return this.toasts.length
  }

  add(toast: View) {
    this.screen.addChild(toast).keepCentred()
    arrangeNow()
    this.toasts.push(toast)
    this.lineUp(toast)
    // Its size can change once more, when the font of a rare character arrives.
    toast.on('resized', () => this.lineUp())
  }

  remove(toast: View) {
    this.toasts = this.toasts.filter(other => other !== toast)
    toast.destroy()
    this.lineUp()
  }

  clear() {
    for (const toast of this.toasts.splice(0)) toast.destroy()
  }

  private lineUp(newcomer?: View) {
    const { height } = this.screen
    const length = this.toasts.reduce((sum, toast) => sum + toast.height + GAP, 0)
    let top = Math.min(height / 2 - ABOVE_MIDDLE, height - FOOT - length)
    for (const toast of this.toasts) {
      if (toast === newcomer) toast.y = top
      else glide(toast, top)
      top += toast.height + GAP
    }
  }
}

function glide(toast: View, to: number) {
  const onStep = (y: number) => {
    toast.y = y
  }
  ValueTween.stop(toast)
  if (toast.y !== to) ValueTween.start(toast, { from: toast.y, to, seconds: GLIDE_SECONDS, onStep })
}
