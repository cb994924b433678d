/** A grey copy of a texture, drawn by the graphics card. It outlasts a lost WebGL context; free it with `destroy(true)`. */
import { Container, Matrix, Rectangle, RenderTexture, Texture } from 'pixi.js'
import { GridMesh } from '../drawing/GridMesh.ts'
import { GrayMaterial } from '../drawing/Material.ts'
import { Painter } from './Painter.ts'
import { PictureSource } from './PictureSource.ts'
import { renderAlone } from './renderAlone.ts'

/** On a canvas the browser would unpack a whole sheet for one picture of it, and reading back waits for the card. */
export function grayCopyOf(texture: Texture) {
  // On a sheet a picture may end within a pixel.
  const { width, height } = texture.frame
  const target = RenderTexture.create({ width: Math.ceil(width), height: Math.ceil(height), autoGenerateMipmaps: true })
  const copy = new Texture({ source: target.source, frame: new Rectangle(0, 0, width, height), orig: texture.orig })
  const { canvas } = Painter.renderer!
  const { source } = texture
  const drawNow = () => !copy.destroyed && drawGray(texture, target)
  // Unpacking a whole sheet for one picture of it would hold the frame up: the copy appears with its original.
  const draw = () => (source instanceof PictureSource ? source.whenOnCard(drawNow) : drawNow())
  canvas.addEventListener('webglcontextrestored', draw)
  copy.once('destroy', () => canvas.removeEventListener('webglcontextrestored', draw))
  draw()
  return copy
}

/** For idle time: the first copy compiles a shader. */
export function prepareGray() {
  if (Painter.renderer) grayCopyOf(Texture.WHITE).destroy(true)
}

function drawGray(texture: Texture, target: RenderTexture) {
  if (Painter.renderer!.gl.isContextLost()) return
  const whole = (length: number) => ({ places: [0, length], parts: [0, 1] })
  const { width, height } = texture.frame
  const subject = new Container()
  const mesh = subject.addChild(new GridMesh(new GrayMaterial()))
  mesh.show(texture, { across: whole(width), down: whole(height) })
  renderAlone(subject, { target, transform: new Matrix().translate(width / 2, height / 2) })
  target.source.updateMipmaps()
  subject.destroy({ children: true })
}
