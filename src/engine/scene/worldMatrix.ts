/** The way from a container into the world, as it is now: Pixi's own matrices are as old as the last drawn frame. */
import { type Container, Matrix } from 'pixi.js'
import { worldOrigin } from './stage.ts'

/** Both ends of the matrix have y pointing down. */
export function worldMatrix(container: Container, matrix = new Matrix()) {
  matrix.identity()
  for (let link: Container | null = container; link && link !== worldOrigin; link = link.parent) {
    link.updateLocalTransform()
    matrix.prepend(link.localTransform)
  }
  return matrix
}
