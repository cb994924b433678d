/** Fluent Emoji (MIT) as raw material: placed and tinted so that it sits next to our own drawings. */
import { contour, g, grade, n } from '../kit/index.ts'
import { emojiSource } from './emojiSource.ts'

interface Options {
  rot?: number
  /** Turns all colours, in degrees. */
  hue?: number
  /** 0 grey, 1 as it is, above 1 stronger. */
  sat?: number
  flip?: boolean
}

/** Gradients in the source have ids; those of different icons must not meet in one drawing. */
function withOwnIds(body: string, prefix: string) {
  return body
    .replace(/id="([^"]+)"/g, `id="${prefix}$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${prefix}$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${prefix}$1"`)
}

/** The colour filter of a tinted copy. */
function tint({ hue, sat }: Options, id: string) {
  const turn = hue ? `<feColorMatrix type="hueRotate" values="${hue}"/>` : ''
  const saturate = sat === undefined ? '' : `<feColorMatrix type="saturate" values="${sat}"/>`
  return turn + saturate && `<filter id="${id}" color-interpolation-filters="sRGB">${turn}${saturate}</filter>`
}

/** One source icon, centred on (x, y), `size` px wide. */
export function raw(name: string, x: number, y: number, size: number, options: Options = {}) {
  const { width, body } = emojiSource(name)
  const scale = size / width
  const place = `translate(${n(x)} ${n(y)})${options.rot ? ` rotate(${options.rot})` : ''}`
  const fit = `scale(${fine(options.flip ? -scale : scale)} ${fine(scale)}) translate(${-width / 2} ${-width / 2})`
  const id = `tint_${options.hue ?? 0}_${options.sat ?? 1}`
  const filter = tint(options, id)
  const attributes = { transform: `${place} ${fit}`, filter: filter ? `url(#${id})` : undefined }
  return filter + g(withOwnIds(body, `emoji-${name}_`), attributes)
}

const fine = (value: number) => Math.round(value * 100000) / 100000

/** The source set leans to magenta and cold blue; this takes a little blue out. */
const warm = () => grade([1, 0.05, 0, 0, 0.01, 0.02, 0.98, 0, 0, 0.01, 0, 0.08, 0.84, 0, 0, 0, 0, 0, 1, 0])

/** A drawing of 128 x 128, `size` px wide, as the game shows it: warmed, with the soft contour that everything has. */
export const icon = (x: number, y: number, size: number, drawing: string) =>
  g(g(g(drawing, { filter: warm() }), { filter: contour(2, '#6b4238', 0.7) }), {
    transform: `translate(${n(x)} ${n(y)}) scale(${fine(size / 128)})`,
  })
