/** The instruments are in tune, and a faulty score says where. */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { dizi, xiao } from '../instruments/flute.ts'
import { guzheng } from '../instruments/guzheng.ts'
import { pipa } from '../instruments/pipa.ts'
import { ruan } from '../instruments/ruan.ts'
import { readMelody } from '../score/notation.ts'
import { frequencyOf } from '../score/pitch.ts'
import { centsOff } from './listen.ts'

test('every instrument plays in tune over its whole range', () => {
  for (const play of [guzheng, pipa, ruan, xiao, dizi]) {
    for (const pitch of [50, 57, 62, 69, 74, 81]) {
      const note = { at: 0, seconds: 0.8, pitch, loudness: 0.7, slide: false, tremble: false, slurred: false }
      const off = centsOff(play([note], 1), frequencyOf(pitch))
      assert.ok(Math.abs(off) < 3, `${play.name} ${pitch}: ${off.toFixed(1)} cents`)
    }
  }
})

test('numbered notation gives pitches and beats', () => {
  const { notes, beats } = readMelody("5,_ 6,_ 1 - | 3+5' #4. 2_", { key: 'G4', beatsPerBar: 3 })
  assert.equal(beats, 6)
  assert.deepEqual(
    notes.map(note => [note.at, note.beats, ...note.pitches]),
    [
      [0, 0.5, 62],
      [0.5, 0.5, 64],
      [1, 2, 67],
      [3, 1, 71, 86],
      [4, 1.5, 73],
      [5.5, 0.5, 69],
    ],
  )
})

test('a bar that is not full is named', () => {
  assert.throws(() => readMelody('1 2 3 4 | 1 2 3 |', { key: 'D4', beatsPerBar: 4 }), /Bar 2 has 3 beats/)
})
