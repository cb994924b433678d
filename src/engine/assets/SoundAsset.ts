/** A sound, unpacked and ready to play. */
import type { LoopData } from '../formats/Catalog.ts'
import { Asset } from './Asset.ts'
import { Assets } from './Assets.ts'

/** That of the files. Unpacked at a loudspeaker's 48 kHz, the music would take half as much memory again. */
const SAMPLE_RATE = 32000

export class SoundAsset extends Asset {
  static async load(path: string) {
    const { loops } = Assets.entry(path, 'sound')
    const [buffer, loop] = await Promise.all([
      decode(`${path}.mp3`),
      loops && Assets.fetchJson<LoopData>(`${path}.json`),
    ])
    return new SoundAsset(path, buffer, loop)
  }

  constructor(
    path: string,
    readonly buffer: AudioBuffer,
    readonly loop?: LoopData,
  ) {
    super(path)
  }
}

/** An offline context needs no touch first. */
async function decode(file: string) {
  const bytes = await (await Assets.fetch(file)).arrayBuffer()
  return new OfflineAudioContext(1, 1, SAMPLE_RATE).decodeAudioData(bytes)
}
