/** Tells whether a module would still do the same, without running it. Files are read once: make a new one after edits. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'
import { hashOf, inProject } from './files.ts'

const IMPORT = /^(?:import|export) (?!type )(?:[^']*? from )?'(\.[^']+)'|\bimport\('(\.[^']+)'\)/gm

export class Sources {
  private readonly files = new Map<string, { hash: string; imports: string[] }>()

  /** Changes with the module, all that it imports, the installed packages, and the files in the folders it `reads`. */
  hash(module: string, reads: string[] = []) {
    const reached = new Set([module])
    for (const file of reached) for (const imported of this.read(file).imports) reached.add(imported)
    const all = [inProject('package-lock.json'), ...reached, ...reads.flatMap(filesIn)]
    return hashOf(...all.flatMap(file => [file.replace(inProject(), ''), this.read(file).hash]))
  }

  private read(file: string) {
    let known = this.files.get(file)
    if (!known) {
      const text = existsSync(file) ? readFileSync(file, 'utf8') : ''
      const imports = Array.from(text.matchAll(IMPORT), match => resolve(dirname(file), match[1] ?? match[2]))
      known = { hash: hashOf(text), imports }
      this.files.set(file, known)
    }
    return known
  }
}

function filesIn(folder: string) {
  return readdirSync(inProject(folder), { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => join(entry.parentPath, entry.name))
    .sort()
}
