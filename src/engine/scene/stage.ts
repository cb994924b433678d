/** The two Pixi containers at the root of everything that is drawn. */
import { Container } from 'pixi.js'

/** Design pixels from the upper left corner, y down: what Pixi calls global. */
export const stage = new Container({ isRenderGroup: true })

/** Lies on the lower left corner of the screen. A world point (x, y) is (x, -y) in it. */
export const worldOrigin = stage.addChild(new Container())
