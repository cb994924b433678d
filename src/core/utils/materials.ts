/** Two ways to draw the eye to something: a pulsing glow around a sprite, and a round spotlight cut into one. */
import { GlowMaterial, Node, type Point, SpotlightMaterial, Sprite } from '../../engine/index.ts'
import { TimerManager } from '../TimerManager.ts'

type Target = Node | Sprite | null | undefined

/** `color` is 0xrrggbb; `size` is the widest reach, as a part of the sprite's longer side. */
export function addOutGlowEffect(target: Target, color?: number, size = 0.05) {
  const sprite = spriteOf(target)
  if (!sprite || sprite.material instanceof GlowMaterial) return
  const glow = new GlowMaterial()
  glow.glowColor = color ?? glow.glowColor
  glow.glowColorSize = 0
  sprite.material = glow

  let elapsed = 0
  const pulse = (seconds: number) => {
    if (!sprite.isValid) TimerManager.unscheduleForTarget(sprite.node, pulse)
    elapsed += seconds
    glow.glowColorSize = (1 - Math.abs((elapsed % 2) - 1)) * size
  }
  TimerManager.scheduleForverByFrame(pulse, sprite.node)
}

/** If it glows, this ends every timer task of its node. */
export function removeOutGlowEffect(target: Target) {
  const sprite = spriteOf(target)
  if (!(sprite?.material instanceof GlowMaterial)) return
  TimerManager.unscheduleForTarget(sprite.node)
  sprite.material = undefined
}

/** `centerUV` is 0 to 1 from the upper left corner; `contentSize` is the sprite's size in the units of `radius`. */
export function updatePointMaskEffect(
  target: Target,
  centerUV: Point,
  contentSize: { width: number; height: number },
  radius = 150,
) {
  const sprite = spriteOf(target)
  if (!sprite) return
  const spotlight = sprite.material instanceof SpotlightMaterial ? sprite.material : new SpotlightMaterial()
  spotlight.centerUV = { x: centerUV.x, y: centerUV.y }
  spotlight.contentSize = { width: contentSize.width, height: contentSize.height }
  spotlight.radius = radius
  if (sprite.material !== spotlight) sprite.material = spotlight
}

function spriteOf(target: Target) {
  if (!target?.isValid) return undefined
  return target instanceof Node ? target.getComponent(Sprite) : target
}
