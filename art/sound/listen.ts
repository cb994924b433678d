/** Ears for the tests: decodes files and measures what can be heard. */
import { MPEGDecoder } from 'mpg123-decoder'
import type { LoopData } from '../../src/engine/formats/Catalog.ts'
import { highPass } from './signal/filter.ts'
import { SAMPLE_RATE, type Wave } from './signal/wave.ts'

export interface Heard {
  channels: Wave[]
  sampleRate: number
}

/** Some players leave out the silence that MP3 adds, some do not. */
export async function decode(mp3: Uint8Array, leavesOutSilence = true): Promise<Heard> {
  const decoder = new MPEGDecoder({ enableGapless: leavesOutSilence })
  await decoder.ready
  const { channelData, sampleRate } = decoder.decode(mp3)
  decoder.free()
  return { channels: channelData.map(channel => channel.slice()), sampleRate }
}

/** Part of the sound's power above a frequency, 0 to 1. */
export function shareAbove({ channels: [wave], sampleRate }: Heard, frequency: number): number {
  const cut = (frequency * SAMPLE_RATE) / sampleRate
  const high = highPass(cut).run(highPass(cut).run(wave.slice()))
  return power(high) / power(wave)
}

function power(wave: Wave): number {
  return wave.reduce((sum, sample) => sum + sample * sample, 0)
}

/** 1 when what follows the end of the round is what follows its start. */
export function likenessAtSeam({ channels: [wave], sampleRate }: Heard, loop: LoopData): number {
  const around = (seconds: number) => {
    const at = Math.round(seconds * sampleRate)
    return wave.subarray(at - 0.04 * sampleRate, at + 0.08 * sampleRate)
  }
  const [first, second] = [around(loop.start), around(loop.end)]
  const product = first.reduce((sum, sample, i) => sum + sample * second[i], 0)
  return product / Math.sqrt(power(first) * power(second))
}

/** How far a tone lies from a frequency, in cents (hundredths of a semitone). */
export function centsOff(wave: Wave, frequency: number): number {
  const hop = 4096
  const turn = phaseAt(wave, 6000 + hop, frequency) - phaseAt(wave, 6000, frequency)
  const rest = turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI))
  const heard = frequency + (rest * SAMPLE_RATE) / (2 * Math.PI * hop)
  return 1200 * Math.log2(heard / frequency)
}

function phaseAt(wave: Wave, start: number, frequency: number): number {
  const length = 8192
  let cosine = 0
  let sine = 0
  for (let i = 0; i < length; i++) {
    const window = 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / length)
    const angle = (2 * Math.PI * frequency * (start + i)) / SAMPLE_RATE
    cosine += window * wave[start + i] * Math.cos(angle)
    sine -= window * wave[start + i] * Math.sin(angle)
  }
  return Math.atan2(sine, cosine)
}
