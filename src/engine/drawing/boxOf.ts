/** The size and anchor of a node that shows a picture as it was drawn, with the drawing's (0, 0) on its position. */
import type { PictureFrame } from '../assets/PictureFrame.ts'

export function boxOf(picture: Omit<PictureFrame, 'texture'>) {
  const [left, top, right, bottom] = picture.bleed ?? [0, 0, 0, 0]
  const width = picture.width - left - right
  const height = picture.height - top - bottom
  const anchorX = (picture.anchor[0] * picture.width - left) / width
  const anchorY = 1 - (picture.anchor[1] * picture.height - top) / height
  return { width, height, anchorX, anchorY }
}
