/** The players' folder. npm starts its scripts in the project; a relative `--data` is meant from where it was typed. */
import { resolve } from 'node:path'
import { inProject } from './inProject.ts'

export const dataFolderOf = (option?: string) =>
  option ? resolve(process.env.INIT_CWD ?? '.', option) : inProject('data')
