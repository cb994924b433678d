/** Paths of the project, wherever a tool is started from. */
import { resolve } from 'node:path'
import { fileURLToPath } from 'node:url'

const ROOT = fileURLToPath(new URL('../..', import.meta.url))

export const inProject = (...parts: string[]) => resolve(ROOT, ...parts)
