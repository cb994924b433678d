/** Chinese fonts are large, so they come in cuts. Fetches those that a text needs, and tells when they are there. */
import { Assets } from '../assets/Assets.ts'
import type { GameFontData, MoreFontData } from '../formats/FontData.ts'
import { FACES } from './FACES.ts'

class FontLoader {
  /** Characters that can be drawn: with their font, or with the device's because theirs could not be had. */
  private readonly known = new Set('\n')
  private readonly started = new Map<string, Promise<unknown>>()
  private readonly waiting = new Set<Promise<unknown>>()

  /** Fetches the first cut, which the login needs. */
  load() {
    return this.fetch('0')
  }

  /** Fetches the cuts of all the game's own texts, those of the tables too. */
  async loadAll() {
    const cuts = await this.once('font/game.json', fetchJson<GameFontData>).catch(() => ({}))
    await this.fetch(Object.values<string>(cuts).reduce((firsts, [first]) => firsts + first, ''))
  }

  /**
   * True if the text can be drawn now; otherwise `redraw` is called when it can. Drawing earlier would be worse than
   * waiting: Pixi keeps what it drew and measured with the wrong font.
   */
  ready(text: string, redraw: () => void) {
    let missing = ''
    for (const character of text) if (!this.known.has(character)) missing += character
    if (!missing) return true

    const job = this.fetch(missing)
      .then(redraw)
      .finally(() => this.waiting.delete(job))
    this.waiting.add(job)
    return false
  }

  /** No text is waiting for its font any more. */
  async settled() {
    while (this.waiting.size > 0) await Promise.allSettled(this.waiting)
  }

  private async fetch(text: string) {
    try {
      const cuts = Object.entries(await this.once('font/game.json', fetchJson<GameFontData>))
      const needed = cuts.filter(([, characters]) => [...text].some(character => characters.includes(character)))
      const rest = [...text].filter(character => !needed.some(([, characters]) => characters.includes(character)))
      await Promise.all([
        ...needed.map(([path, characters]) => this.once(path, () => this.fetchCut(path, characters))),
        rest.length > 0 && this.fetchMore(rest.join('')),
      ])
    } catch (error) {
      console.warn('A font could not be loaded; the text is drawn with the font of the device.', error)
    }
    for (const character of text) this.known.add(character)
  }

  private async fetchCut(path: string, characters: string) {
    const range = Array.from(characters, character => `U+${character.codePointAt(0)!.toString(16)}`).join()
    await Promise.all(Object.keys(FACES).map(face => addFont(`Game ${face}`, `${path}.${face}.woff2`, range).load()))
    for (const character of characters) this.known.add(character)
  }

  private async fetchMore(text: string) {
    await this.once('font/more.json', async file => {
      for (const [face, files] of Object.entries(await fetchJson<MoreFontData>(file))) {
        for (const [name, range] of Object.entries(files)) addFont(`More ${face}`, name, range)
      }
    })
    await Promise.all(Object.keys(FACES).map(face => document.fonts.load(`1em "More ${face}"`, text)))
  }

  /** What has failed is tried again by the next text that needs it. */
  private once<Result>(name: string, work: (name: string) => Promise<Result>) {
    if (!this.started.has(name)) {
      const job = work(name)
      job.catch(() => this.started.delete(name))
      this.started.set(name, job)
    }
    return this.started.get(name) as Promise<Result>
  }
}

function addFont(family: string, file: string, unicodeRange: string) {
  const font = new FontFace(family, `url("${Assets.url(file)}")`, { unicodeRange })
  document.fonts.add(font)
  return font
}

async function fetchJson<Data>(file: string): Promise<Data> {
  const response = await fetch(Assets.url(file))
  if (!response.ok) throw new Error(`${file}: ${response.status}`)
  return response.json()
}

export const Fonts = new FontLoader()
