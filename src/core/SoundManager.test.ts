/** What is heard, with clips that arrive when the test says so. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Audio, SoundAsset } from '../engine/index.ts'
import { hooks } from '../gui/index.ts'
import { ConfigManager } from './ConfigManager.ts'
import { LocalData } from './LocalData.ts'
import { ResManager } from './ResManager.ts'
import { SoundManager } from './SoundManager.ts'

const ROWS = [
  { key: 'Login>bgm', file: 'login', type: 0, loop: 0, volume: 1 },
  { key: 'Main>bgm', file: 'main', type: 0, loop: 0, volume: 1 },
  { key: 'Train>going', file: 'train', type: 1, loop: 0, volume: 0.5 },
  { key: 'All>radio>click', file: 'turn', type: 1, loop: 1, volume: 1 },
]

let loading: (() => void)[]
let voices: Map<number, { clip: SoundAsset; volume?: number; loop?: boolean; onEnd?(): void }>

/** The one that was asked for last comes first. */
function arrive() {
  for (const load of loading.splice(0).reverse()) load()
  return [...voices.values()].map(({ clip, volume }) => `${clip.path} ${volume}`)
}

beforeEach(() => {
  loading = []
  voices = new Map()
  let lastId = 0
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  vi.spyOn(ConfigManager, 'getConfig').mockReturnValue(Object.fromEntries(ROWS.map(row => [row.key, row])))
  vi.spyOn(ResManager, 'loadRes').mockImplementation((path, _, callback) => {
    loading.push(() => callback(null, new SoundAsset(path, {} as AudioBuffer)))
  })
  vi.spyOn(Audio, 'play').mockImplementation((clip, options) => {
    voices.set(++lastId, { clip, ...options })
    return lastId
  })
  vi.spyOn(Audio, 'stop').mockImplementation(id => voices.delete(id))
  vi.spyOn(Audio, 'setVolume').mockImplementation((id, volume) => Object.assign(voices.get(id)!, { volume }))
  Object.assign(LocalData.game, { musicVolume: 80, effectVolume: 40 })
  SoundManager.init()
})
afterEach(() => vi.restoreAllMocks())

test('the music that was asked for last plays, whichever clip comes last', () => {
  SoundManager.play('Login')
  SoundManager.play('Main')
  expect(arrive()).toEqual(['audio/main 0.8'])

  SoundManager.play('Login')
  SoundManager.play('Main')
  expect([loading.length, arrive()]).toEqual([1, ['audio/main 0.8']])

  SoundManager.play('Login')
  expect(arrive()).toEqual(['audio/login 0.8'])
})

test.each([
  ['stopMusic', ['audio/train 0.2']],
  ['stopAllEffect', ['audio/main 0.8']],
  ['init', []],
] as const)('%s ends what plays, and what still loads', (stop, heard) => {
  for (const isLoaded of [false, true]) {
    SoundManager.init()
    SoundManager.play('Main')
    SoundManager.play('Train', 'going')
    if (isLoaded) arrive()
    SoundManager[stop]()
    expect(arrive()).toEqual(heard)
  }
})

test('a new volume reaches the playing sounds of its channel only', () => {
  SoundManager.play('Main')
  SoundManager.play('Train', 'going')
  arrive()
  SoundManager.setEffectVolume(1)
  expect(arrive()).toEqual(['audio/train 0.5', 'audio/main 0.8'])
})

test('a button clicks once by its kind, and the clip is held until it has ended', () => {
  hooks.buttonTapped!({ mode: 'radio' } as never)
  arrive()
  const [{ clip, loop, onEnd }] = voices.values()
  expect([clip.path, loop, clip.refCount]).toEqual(['audio/turn', false, 1])
  onEnd!()
  expect(clip.refCount).toBe(0)
})
