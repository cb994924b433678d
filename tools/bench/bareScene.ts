/** Run in pages: the frames that `againstBareScene` compares. The processor paints nothing, as beside a graphics card. */
import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js'
import { stage } from '../../src/engine/scene/stage.ts'

const FRAMES = 60
const SIDE = 32
/** The map is dragged round a circle, in design pixels. */
const RADIUS = 500
const SCALE = 1.1

let drawBareFrame: (frame: number) => void

export async function setUpBareScene(count: number) {
  const { innerWidth: width, innerHeight: height } = window
  const renderer = new WebGLRenderer()
  await renderer.init({ width, height, skipExtensionImports: true, antialias: false })
  const scene = new Container()
  const sprites = Array.from({ length: count }, () => scene.addChild(new Sprite(Texture.WHITE)))
  for (const sprite of sprites) sprite.setSize(SIDE)
  renderer.gl.enable(renderer.gl.RASTERIZER_DISCARD)
  drawBareFrame = frame => {
    for (const [i, { position }] of sprites.entries()) position.set((i * 37 + frame) % width, (i * 61 + frame) % height)
    renderer.render(scene)
  }
}

export const timeBareScene = () => timeFrames(drawBareFrame)

/** Milliseconds of a frame, and of what Pixi takes of it. */
export async function timeVillage() {
  const { Engine } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { renderer } = Engine
  const { render } = renderer
  let drawing = 0
  renderer.gl.enable(renderer.gl.RASTERIZER_DISCARD)
  mapMgr.camera.scaleMap(SCALE)
  const drag = (frame: number) => {
    const angle = (frame / FRAMES) * 2 * Math.PI
    const { x, y } = mapMgr.camera.calViewCenterPixelPos()
    const goal = { x: 9750 + (Math.cos(angle) * RADIUS) / SCALE, y: 5700 + (Math.sin(angle) * RADIUS) / SCALE }
    mapMgr.camera.moveMap({ x: (x - goal.x) * SCALE, y: (y - goal.y) * SCALE })
    Engine.step(1 / 30)
  }
  const whole = timeFrames(drag)
  // In a round of its own: the clock is asked in every frame.
  Object.assign(renderer, {
    render(scene: Container) {
      const before = performance.now()
      render.call(renderer, scene as never, undefined as never)
      drawing += performance.now() - before
    },
  })
  timeFrames(drag)
  renderer.render = render
  renderer.gl.disable(renderer.gl.RASTERIZER_DISCARD)
  return { whole, drawing: drawing / FRAMES }
}

function timeFrames(draw: (frame: number) => void) {
  const start = performance.now()
  for (let frame = 0; frame < FRAMES; frame++) draw(frame)
  return (performance.now() - start) / FRAMES
}

/** A skeleton draws one for each slot. */
export function countSprites(view: Container = stage): number {
  if (!view.visible) return 0
  const own = view instanceof Sprite ? 1 : ((Reflect.get(view, 'order') as number[] | undefined)?.length ?? 0)
  return view.children.reduce((sum, child) => sum + countSprites(child), own)
}
