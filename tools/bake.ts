/** `npm run bake`: all assets, or with `-- texture/item audio` those whose paths begin so. */
import { Baker } from './bake/Baker.ts'
import { bakeMany } from './bake/bakeMany.ts'
import { runTool } from './common/runTool.ts'

await runTool(async () => {
  const prefixes = process.argv.length > 2 ? process.argv.slice(2) : ['']
  const baker = new Baker()
  await baker.listed
  for (const mistake of baker.mistakes) console.error(mistake)
  const paths = Object.keys(baker.catalog).filter(path => prefixes.some(prefix => path.startsWith(prefix)))
  await bakeMany(baker, paths).finally(() => baker.close())
  console.log(`${paths.length} assets lie in art/baked.`)
  if (baker.mistakes.length > 0) process.exitCode = 1
})
