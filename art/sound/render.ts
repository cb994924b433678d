/** From a file name to finished sound: played, brought to its loudness, and cut to length. */
import type { LoopData } from '../../src/engine/formats/Catalog.ts'
import { EFFECTS } from './effects/EFFECTS.ts'
import type { Effect } from './effects/effect.ts'
import { limit } from './mixer/limiter.ts'
import { foldTail, LEAD_IN, withLeads } from './mixer/loop.ts'
import { averageLoudness, loudestMoment } from './mixer/loudness.ts'
import { Mix } from './mixer/mix.ts'
import { play, secondsOf } from './music/band.ts'
import { MUSIC } from './music/MUSIC.ts'
import { fadeEnds, fromDecibels, peakOf, SAMPLE_RATE, scale, toSamples, type Wave } from './signal/wave.ts'

export interface Rendered {
  channels: Wave[]
  /** Only for sounds that repeat. */
  loop?: LoopData
}

/** Below the effects, so that none has to shout. */
const MUSIC_LOUDNESS = -24

/** A knock must not startle, however short it is. */
const EFFECT_PEAK = 0.5
const MUSIC_PEAK = 0.84

export function render(file: string): Rendered {
  if (file in MUSIC) return renderMusic(file)
  const effect = EFFECTS[file]
  if (!effect) throw new Error(`Nobody plays "${file}"`)
  return effect.loops ? renderLoop(effect) : renderOnce(effect)
}

function renderMusic(file: string): Rendered {
  const piece = MUSIC[file]
  const { left, right } = play(piece)
  const gain = fromDecibels(MUSIC_LOUDNESS - averageLoudness([left, right]))
  const channels = [left, right].map(wave => withLeads(limit(scale(wave, gain), MUSIC_PEAK)))
  return { channels, loop: loopOf(secondsOf(piece)) }
}

function renderLoop(effect: Effect): Rendered {
  const round = foldTail(playInMono(effect, 2), effect.seconds)
  level(round, effect.loudness)
  return { channels: [withLeads(round)], loop: loopOf(effect.seconds) }
}

function loopOf(seconds: number) {
  return { start: LEAD_IN, end: LEAD_IN + toSamples(seconds) / SAMPLE_RATE }
}

function renderOnce(effect: Effect): Rendered {
  const wave = cutSilence(playInMono(effect, 0))
  fadeEnds(wave, 0.0005, Math.min(0.25, wave.length / SAMPLE_RATE / 3))
  level(wave, effect.loudness)
  return { channels: [wave] }
}

function playInMono(effect: Effect, extraSeconds: number): Wave {
  const mix = new Mix(effect.seconds + extraSeconds, effect.room)
  effect.play(mix)
  const { left, right } = mix.finish()
  return left.map((sample, i) => (sample + right[i]) / 2)
}

function level(wave: Wave, loudness: number): void {
  limit(scale(wave, fromDecibels(loudness - loudestMoment([wave]))), EFFECT_PEAK)
}

/** Ends a wave where next to nothing of its strength is left. */
function cutSilence(wave: Wave): Wave {
  const quiet = peakOf(wave) / 400
  let end = wave.length
  while (end > 1 && Math.abs(wave[end - 1]) < quiet) end--
  return wave.slice(0, end)
}
