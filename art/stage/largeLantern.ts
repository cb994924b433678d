/** A red lantern, seen large. Its (0, 0) is its middle; it hangs on what is 58 above. */
import { at, circle, ellipse, grad, line, path, radial } from '../kit/index.ts'
import type { Hour } from './hours.ts'

/**
 * Each paint is made when it is called for, so a lantern builds just the one for its own hour.
 */
const PAPER = {
  day: () =>
    grad(
      [
        [0, '#ff8a68'],
        [0.45, '#e5503f'],
        [1, '#b8343a'],
      ],
      0.15,
      0,
      0.9,
      1,
    ),
  evening: () =>
    radial(
      [
        [0, '#ffe79a'],
        [0.5, '#ff9d55'],
        [1, '#e0452f'],
      ],
      0.5,
      0.55,
      0.62,
    ),
}

/**
 * `size` works from the middle and shortens the cord as well: it starts 46.4 above at 0.8 and
 * about 38.3 above at 0.66. Whoever changes the size must move the lantern, or its cord no longer
 * meets what it hangs on.
 */
export const largeLantern = (x: number, y: number, size: number, hour: Hour) =>
  at(
    x,
    y,
    line('M0 -58V-34', '#6b4436', 3) +
      path('M-15 -34H15L18 -26H-18Z', '#f0b84a') +
      path('M-18 -26C-50 -18 -50 34 -18 42H18C50 34 50 -18 18 -26Z', PAPER[hour]()) +
      line('M-9 -26C-26 -12 -26 28 -9 42M9 -26C26 -12 26 28 9 42M0 -26V42', '#a82e34', 2, { opacity: 0.5 }) +
      path('M-18 42H18L14 50H-14Z', '#f0b84a') +
      line('M0 50V98M-5 64V92M5 64V92', '#f0a83a', 3) +
      circle(0, 62, 4, '#e5503f') +
      ellipse(-20, -4, 6, 13, '#fff0cc', { opacity: hour === 'day' ? 0.55 : 0.2 }),
    size,
  )
