/** Takes two costs out of every text that Pixi draws; a window has dozens, and a scrolling list new ones in each frame. */
import { CanvasPool, CanvasTextMetrics } from 'pixi.js'
import { signsOf } from '../text/signs.ts'

export function lightenTexts() {
  // Pixi has no option for it. A canvas on the graphics card makes each upload wait for the card.
  Object.assign(CanvasPool, {
    _createCanvasAndContext(width: number, height: number) {
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      return { canvas, context: canvas.getContext('2d', { willReadFrequently: true }) }
    },
  })
  // The browser's segmenter is slow, and few texts need it.
  CanvasTextMetrics.graphemeSegmenter = signsOf
}
