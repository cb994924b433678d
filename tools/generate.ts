/** `npm run generate`: the code that is made from screens, tables and messages. */
import { runTool } from './common/runTool.ts'
import { withProgress } from './common/withProgress.ts'
import { generateAll } from './generate/generateAll.ts'

await runTool(() => withProgress('Reading screens, tables and messages', generateAll()))
