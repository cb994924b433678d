/** Compiles `screens/`: the packages' data, their typed view classes, the editors' schema and the gallery's samples. */
import { PACKAGE_PICTURES } from '../../art/screens/PACKAGE_PICTURES.ts'
import type { Generator } from '../generate/Generator.ts'
import { compileScreens } from '../screens/compileScreens.ts'
import { readSources } from '../screens/read/readSources.ts'
import { writeFiles } from '../screens/write/writeFiles.ts'

export const generator: Generator = {
  reads: ['screens'],
  generate: () => writeFiles(compileScreens(readSources(), PACKAGE_PICTURES)),
}
