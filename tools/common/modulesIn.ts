/** The modules of a folder in which every file is an entry of a list, tests apart. */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'

export const modulesIn = (folder: string) =>
  readdirSync(folder)
    .filter(file => /^\w+\.ts$/.test(file))
    .map(file => join(folder, file))
