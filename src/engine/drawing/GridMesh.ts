/** A picture that is more than one plain rectangle: sliced, cut out, or painted by a material. (0, 0) is its middle. */
import { Mesh, MeshGeometry, type Shader, type Texture } from 'pixi.js'
import type { Grid, Lines } from './layOutPicture.ts'
import type { Material } from './Material.ts'
import { materialShader } from './materialShader.ts'

const lengthOf = ({ places }: Lines) => places[places.length - 1] - places[0]

export class GridMesh extends Mesh<MeshGeometry, Shader> {
  private readonly extent = { width: 1, height: 1 }

  constructor(readonly paintedBy: Material | undefined) {
    const painter = paintedBy && materialShader(paintedBy)
    const geometry = new MeshGeometry({ shrinkBuffersToFit: true })
    super({ geometry, shader: painter?.shader })
    if (painter) this.onRender = () => painter.update(this.texture, this.extent.width, this.extent.height)
    this.once('destroyed', () => {
      geometry.destroy(true)
      painter?.shader.destroy()
    })
  }

  show(texture: Texture, { across, down }: Grid) {
    const width = lengthOf(across)
    const height = lengthOf(down)
    const left = across.places[0] + width / 2
    const top = down.places[0] + height / 2
    this.extent.width = width || 1
    this.extent.height = height || 1
    this.texture = texture
    this.geometry.positions = Float32Array.from(
      down.places.flatMap(y => across.places.flatMap(x => [x - left, y - top])),
    )
    this.geometry.uvs = Float32Array.from(down.parts.flatMap(v => across.parts.flatMap(u => [u, v])))
    this.geometry.indices = trianglesOf(across.places.length, down.places.length)
  }
}

function trianglesOf(columns: number, rows: number) {
  const indices: number[] = []
  for (let row = 1; row < rows; row++) {
    for (let column = 1; column < columns; column++) {
      const corner = row * columns + column
      const above = corner - columns
      indices.push(above - 1, above, corner, above - 1, corner, corner - 1)
    }
  }
  return Uint32Array.from(indices)
}
