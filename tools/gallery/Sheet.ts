/** Many assets side by side: one moment of each or, as a film, eight moments of each animation. */
import { Camera, canvasFromPixels, Engine, Fonts, type Rect, Scene } from '../../src/engine/index.ts'
import { element } from './element.ts'
import type { Exhibit, Playable } from './exhibits.ts'
import { boxOfExhibit, loadExhibit } from './exhibits.ts'

const SIDE = 240
const FILM = [0.02, 0.14, 0.28, 0.42, 0.56, 0.7, 0.84, 0.98]
const STILL: Playable = { name: '', seconds: 0, play() {} }
/** So that the baker has work for all its cores. */
const LOADS_AHEAD = 8

export class Sheet {
  private isClosed = false

  constructor(
    private readonly sheet: HTMLElement,
    private readonly isFilm: boolean,
  ) {}

  async fill(paths: string[]) {
    const loads: Promise<Exhibit | Error>[] = []
    for (const [index, path] of paths.entries()) {
      for (const ahead of paths.slice(loads.length, index + LOADS_AHEAD)) {
        if (!this.isClosed) loads.push(loadExhibit(ahead).catch((error: Error) => error))
      }
      const exhibit = await loads[index]
      if (exhibit instanceof Error) this.add(path, element('span', { className: 'mistake' }, exhibit.message))
      else if (exhibit) await this.shoot(path, exhibit)
    }
  }

  close() {
    this.isClosed = true
  }

  private async shoot(path: string, exhibit: Exhibit) {
    if (this.isClosed) return exhibit.node.destroy()
    Scene.addChild(exhibit.node)
    Engine.step(0)
    await Fonts.settled()
    const { animations = [STILL] } = exhibit
    for (const animation of this.isFilm ? animations : animations.slice(0, 1)) {
      const caption = this.isFilm ? `${path}  ${animation.name}  ${animation.seconds} s` : path
      const moments = this.isFilm && animation.seconds > 0 ? FILM : [0.5]
      this.add(path, ...pictures(exhibit, animation, moments), element('span', {}, caption))
    }
    exhibit.node.destroy()
  }

  private add(path: string, ...content: HTMLElement[]) {
    if (!this.isClosed) this.sheet.append(element('a', { href: `#${path}` }, ...content))
  }
}

function pictures(exhibit: Exhibit, { play, seconds }: Playable, moments: number[]) {
  play(false)
  Engine.step(0)
  const box = boxOfExhibit(exhibit)
  return moments.map((moment, index) => {
    const time = (moment - (moments[index - 1] ?? 0)) * seconds
    const steps = Math.min(10, Math.ceil(time * Engine.frameRate))
    for (let step = 0; step < steps; step++) Engine.step(time / steps)
    return picture(exhibit, box)
  })
}

function picture({ node }: Exhibit, { x, y, width, height }: Rect) {
  const rect = { x: x + (width - SIDE) / 2, y: y + (height - SIDE) / 2, width: SIDE, height: SIDE }
  const texture = Camera.render(node, { rect, zoom: Math.min(2, (0.92 * SIDE) / Math.max(width, height)) })
  const canvas = canvasFromPixels(Camera.read(texture))
  texture.destroy(true)
  return canvas
}
