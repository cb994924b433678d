/** Five petals around a heart, in two tones by turns. */
import { circle, repeat } from '../kit/index.ts'

export function blossom(reach: number, petals: [string, string], heart: string) {
  const petal = (i: number) => {
    const angle = (i / 5) * 2 * Math.PI
    return circle(Math.cos(angle) * reach, Math.sin(angle) * reach, reach * 0.9, petals[i % 2])
  }
  return repeat(5, petal) + circle(0, 0, reach * 0.6, heart)
}
