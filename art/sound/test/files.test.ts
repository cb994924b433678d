/** Listens to every baked file. */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { SOUND_ROWS } from '../catalogue.ts'
import { EFFECTS } from '../effects/all.ts'
import { LOUDNESS } from '../effects/effect.ts'
import { peakOf } from '../signal/wave.ts'
import { about, decode, type Heard, readMp3, shareAbove } from './listen.ts'

const files = [...new Set(SOUND_ROWS.map(row => row.file))]
const isMusic = (file: string) => file.startsWith('bgm/')

test('all 71 sounds have a file, and the files are small', () => {
  assert.equal(new Set(SOUND_ROWS.map(row => row.key)).size, 71)
  const bytes = (music: boolean) =>
    files.filter(file => isMusic(file) === music).reduce((sum, file) => sum + readMp3(file).length, 0)
  assert.ok(bytes(false) < 600_000, `effects: ${bytes(false)} bytes`)
  assert.ok(bytes(true) < 2_000_000, `music: ${bytes(true)} bytes`)
})

test('nothing clips, clicks, hisses or disappears on a phone', async () => {
  const faults: string[] = []
  for (const file of files) {
    const heard = await decode(file)
    for (const fault of faultsOf(file, heard)) faults.push(`${file}: ${fault}`)
  }
  assert.deepEqual(faults, [])
})

function faultsOf(file: string, { channels, sampleRate }: Heard): string[] {
  const [wave] = channels
  const faults: string[] = []
  const limit = (name: string, value: number, highest: number) => {
    if (!(value <= highest)) faults.push(`${name} is ${value.toFixed(3)}, at most ${highest}`)
  }
  limit('peak', Math.max(...channels.map(peakOf)), isMusic(file) ? 0.95 : 0.6)
  limit('part above 3000 Hz', shareAbove(wave, 3000 * (44100 / sampleRate)), 0.4)
  limit('part above 7000 Hz', shareAbove(wave, 7000 * (44100 / sampleRate)), 0.06)
  limit('part below 250 Hz', 1 - shareAbove(wave, 250 * (44100 / sampleRate)), 0.75)
  if (about[file].loop) return faults
  limit('first sample', Math.abs(wave[0]), 0.03)
  limit('last samples', peakOf(wave.subarray(-16)), 0.01)
  return faults
}

test('effects keep to their steps of loudness, and clicks are short', () => {
  for (const [file, effect] of Object.entries(EFFECTS)) {
    const { loudness, duration } = about[file]
    assert.ok(Math.abs(loudness - effect.loudness) < 1, `${file} has ${loudness} LUFS`)
    assert.ok(loudness > LOUDNESS.touch - 1 && loudness < LOUDNESS.festive + 1, file)
    if (/click$|turn$|close$/.test(file) && file.startsWith('all/')) assert.ok(duration < 0.12, file)
  }
})

test('loops join smoothly, whether or not a player leaves out the silence of MP3', async () => {
  for (const { file } of SOUND_ROWS.filter(row => row.loops)) {
    for (const leavesOutSilence of [true, false]) {
      const heard = await decode(file, leavesOutSilence)
      const likeness = likenessAtSeam(heard, about[file].loop)
      assert.ok(likeness > 0.9, `${file}: ${likeness.toFixed(3)}`)
    }
  }
})

/** 1 when what follows the end of the round is what follows its start. */
function likenessAtSeam({ channels, sampleRate }: Heard, loop = { start: 0, end: 0 }): number {
  const start = Math.round(loop.start * sampleRate)
  const end = Math.round(loop.end * sampleRate)
  let product = 0
  let first = 0
  let second = 0
  for (let i = Math.round(-0.04 * sampleRate); i < 0.08 * sampleRate; i++) {
    const a = channels[0][start + i]
    const b = channels[0][end + i]
    product += a * b
    first += a * a
    second += b * b
  }
  return product / Math.sqrt(first * second)
}
