/** Plays a remote clip in a video element that lies over the canvas, where its node is and while that is active. */
import { Engine } from '../Engine.ts'
import { Component } from '../scene/Component.ts'
import { Emitter } from '../scene/Emitter.ts'
import { Screen } from './Screen.ts'

const EVENTS = {
  canplay: 'ready-to-play',
  playing: 'playing',
  click: 'clicked',
  ended: 'completed',
  error: 'failed',
} as const

export class VideoPlayer extends Component {
  readonly events = new Emitter<Record<(typeof EVENTS)[keyof typeof EVENTS], []>>()
  private readonly video = this.createVideo()

  set address(address: string) {
    this.video.src = address
  }

  get secondsPlayed() {
    return this.video.currentTime
  }

  /** A browser may refuse until the player has touched the page; then no "playing" comes. */
  play() {
    this.video.play().catch(() => {})
  }

  override onEnable() {
    document.body.append(this.video)
    this.lateUpdate()
  }

  override lateUpdate() {
    const { left, bottom } = Engine.renderer.canvas.getBoundingClientRect()
    const { x, y, width, height } = this.node.getOwnWorldBounds()
    const { scale } = Screen
    this.video.style.cssText = `position:fixed;left:${left + x * scale}px;top:${bottom - (y + height) * scale}px;
      width:${width * scale}px;height:${height * scale}px`
  }

  override onDisable() {
    this.video.remove()
  }

  override onDestroy() {
    this.video.removeAttribute('src')
    this.video.load()
  }

  private createVideo() {
    const video = Object.assign(document.createElement('video'), { playsInline: true, preload: 'auto' })
    for (const [type, event] of Object.entries(EVENTS)) video.addEventListener(type, () => this.events.emit(event))
    return video
  }
}
