/** What the ox and the cows of the pen have in common: how their heads look at us. */
import { ellipse, line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { fur } from './animal.ts'

export const CATTLE_FACE =
  'M19 -58C20 -74 53 -75 55 -58C56 -47 52 -38 50 -30C46 -19 29 -19 25 -30C22 -38 18 -47 19 -58Z'

export const muzzle = (colour: string) =>
  path('M24 -33C23 -42 31 -43 38 -43C46 -43 53 -42 52 -32C51 -22 46 -18 38 -18C30 -18 25 -23 24 -33Z', fur(colour)) +
  ellipse(33, -34, 2.2, 3, '#b0776a') +
  ellipse(44, -34.4, 2, 2.8, '#b0776a') +
  line('M33 -25Q39 -21.6 45 -25.4', C.ink, 2)
