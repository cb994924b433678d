/** Scores are read as they are meant, and a faulty one says where. */
import { expect, test } from 'vitest'
import { readMelody } from './notation.ts'

test('numbered notation gives pitches and beats', () => {
  const { notes, beats } = readMelody("5,_ 6,_ 1 - | 3+5' #4. 2_", { key: 'G4', beatsPerBar: 3 })
  expect(beats).toBe(6)
  expect(notes.map(note => [note.at, note.beats, ...note.pitches])).toEqual([
    [0, 0.5, 62],
    [0.5, 0.5, 64],
    [1, 2, 67],
    [3, 1, 71, 86],
    [4, 1.5, 73],
    [5.5, 0.5, 69],
  ])
})

test('a bar that is not full is named', () => {
  expect(() => readMelody('1 2 3 4 | 1 2 3 |', { key: 'D4', beatsPerBar: 4 })).toThrow(/Bar 2 has 3 beats/)
})
