/** Larger things that make a yard look lived in: wood, hay, stone, smoke. */
import { aslant, dim, ellipse, foot, line, lit, n, path, repeat, rng, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { round } from './shade.ts'

/**
 * Draws things for a yard as SVG strings around a point on the ground at (0, 0), with negative y
 * above it, and passes the joined parts to sized, which scales them together. Parts are joined
 * from back to front, so their order decides what covers what. The haystack also scatters stalks
 * with a random generator, seeded with the same word on each call.
 */
export function logs(scale = 1) {
  const log = (x: number, y: number) =>
    path(`M${x} ${y - 5}L${x + 20} ${y - 15}A5 5 0 0 1 ${x + 24} ${y - 6}L${x + 3} ${y + 5}Z`, C.wood) +
    line(`M${x + 5} ${y - 5}l16 -8`, C.woodLit, 1.8) +
    line(`M${x + 7} ${y + 1}l16 -8`, C.woodDim, 1.8, { opacity: 0.7 }) +
    ellipse(x, y, 5, 5.6, '#f0cd94') +
    ellipse(x, y, 2.6, 3, C.woodLit)
  return sized(scale, ellipse(8, -2, 26, 9, C.shadow, { opacity: 0.24 }) + log(-12, -6) + log(-1, -1) + log(-7, -14))
}

/** Round mill stone with a handle. */
export const mill = (scale = 1) =>
  sized(
    scale,
    foot(24, 10) +
      path('M-22 -8V-2C-18 8 18 8 22 -2V-8Z', round('#b9b1ad')) +
      ellipse(0, -9, 22, 10, '#dcd5cb') +
      ellipse(0, -9, 16, 7, '#b3aaa8') +
      path('M-13 -12V-21C-11 -27 11 -27 13 -21V-12C10 -6 -10 -6 -13 -12Z', round('#cfc7bf')) +
      ellipse(0, -21, 13, 5.6, '#ece6da') +
      ellipse(2, -21.6, 3, 1.5, C.ink) +
      line('M-9 -21L-27 -27V-36', C.woodDim, 3.4) +
      line('M-9 -21.6L-26.4 -27.6', C.woodLit, 1.4),
  )

export function haystack(scale = 1) {
  const outline = 'M-19 -1C-22 -14 -13 -30 -3 -35L3 -35C13 -30 22 -14 19 -1C10 5 -10 5 -19 -1Z'
  const light = aslant(lit(C.straw, 0.4), C.straw, dim(C.straw, 0.3))
  // Both calls of stalks draw from this one sequence, three numbers for each stalk. Changing the
  // count of the dark ones, which come first, therefore moves the light ones too.
  const random = rng('hay')
  /** They fall from the pole to all sides. */
  const stalks = (count: number) =>
    repeat(count, () => {
      const [aside, high] = [random.range(-17, 15), random.range(0, 1)]
      // The higher a stalk starts, the closer it is pulled to the pole, down to a quarter of its
      // distance at the top. With aside 12 and high 0.5 it starts at x = 7.5, y = -16.
      const [x, y] = [aside * (1 - high * 0.75), -2 - high * 28]
      return `M${n(x)} ${n(y)}l${n(aside * 0.16)} ${n(random.range(4, 7))}`
    })
  return sized(
    scale,
    foot(20, 8) +
      line('M0 -34V-42', C.woodDim, 2.6) +
      path(outline, light) +
      line(stalks(26), dim(C.straw, 0.34), 1.5, { opacity: 0.7 }) +
      line(stalks(22), lit(C.straw, 0.7), 1.5, { opacity: 0.8 }) +
      line('M-18 -12Q0 -4 18 -12', dim(C.straw, 0.45), 1.8),
  )
}

/**
 * The second path reuses upper corners of two of the stones to give them light tops. The plank
 * comes last, as it lies across the heap.
 */
export const rubble = (scale = 1) =>
  sized(
    scale,
    ellipse(3, 1, 20, 7, C.shadow, { opacity: 0.2 }) +
      path('M-16 0L-13 -7L-5 -8L-2 -2ZM0 2L3 -6L11 -5L12 1ZM-8 4L-5 -1L2 0L1 5Z', '#d99a78') +
      path('M-13 -7L-5 -8L-4 -5.6L-12 -4.6ZM3 -6L11 -5L11 -2.8L3 -4Z', '#f0bd9a') +
      line('M-20 4L14 -9', C.woodDim, 4) +
      line('M-20 3.4L14 -9.6', C.woodLit, 1.8),
  )

/**
 * The roof is painted after the posts and hides their ends. The bucket covers the end of its rope
 * and stops at y = -18, just above the middle of the water at -16.
 */
export const well = (scale = 1) =>
  sized(
    scale,
    foot(20, 9) +
      path('M-18 -16V-3C-14 7 14 7 18 -3V-16Z', round('#c3bab3')) +
      line('M-17 -8C-10 0 10 0 17 -8M-8 -3V4M6 -3V4M0 -12V-3M-13 -13V-6M12 -12V-6', '#9a90a0', 1.5, { opacity: 0.7 }) +
      ellipse(0, -16, 18, 7.6, '#e1dacf') +
      ellipse(0, -16, 13, 5.2, '#4b7f93') +
      line('M-15 -16V-44M15 -16V-44', C.woodDim, 3.6) +
      path('M-24 -42L0 -56L24 -42L21 -38H-21Z', C.terra) +
      path('M0 -56L24 -42L21 -38H4Z', dim(C.terra, 0.18)) +
      line('M0 -40V-24', C.woodDim, 1.4) +
      path('M-5 -26H5L4 -18H-4Z', C.woodLit),
  )

/** One of those that lie in the meadows. */
export const stone = (scale = 1) =>
  sized(
    scale,
    ellipse(4, 0, 16, 6, C.shadow, { opacity: 0.22 }) +
      path('M-14 0C-16 -8 -8 -15 0 -14C9 -15 15 -7 13 0C8 4 -9 4 -14 0Z', aslant('#e3dccf', C.stone, C.stoneDim)) +
      path('M-9 -7C-7 -12 -1 -13 3 -12C0 -9 -5 -8 -9 -7Z', '#fff7e6', { opacity: 0.7 }),
  )
