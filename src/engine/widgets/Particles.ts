/** A trail: the moving node drops particles, which stay behind in the world and fade. */
import { Container, Sprite, Texture } from 'pixi.js'
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { Drawing } from '../drawing/Drawing.ts'
import type { TrailData } from '../formats/PrefabData.ts'
import type { Point } from '../geometry.ts'
import type { Node } from '../scene/Node.ts'

/** A node that jumps across the screen must not flood it. */
const MOST_A_FRAME = 12

interface Particle {
  sprite: Sprite
  /** In the world. */
  start: Point
  drift: Point
  size: number
  age: number
}

export class Particles extends Drawing<Container> {
  /** Whoever gives a frame of an atlas holds the atlas. */
  picture?: PictureFrame
  trail: TrailData = { spacing: 20, seconds: 0.5, drift: 0 }
  private particles: Particle[] = []
  private lastDrop?: Point

  constructor(node: Node) {
    super(node)
    this.show(new Container())
  }

  override onEnable() {
    this.lastDrop = undefined
  }

  /** Late, because tweens move the node after `update`. */
  override lateUpdate(seconds: number) {
    for (const particle of this.particles) {
      particle.age += seconds / this.trail.seconds
      if (particle.age >= 1) particle.sprite.destroy()
    }
    this.particles = this.particles.filter(({ age }) => age < 1)
    this.dropUpTo(this.node.toWorld({ x: 0, y: 0 }))
    for (const particle of this.particles) this.draw(particle)
  }

  /** Along the whole way since the last one, or a fast node would leave clumps. */
  private dropUpTo(here: Point) {
    const from = this.lastDrop ?? here
    const way = { x: here.x - from.x, y: here.y - from.y }
    const count = Math.min(MOST_A_FRAME, Math.floor(Math.hypot(way.x, way.y) / this.trail.spacing))
    for (let i = 1; i <= count; i++) this.drop({ x: from.x + (way.x * i) / count, y: from.y + (way.y * i) / count })
    this.lastDrop = count > 0 ? here : from
  }

  private drop(start: Point) {
    const sprite = new Sprite({ texture: this.picture?.texture ?? Texture.EMPTY, anchor: 0.5 })
    const angle = 2 * Math.PI * Math.random()
    const reach = this.trail.drift * Math.random()
    const drift = { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach }
    sprite.rotation = angle
    this.view?.addChild(sprite)
    this.particles.push({ sprite, start, drift, size: 0.5 + 0.5 * Math.random(), age: 0 })
  }

  private draw({ sprite, start, drift, size, age }: Particle) {
    const { x, y } = this.node.toLocal({ x: start.x + drift.x * age, y: start.y + drift.y * age })
    sprite.position.set(x, -y)
    sprite.scale.set(size * (1 - 0.6 * age))
    sprite.alpha = 1 - age * age
  }
}
