/** Makes `proto/generated/` from the .proto files. */
import { readdirSync, readFileSync } from 'node:fs'
import type { Generator } from '../generate/Generator.ts'
import { compileProto } from '../proto/compileProto.ts'

/**
 * Gives `compileProto` the texts by file name. Sorting keeps the result independent of the order
 * in which the system lists the folder, which is found from this module and not from the working
 * directory.
 */
const FOLDER = new URL('../../proto/', import.meta.url)

export const generator: Generator = {
  reads: ['proto'],
  generate() {
    const names = readdirSync(FOLDER).filter(name => name.endsWith('.proto'))
    const sources = names.sort().map(name => [name, readFileSync(new URL(name, FOLDER), 'utf8')])
    return compileProto(Object.fromEntries(sources))
  },
}
