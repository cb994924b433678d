/** The sounds that share one volume and are stopped together: the music, or the effects. */
import type { SoundRow } from '../../../tables/generated/Tables.ts'
import { Audio, SoundAsset } from '../../engine/index.ts'
import { Log } from '../Log.ts'
import { ResManager } from '../ResManager.ts'

/** The `loop` of a row of the table `Sound`. */
enum SoundLoopMode {
  Loop = 0,
  Nor = 1,
}

export class Channel {
  private volume = 1
  private readonly playing = new Map<number, { row: SoundRow; clip: SoundAsset }>()
  /** A clip that was asked for in an earlier round is no longer wanted when it arrives. */
  private round = 0

  /** `beforeStart` runs when the clip is there and still wanted. */
  play(row: SoundRow, beforeStart?: () => void) {
    const { round } = this
    ResManager.loadRes(`audio/${row.file}`, SoundAsset, (_error, clip) => {
      if (!clip || round !== this.round) return
      beforeStart?.()
      this.start(row, clip)
    })
  }

  dropLoading() {
    this.round++
  }

  stop() {
    this.dropLoading()
    for (const id of this.playing.keys()) this.end(id)
  }

  pause() {
    for (const id of this.playing.keys()) Audio.pause(id)
  }

  resume() {
    for (const id of this.playing.keys()) Audio.resume(id)
  }

  setVolume(volume: number) {
    this.volume = volume
    for (const [id, { row }] of this.playing) Audio.setVolume(id, volume * row.volume)
  }

  private start(row: SoundRow, clip: SoundAsset) {
    const id: number = Audio.play(clip, {
      loop: row.loop === SoundLoopMode.Loop,
      volume: row.volume * this.volume,
      onEnd: () => this.end(id),
    })
    this.playing.set(id, { row, clip: clip.addRef() })
    Log.d(`play sound ${row.key}`)
  }

  private end(id: number) {
    Audio.stop(id)
    this.playing.get(id)?.clip.decRef()
    this.playing.delete(id)
  }
}
