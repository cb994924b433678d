/** Reads what a tool noted about its last run. A missing or damaged note only means that the work is done again. */
import { readFileSync } from 'node:fs'

export function readStamp<Stamp>(file: string): Stamp | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return undefined
  }
}
