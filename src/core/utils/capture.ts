/** Takes a picture of one node or view alone, where it stands on the screen. */
import { Camera, type Node, type Rect, Screen } from '../../engine/index.ts'
import type { View } from '../../gui/index.ts'
import { CaptureImgInfo } from '../CaptureImgInfo.ts'
import { floorRect } from './geometry.ts'

/**
 * The texture holds the screen, and grows around its middle for a larger `rect`, which counts from the texture's lower
 * left corner. `background` is 0xrrggbb; without it the ground is transparent. End with `destroyTexture`.
 */
export function capture(
  root: Node | View,
  rect?: Rect | null,
  background?: number | null,
  zoom?: number | null,
  reuse?: CaptureImgInfo | null,
) {
  const screen = floorRect({ x: 0, y: 0, width: Screen.width, height: Screen.height })
  const wanted = floorRect(rect ?? screen)
  const [width, height] = [Math.max(wanted.width, screen.width), Math.max(wanted.height, screen.height)]
  const seen = floorRect({ x: (screen.width - width) / 2, y: (screen.height - height) / 2, width, height })

  const fits = reuse?.texture?.width === width && reuse.texture.height === height
  const info = fits ? reuse : new CaptureImgInfo(undefined, wanted)
  info.texture = Camera.render(root, {
    rect: seen,
    zoom: zoom ?? 1,
    background: background ?? undefined,
    reuse: info.texture,
  })
  info.rect = wanted
  info.forgetData()
  return info
}
