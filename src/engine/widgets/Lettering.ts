/** The two ways in which a label's text is drawn. Both put its middle on their (0, 0). */
import type { Container } from 'pixi.js'

export interface Lettering extends Container {
  /** `resolution` is pixels for each unit. Returns the size of the text. */
  write(text: string, resolution: number): { width: number; height: number }
}
