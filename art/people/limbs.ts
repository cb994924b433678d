/** Arms and legs in two pieces each. (0, 0) is the joint, the limb hangs down. */
import { dim, ellipse, line, lit, mix, path, stitches } from '../kit/index.ts'
import { C } from '../palette.ts'
import { bodyOf } from './body.ts'
import { limbCloth, patch } from './fine/cloth.ts'
import { fineHand, type Grip } from './fine/hands.ts'
import { type Look, SKIN } from './look.ts'
import { seam, shaded } from './shade.ts'

/** Lengths from joint to joint; the shin goes down to the sole. */
export const LENGTH = { arm: 19, forearm: 19, thigh: 20, shin: 24 }

const capsule = (top: number, bottom: number, length: number) =>
  `M${-top} 0A${top} ${top} 0 0 1 ${top} 0L${bottom} ${length}A${bottom} ${bottom} 0 0 1 ${-bottom} ${length}Z`

const skinOf = (look: Look, far: boolean) => (far ? dim(look.skin ?? SKIN[0], 0.12) : (look.skin ?? SKIN[0]))
const sleeveColor = (look: Look, far: boolean) => {
  const color = look.top === 'singlet' ? (look.skin ?? SKIN[0]) : (look.topColor ?? C.sky)
  return far ? dim(color, 0.15) : color
}

export function upperArm(look: Look, far: boolean) {
  const { limb } = bodyOf(look)
  const sleeve = sleeveColor(look, far)
  if (look.sleeves !== 'rolled') {
    const isFine = look.fine && look.top !== 'singlet'
    const isMended = isFine && look.age === 'old' && !far
    return (
      path(capsule(9 * limb, 8.4 * limb, LENGTH.arm), shaded(sleeve)) +
      (isFine ? limbCloth(sleeve, 8.4 * limb, LENGTH.arm, LENGTH.arm) : '') +
      (isMended ? patch(-5, 5, 8.4, lit(sleeve, 0.22)) : '')
    )
  }
  return (
    path(capsule(8 * limb, 7.6 * limb, LENGTH.arm), shaded(skinOf(look, far))) +
    path(capsule(9 * limb, 9 * limb, 11), shaded(sleeve)) +
    seam('M-8.6 13Q0 17 8.6 13', sleeve, 2.4)
  )
}

/** Mitten hand with a thumb towards where the person looks. */
const hand = (skin: string, limb: number) =>
  ellipse(6 * limb, LENGTH.forearm - 3, 3.6, 4.8, skin, {
    transform: `rotate(-30 ${6 * limb} ${LENGTH.forearm - 3})`,
  }) +
  ellipse(0, LENGTH.forearm, 8 * limb, 8.4 * limb, shaded(skin)) +
  seam(`M-3 ${LENGTH.forearm + 7}v-4M1.4 ${LENGTH.forearm + 7.4}v-4.4`, skin, 1.6, 0.5)

/** What the hand does shows only from near. */
export function forearm(look: Look, far: boolean, grip: Grip = 'fist') {
  const { limb } = bodyOf(look)
  const skin = skinOf(look, far)
  const bare = look.sleeves === 'rolled' || look.sleeves === 'bare' || look.top === 'singlet'
  const size = Math.sqrt(limb)
  const palm = look.fine ? fineHand(grip, skin, LENGTH.forearm, size) : hand(skin, size)
  if (bare) return path(capsule(7.6 * limb, 6.6 * limb, 14), shaded(skin)) + palm
  const sleeve = sleeveColor(look, far)
  const wide = look.top === 'gown' || look.top === 'crossed' ? 1.5 : 0
  const cuff = look.trim ?? C.white
  const seamed = `M${-(8 + wide) * limb} 9.6Q0 14 ${(8 + wide) * limb} 9.6`
  return (
    palm +
    path(capsule(8.4 * limb, (8.2 + wide) * limb, 10), shaded(sleeve)) +
    (look.fine ? limbCloth(sleeve, 8 * limb, 1, 12) + stitches(seamed, cuff) : '') +
    line(`M${-(7.4 + wide) * limb} 14Q0 18.6 ${(7.4 + wide) * limb} 14`, far ? dim(cuff, 0.14) : cuff, 4)
  )
}

const legColor = (look: Look, far: boolean) => {
  const color = look.legColor ?? '#5f7fae'
  return far ? dim(color, 0.18) : color
}

export function thigh(look: Look, far: boolean) {
  const { limb } = bodyOf(look)
  if (look.legs === 'skirt') return path(capsule(8 * limb, 7.4 * limb, LENGTH.thigh), shaded(skinOf(look, far)))
  const cloth = legColor(look, far)
  return (
    path(capsule(10.4 * limb, 9.6 * limb, LENGTH.thigh), shaded(cloth)) +
    (look.fine ? limbCloth(cloth, 9.6 * limb, LENGTH.thigh - 3, LENGTH.thigh) : '')
  )
}

/** Shoe with its sole at the shin's full length; in back view one sees the heel. */
function shoe(look: Look, back: boolean) {
  const kind = look.shoes ?? 'cloth'
  const color = look.shoeColor ?? (kind === 'boots' ? '#4f7f6a' : kind === 'sandals' ? C.woodLit : '#6b4a44')
  const sole = LENGTH.shin
  const upper = path(
    back
      ? `M-10 ${sole - 7}C-10 ${sole - 12} 10 ${sole - 12} 11 ${sole - 7}C12 ${sole - 1} 10 ${sole} 0 ${sole}C-9 ${sole} -11 ${sole - 1} -10 ${sole - 7}Z`
      : `M-9 ${sole - 8}C-9 ${sole - 13} 7 ${sole - 13} 11 ${sole - 10}C19 ${sole - 8} 19 ${sole} 12 ${sole}H-7C-10 ${sole} -10 ${sole - 4} -9 ${sole - 8}Z`,
    shaded(color),
  )
  const rim = line(
    `M${back ? -9 : -8} ${sole - 1.4}H${back ? 9 : 14}`,
    kind === 'cloth' || kind === 'sneakers' ? mix(C.white, color, 0.12) : dim(color, 0.4),
    2.8,
  )
  const shaft =
    kind === 'boots'
      ? path(`M-9.6 4H9.6L10.4 ${sole - 6}H-9.6Z`, shaded(color)) + line('M-9 5.4H9', lit(color, 0.4), 2.6)
      : ''
  return {
    shaft,
    foot:
      upper +
      rim +
      (kind === 'sneakers' && !back ? line(`M4 ${sole - 9}l4 -2M7 ${sole - 7.4}l4 -2`, C.white, 1.8) : ''),
  }
}

export function shin(look: Look, far: boolean, back: boolean) {
  const { limb } = bodyOf(look)
  const skin = skinOf(look, far)
  const cloth = legColor(look, far)
  const { shaft, foot } = shoe(look, back)
  if (look.legs === 'skirt') {
    return path(capsule(7.4 * limb, 6.6 * limb, 13), shaded(skin)) + path('M-7.6 10H7.6V19H-7.6Z', C.white) + foot
  }
  if (look.legs === 'shorts') {
    return (
      path(capsule(7.4 * limb, 6.6 * limb, 14), shaded(skin)) +
      path(capsule(9.6 * limb, 9.8 * limb, 1), shaded(cloth)) +
      foot
    )
  }
  if (look.legs === 'rolled') {
    return (
      path(capsule(7.6 * limb, 7 * limb, 14), shaded(skin)) +
      path(capsule(9.6 * limb, 9.8 * limb, 3), shaded(cloth)) +
      line(`M${-9 * limb} 6Q0 10 ${9 * limb} 6`, lit(cloth, 0.3), 4) +
      foot
    )
  }
  return (
    foot +
    path(capsule(9.4 * limb, 8.6 * limb, 10), shaded(cloth)) +
    (look.fine ? limbCloth(cloth, 8.4 * limb, 1, 14) : '') +
    seam(`M-6 15Q0 18 7 15`, cloth, 1.8) +
    shaft
  )
}
