/** Plays the start video, lets the player skip it after three seconds, and reports how much was watched. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { getCanvas } from '../../core/getCanvas.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Component, rectContains, type Touch, VideoPlayer } from '../../engine/index.ts'

const CLIP = `${import.meta.env.VITE_VIDEO_HOST ?? ''}/video/video.mp4`
const ENDED_BY = { itself: 0, button: 1, touch: 2 }
/** Height by width. On a screen as tall as this there is room beside the clip, where a touch is no wish to skip. */
const TALL_SCREEN = 1444 / 750

/** What the creator of the start video is told. */
export enum StartVideoState {
  /** The clip can be played. */
  ready = 0,
  play = 1,
  /** The view is gone. */
  finish = 2,
}

export class startVideoWin extends Component {
  callback?: (state: StartVideoState) => void
  readyPlay = false
  playing = false
  canJump = false
  canClose = true
  private player!: VideoPlayer

  override onLoad() {
    this.player = this.part('videoPlayer').addComponent(VideoPlayer)
    this.player.address = CLIP
    this.part('btnJump').active = false
    this.part('touchTips').active = false
    this.part('btnJump').on('click', () => this.skip(ENDED_BY.button))
    BridgeMgr.regEvent('sdk.login.logout.result', this.remove, this)
    this.listenToClip()
  }

  override start() {
    getCanvas().on('touchEnd', this.onTouch, this)
  }

  /** At once: a clip from the cache can be ready before the first frame. */
  private listenToClip() {
    const { events } = this.player
    events.on('ready-to-play', this.onReady, this)
    events.on('playing', this.onPlaying, this)
    events.on('clicked', () => this.skip(ENDED_BY.touch))
    events.on('completed', () => this.close(ENDED_BY.itself))
    // A clip that never comes would leave a dark screen without a button.
    events.on('failed', () => this.close(ENDED_BY.itself))
  }

  override onDestroy() {
    getCanvas().off('touchEnd', this.onTouch, this)
    BridgeMgr.delAllEvent(this)
    TimerManager.unscheduleForTarget(this)
  }

  /** Like `playing`, it comes again whenever the clip has had to wait for the network. */
  private onReady() {
    if (this.readyPlay) return
    this.readyPlay = true
    this.callback?.(StartVideoState.ready)
    this.play()
  }

  private play() {
    if (!this.readyPlay || this.playing) return
    this.showClip(true)
    this.player.play()
    this.part('rotationTips').active = false
    SoundManager.stopMusic()
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(() => this.showClip(this.playing), this, 1)
  }

  /** Without the clip the view asks for a touch, which a browser wants before it plays sound. */
  private showClip(isShown: boolean) {
    this.player.node.active = isShown
    this.part('touchTips').active = !isShown
  }

  private onPlaying() {
    if (this.playing) return
    this.playing = true
    this.showClip(true)
    this.callback?.(StartVideoState.play)
    TimerManager.scheduleOnce(this.allowSkipping, this, 3)
  }

  private allowSkipping() {
    this.part('btnJump').active = true
    this.canJump = true
  }

  private onTouch({ point }: Touch) {
    const { width, height } = getCanvas()
    if (!this.playing) this.play()
    else if (rectContains(this.part('btnJump').getWorldBounds(), point)) this.skip(ENDED_BY.button)
    else if (height / width < TALL_SCREEN) this.skip(ENDED_BY.touch)
  }

  private skip(reason: number) {
    if (!this.canJump) return
    this.canJump = false
    this.close(reason)
  }

  private close(reason: number) {
    if (!this.canClose) return
    ReportsManager.reportVideo(Math.floor(this.player.secondsPlayed), reason)
    this.remove()
    // Under a target of its own: the timers of the view end with it.
    TimerManager.scheduleOnce(() => this.callback?.(StartVideoState.finish), {}, 0.1)
  }

  private remove() {
    this.canClose = false
    this.node.parent?.destroy()
  }

  private part(name: string) {
    return this.node.find(name)!
  }
}
