/** Listens to baked files: a few of each sort, or all of them with `ALL_SOUNDS=1`. */
import { describe, expect, test } from 'vitest'
import type { LoopData } from '../../src/engine/formats/Catalog.ts'
import { EFFECTS } from './effects/EFFECTS.ts'
import { LOUDNESS } from './effects/effect.ts'
import { decode, type Heard, likenessAtSeam, shareAbove } from './listen.ts'
import { loudestMoment } from './mixer/loudness.ts'
import { MUSIC } from './music/MUSIC.ts'
import { render } from './render.ts'
import { peakOf } from './signal/wave.ts'
import { soundJob } from './soundJob.ts'

const ALL = Boolean(process.env.ALL_SOUNDS)
const TOUCHES = ['all/click', 'all/turn', 'all/close']
const SAMPLES = [...TOUCHES, 'all/coin', 'all/levelup', 'building/wood', 'card/501', 'truck/truck', 'train/traingoing']
const effects = ALL ? Object.keys(EFFECTS) : SAMPLES
const pieces = ALL ? Object.keys(MUSIC) : ['bgm/loginBgm']

async function bake(file: string) {
  const files = await (await soundJob(file).draw()).bake()
  const loop = files[`audio/${file}.json`] as string | undefined
  return { mp3: files[`audio/${file}.mp3`] as Uint8Array, loop: loop ? (JSON.parse(loop) as LoopData) : undefined }
}

function expectFitForPhones(heard: Heard, loudestPeak: number) {
  expect(Math.max(...heard.channels.map(peakOf)), 'peak').toBeLessThan(loudestPeak)
  expect(shareAbove(heard, 3000), 'shrill').toBeLessThan(0.4)
  expect(shareAbove(heard, 7000), 'hiss').toBeLessThan(0.06)
  expect(shareAbove(heard, 250), 'what a small loudspeaker can play').toBeGreaterThan(0.25)
}

/** Some players leave out the silence that MP3 adds, some do not. */
async function expectSeamless(mp3: Uint8Array, loop?: LoopData) {
  for (const leavesOutSilence of [true, false]) {
    expect(likenessAtSeam(await decode(mp3, leavesOutSilence), loop!)).toBeGreaterThan(0.9)
  }
}

describe.each(effects)('%s', file => {
  test('is small, clean on a phone, and begins and ends without a click', async () => {
    const { mp3, loop } = await bake(file)
    const heard = await decode(mp3)
    const [wave] = heard.channels
    expect(mp3.length).toBeLessThan(30_000)
    expectFitForPhones(heard, 0.6)
    if (EFFECTS[file].loops) return expectSeamless(mp3, loop)
    expect(Math.abs(wave[0])).toBeLessThan(0.03)
    expect(peakOf(wave.subarray(-16))).toBeLessThan(0.01)
    if (TOUCHES.includes(file)) expect(wave.length / heard.sampleRate).toBeLessThan(0.12)
  })

  test('keeps to its step of loudness', () => {
    const loudness = loudestMoment(render(file).channels)
    expect(Math.abs(loudness - EFFECTS[file].loudness)).toBeLessThan(1)
    expect(loudness).toBeGreaterThan(LOUDNESS.touch - 1)
    expect(loudness).toBeLessThan(LOUDNESS.festive + 1)
  })
})

test.each(pieces)('%s is small, clean on a phone, and joins without a gap', { timeout: 120_000 }, async file => {
  const { mp3, loop } = await bake(file)
  expect(mp3.length / loop!.end, 'bytes a second').toBeLessThan(11_000)
  expectFitForPhones(await decode(mp3), 0.95)
  await expectSeamless(mp3, loop)
})
