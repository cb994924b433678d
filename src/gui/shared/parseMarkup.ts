/** Text markup: [color=#d0342f]…[/color], [size=30]…[/size], [u]…[/u], [url=address]…[/url]. */
export interface Run {
  text: string
  color?: string
  size?: number
  underline?: boolean
  link?: string
}

const TAG = /\[(\/?)(color|size|u|url)(?:=([^\]]*))?\]/g
/** Texts also come from outside, and huge letters need huge textures. */
const LARGEST_SIZE = 96

/** Splits a text into runs of equal look. A closing tag without its opening one is ignored; other brackets are text. */
export function parseMarkup(source: string): Run[] {
  const runs: Run[] = []
  const open: { tag: string; look: Omit<Run, 'text'> }[] = []
  let position = 0

  const take = (end: number) => {
    if (end > position) runs.push({ text: source.slice(position, end), ...open.at(-1)?.look })
  }

  for (const match of source.matchAll(TAG)) {
    const [whole, slash, tag, value] = match
    take(match.index)
    position = match.index + whole.length

    if (slash) {
      const index = open.findLastIndex(entry => entry.tag === tag)
      if (index >= 0) open.splice(index, 1)
    } else {
      open.push({ tag, look: { ...open.at(-1)?.look, ...lookOf(tag, value) } })
    }
  }

  take(source.length)
  return runs
}

function lookOf(tag: string, value = ''): Omit<Run, 'text'> {
  if (tag === 'color') return { color: value }
  if (tag === 'size') return Number(value) > 0 && Number(value) <= LARGEST_SIZE ? { size: Number(value) } : {}
  if (tag === 'url') return { link: value }
  return { underline: true }
}
