/** Lines across a page of the landscape, which go on in its neighbours. */
import { curve, gradAt, type Pt } from '../../kit/index.ts'

/** Width of a page; all that lies in the land repeats after it. */
export const PAGE = 1400
const STRIDE = 35
/** Drawings reach so far over their page. */
export const BEYOND = 35

/** The height at x of a line through these heights, evenly spread over a page. */
export function heightAt(heights: number[], x: number) {
  const along = ((x + PAGE) / PAGE) * heights.length
  const [before, after] = [0, 1].map(i => heights[(Math.floor(along) + i) % heights.length])
  return before + (after - before) * (0.5 - 0.5 * Math.cos((along % 1) * Math.PI))
}
/** The way along such a line; beyond the page it is that of its neighbours. */
export function along(heights: number[], from = -BEYOND, to = PAGE + BEYOND) {
  const strides = Math.ceil((to - from) / STRIDE)
  return Array.from({ length: strides + 1 }, (_, i): Pt => {
    const x = from + ((to - from) * i) / strides
    return [x, heightAt(heights, x)]
  })
}
export const ridge = (heights: number[]) => curve(along(heights), false)
/** All from such a line down to this height. */
export const downTo = (bottom: number, heights: number[]) => `${ridge(heights)}V${bottom}H${-BEYOND}Z`

/** From one colour at this height to another at that one. */
export const between = (from: string, to: string, top: number, bottom: number) =>
  gradAt(
    [
      [0, from],
      [1, to],
    ],
    [0, top],
    [0, bottom],
  )
