/** The project's files and what tools note in them. */
import { createHash } from 'node:crypto'
import { accessSync, constants, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'

const ROOT = fileURLToPath(new URL('../..', import.meta.url))

/** Paths of the project, wherever a tool is started from. */
export const inProject = (...parts: string[]) => resolve(ROOT, ...parts)

/** The players' folder. npm starts its scripts in the project; a relative `--data` is meant from where it was typed. */
export function dataFolderOf(option?: string) {
  const folder = option ? resolve(process.env.INIT_CWD ?? '.', option) : inProject('data')
  try {
    // What players write to each other is nobody else's business on this machine.
    mkdirSync(folder, { recursive: true, mode: 0o700 })
    // A start as another user may have left files that this one can't change.
    const files = readdirSync(folder).filter(file => file.startsWith('players.mdb'))
    for (const path of ['', ...files]) accessSync(join(folder, path), constants.R_OK | constants.W_OK)
  } catch {
    throw new Error(`The players' folder ${folder} can't be written. Choose another with --data DIR.`)
  }
  return folder
}

/** The modules of a folder in which every file is an entry of a list, tests apart. */
export const modulesIn = (folder: string) =>
  readdirSync(folder)
    .filter(file => /^\w+\.ts$/.test(file))
    .map(file => join(folder, file))

/** A short name for any content. */
export function hashOf(...parts: (string | Uint8Array)[]) {
  const hash = createHash('sha1')
  for (const part of parts) hash.update(part).update('\0')
  return hash.digest('hex').slice(0, 20)
}

/** Reads what a tool noted about its last run. A missing or damaged note only means that the work is done again. */
export function readStamp<Stamp>(file: string): Stamp | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return undefined
  }
}

/** Writes a file so that nobody ever reads half of it: several sites may run on one checkout. */
export function writeWhole(file: string, content: Uint8Array | string) {
  const unfinished = `${file}.${process.pid}.part`
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(unfinished, content)
  renameSync(unfinished, file)
}
