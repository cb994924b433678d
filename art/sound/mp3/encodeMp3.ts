/** Writes MP3: the one format that every browser and every phone plays. */
import { createMp3Encoder } from 'wasm-media-encoders'
import { SAMPLE_RATE, toSamples, type Wave } from '../signal/wave.ts'
import { withLengthFrame } from './withLengthFrame.ts'

const EFFECT_QUALITY = { vbrQuality: 7.5, outputSampleRate: 32000 } as const
const MUSIC_QUALITY = { vbrQuality: 6, outputSampleRate: 32000 } as const

/** Some players need seven frames to recognise an MP3; what is added here is left out when it plays. */
const SHORTEST_STREAM = 0.17

export async function encodeMp3(channels: Wave[]): Promise<Uint8Array> {
  const encoder = await createMp3Encoder()
  const quality = channels.length === 1 ? EFFECT_QUALITY : MUSIC_QUALITY
  encoder.configure({ sampleRate: SAMPLE_RATE, channels: channels.length as 1 | 2, ...quality })
  const body = encoder.encode(channels.map(withSilence)).slice()
  const end = encoder.finalize().slice()
  const length = Math.round((channels[0].length * quality.outputSampleRate) / SAMPLE_RATE)
  return withLengthFrame(Buffer.concat([body, end]), length)
}

function withSilence(wave: Wave): Wave {
  const longer = new Float32Array(Math.max(wave.length, toSamples(SHORTEST_STREAM)))
  longer.set(wave)
  return longer
}
