/** The text of every file in `screens/`, by its path in the project. */
import { readdirSync, readFileSync } from 'node:fs'

const FOLDER = new URL('../../../screens/', import.meta.url)

export function readSources(): Record<string, string> {
  const files = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.xml'))
    .map(file => file.replaceAll('\\', '/'))
  return Object.fromEntries(files.sort().map(file => [`screens/${file}`, readFileSync(new URL(file, FOLDER), 'utf8')]))
}
