/** Mailbox and notice board. */
import { at, circle, down, foot, line, lit, onWall, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { pole, pot } from '../props/index.ts'
import { type Art, art } from './art.ts'

/**
 * Draws two small pieces of street furniture on one-tile plots that have no volumes, only props.
 * Each is a stack of shapes in paint order, from the shadow at the foot through the posts to the
 * box or board, so later shapes cover earlier ones.
 */
export const mailbox = (): Art =>
  art({
    w: 1,
    l: 1,
    seed: 91,
    volumes: [],
    props: [
      [
        0.55,
        0.6,
        foot(18, 8) +
          pole(0, 0, 30, 9) +
          at(
            0,
            -28,
            path('M-20 4V-22C-20 -38 6 -34 6 -16V16Z', down('#ff8f60', C.red, C.redDim)) +
              path('M6 16V-16C6 -28 -4 -36 -10 -34L14 -44C22 -44 28 -36 28 -26V6Z', C.redDim) +
              line('M-13 -9L0 -2.5', '#5b3038', 4) +
              path('M-14 -2L0 5V10L-14 3Z', '#fff3dc') +
              line('M18 -14V-44', C.woodDim, 3.4) +
              path('M18 -44L34 -48V-38L18 -34Z', C.gold),
          ),
      ],
      [0.85, 0.9, pot(0.9)],
    ],
  })

/** Board under a little roof, full of notes. */
export const noticeBoard = (): Art => {
  // The pin sits centred, 2 below the top edge: a note at x 7 and y -55 with width 15 gets it at
  // (14.5, -53).
  const note = (x: number, y: number, w: number, h: number, colour: string) =>
    rect(x, y, w, h, colour, 1) + circle(x + w / 2, y + 2, 1.8, C.red)
  // Drawn flat first and tilted as a whole later. The inner panel is inset by 3, so the wooden
  // frame shows evenly round it.
  const flat =
    rect(0, -62, 60, 44, C.woodDim, 2) +
    rect(3, -59, 54, 38, '#e2b77c') +
    note(7, -55, 15, 17, C.white) +
    note(25, -56, 13, 13, '#ffd9d0') +
    note(41, -54, 13, 18, '#fff0b0') +
    note(24, -39, 16, 14, '#d5efd0') +
    note(7, -35, 13, 11, '#cfe8f4') +
    note(43, -33, 11, 9, C.white)
  // Added after the board because its eaves reach down to -54, over the frame's top edge at -62.
  const cover =
    path('M-8 -60L30 -82L68 -60L65 -54L30 -74L-5 -54Z', C.terra) + line('M-8 -60L30 -82L68 -60', lit(C.terra, 0.5), 2.4)
  // The posts are 52 apart across and 26 down, a slope of one half, so they follow the slanted
  // board.
  return art({
    w: 1,
    l: 1,
    seed: 93,
    volumes: [],
    props: [
      [0.9, 0.62, foot(10) + pole(-56, -28, 64, 6) + pole(-4, -2, 64, 6) + onWall(-60, -30, flat + cover)],
      [0.35, 0.9, pot(0.8, C.gold, 8)],
    ],
  })
}
