/** The instruments are in tune. */
import { expect, test } from 'vitest'
import { centsOff } from '../listen.ts'
import { frequencyOf } from '../score/pitch.ts'
import { dizi, xiao } from './flute.ts'
import { guzheng } from './guzheng.ts'
import { pipa } from './pipa.ts'
import { ruan } from './ruan.ts'

test.each(Object.entries({ guzheng, pipa, ruan, xiao, dizi }))('%s is in tune over its whole range', (_, play) => {
  for (const pitch of [50, 57, 62, 69, 74, 81]) {
    const note = { at: 0, seconds: 0.8, pitch, loudness: 0.7, slide: false, tremble: false, slurred: false }
    expect(Math.abs(centsOff(play([note], 1), frequencyOf(pitch))), `cents off at pitch ${pitch}`).toBeLessThan(3)
  }
})
