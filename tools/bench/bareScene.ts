/** Run in pages: count what the game draws, and time a bare scene of Pixi with as many moving sprites. */
import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js'
import { stage } from '../../src/engine/scene/stage.ts'

const FRAMES = 60
const SIDE = 32

/** In a page of its own: two renderers share what Pixi keeps, and one would take it from the other. */
export async function timeBareScene(count: number) {
  const { innerWidth: width, innerHeight: height } = window
  const renderer = new WebGLRenderer()
  await renderer.init({ width, height, skipExtensionImports: true, antialias: false })
  const scene = new Container()
  const sprites = Array.from({ length: count }, () => scene.addChild(new Sprite(Texture.WHITE)))
  for (const sprite of sprites) sprite.setSize(SIDE)
  let spent = 0
  for (let frame = -FRAMES; frame < FRAMES; frame++) {
    const before = performance.now()
    for (const [i, { position }] of sprites.entries()) position.set((i * 37 + frame) % width, (i * 61 + frame) % height)
    renderer.render(scene)
    if (frame >= 0) spent += performance.now() - before
    const { gl } = renderer
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4))
    await new Promise(resolve => setTimeout(resolve))
  }
  return spent / FRAMES
}

/** A skeleton draws one for each slot. */
export function countSprites(view: Container = stage): number {
  if (!view.visible) return 0
  const own = view instanceof Sprite ? 1 : ((Reflect.get(view, 'order') as number[] | undefined)?.length ?? 0)
  return view.children.reduce((sum, child) => sum + countSprites(child), own)
}
