/** Takes two costs out of every text that Pixi draws; a window has dozens, and a scrolling list new ones in each frame. */
import { CanvasPool, CanvasTextMetrics } from 'pixi.js'

export function lightenTexts() {
  // Pixi has no option for it. A canvas on the graphics card makes each upload wait for the card.
  Object.assign(CanvasPool, {
    _createCanvasAndContext(width: number, height: number) {
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      return { canvas, context: canvas.getContext('2d', { willReadFrequently: true }) }
    },
  })
  // Only marks and emoji join their neighbours, and the browser's segmenter is slow.
  const segment = CanvasTextMetrics.graphemeSegmenter
  CanvasTextMetrics.graphemeSegmenter = text => (/[\p{M}\p{Cf}\p{So}]/u.test(text) ? segment(text) : [...text])
}
