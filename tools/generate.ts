/** `npm run generate`: the code that is made from screens, tables and messages. */
import { runTool, withProgress } from './common/runTool.ts'
import { generateChanged } from './generate/generateChanged.ts'

await runTool(() => withProgress('Reading screens, tables and messages', generateChanged()))
