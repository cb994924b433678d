/** One drawing of Fluent Emoji. Their file has 100 MB: parsing it whole would cost every baker a second and 300 MB. */
import { closeSync, openSync, readFileSync, readSync } from 'node:fs'
import { createRequire } from 'node:module'
import { once } from '../sprites/once.ts'

interface Entry {
  body?: string
  width?: number
  /** Of another name for the same icon. */
  parent?: string
}

const USUAL_WIDTH = 32
/** The file is indented with tabs, and its entries lie two levels deep. */
const [OPENING, CLOSING] = ['\n\t\t"', '\n\t\t}']

const file = () => createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json')

/** Where in the file each entry begins and ends. */
const places = once(() => {
  const bytes = readFileSync(file())
  const found = new Map<string, [start: number, end: number]>()
  for (let at = bytes.indexOf(OPENING); at >= 0; ) {
    const start = bytes.indexOf('{', at)
    const end = bytes.indexOf(CLOSING, start) + CLOSING.length
    found.set(bytes.toString('utf8', at + OPENING.length, bytes.lastIndexOf('"', start)), [start, end])
    at = bytes.indexOf(OPENING, end)
  }
  return found
})

function read([start, end]: [number, number]): Entry {
  const bytes = Buffer.alloc(end - start)
  const handle = openSync(file(), 'r')
  readSync(handle, bytes, 0, bytes.length, start)
  closeSync(handle)
  return JSON.parse(bytes.toString())
}

export function emojiSource(name: string): { body: string; width: number } {
  const place = places().get(name)
  if (!place) throw new Error(`no source icon "${name}"`)
  const { body = '', width = USUAL_WIDTH, parent } = read(place)
  return parent ? emojiSource(parent) : { body, width }
}
