/** Runs one generator, in a worker, and leaves files alone whose content stays: nothing reloads without need. */
import { existsSync, readFileSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import { inProject, writeWhole } from '../common/files.ts'
import type { Generator } from './Generator.ts'

export async function runGenerator(module: string) {
  const { generator }: { generator: Generator } = await import(pathToFileURL(module).href)
  const files = await generator.generate()
  for (const [path, content] of Object.entries(files)) {
    const file = inProject(path)
    if (!existsSync(file) || readFileSync(file, 'utf8') !== content) writeWhole(file, content)
  }
  return { reads: generator.reads ?? [], files: Object.keys(files) }
}
