/** Plays the rows of the table `Sound`: one music at a time, any number of effects, and the click of every button. */
import type { SoundRow } from '../../tables/generated/Tables.ts'
import { hooks } from '../gui/index.ts'
import { ConfigManager } from './ConfigManager.ts'
import { LocalData } from './LocalData.ts'
import { Log } from './Log.ts'
import { Channel } from './sound/Channel.ts'

/** The `type` of a row of the table `Sound`: its channel. */
enum SoundType {
  Bgm = 0,
  Effect = 1,
}

const CLICKS = { plain: 'btn', check: 'check', radio: 'radio' }

class Sounds {
  private readonly music = new Channel()
  private readonly effects = new Channel()
  private musicKey?: string

  init() {
    this.stopMusic()
    this.stopAllEffect()
    this.setMusicVolume(LocalData.game.musicVolume / 100)
    this.setEffectVolume(LocalData.game.effectVolume / 100)
    hooks.buttonTapped = ({ mode }) => this.play('All', CLICKS[mode], 'click')
  }

  /** `play('Tips', 'level', 'up')` plays the row "Tips>level>up", and `play('Main')` the row "Main>bgm". */
  play(group: string, name: string | number = 'bgm', sub?: string | number) {
    const key = [group, name, sub].filter(part => part != null && part !== '').join('>')
    const row = this.getCfg(key)
    if (row) this.playCfg(row)
    else Log.w(`sound can't find key:${key}`)
  }

  getCfg(key: string): SoundRow | undefined {
    return ConfigManager.getConfig('Sound')?.[key]
  }

  /** Without a row it is silent, like the things whose table names no sound. */
  playCfg(row: SoundRow | undefined) {
    if (!row) return
    if (row.type === SoundType.Bgm) this.playMusic(row)
    else this.effects.play(row)
  }

  stopMusic() {
    this.music.stop()
    this.musicKey = undefined
  }

  /** The way to end an effect that repeats. */
  stopAllEffect() {
    this.effects.stop()
  }

  pauseMusic() {
    this.music.pause()
  }

  resumeMusic() {
    this.music.resume()
  }

  /** 0 to 1. The caller stores it. */
  setMusicVolume(volume: number) {
    this.music.setVolume(volume)
  }

  setEffectVolume(volume: number) {
    this.effects.setVolume(volume)
  }

  /** The music that was asked for last wins, also when that is the one that is playing. */
  private playMusic(row: SoundRow) {
    this.music.dropLoading()
    if (row.key === this.musicKey) return
    this.music.play(row, () => {
      this.music.stop()
      this.musicKey = row.key
    })
  }
}

export const SoundManager = new Sounds()
