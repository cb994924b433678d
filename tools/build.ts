/** `npm run build`: the client with all its assets as static files in `dist/`. */
import { cpSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from 'vite'
import { Baker } from './bake/Baker.ts'
import { bakeMany } from './bake/bakeMany.ts'
import { inProject } from './common/files.ts'
import { runTool, withProgress } from './common/runTool.ts'
import { generateChanged } from './generate/generateChanged.ts'
import { viteConfig } from './site/viteConfig.ts'

const BAKED = 'art/baked/'

await runTool(async () => {
  const baker = new Baker()
  const [generated] = await withProgress(
    'Reading screens, tables and drawings',
    Promise.all([generateChanged(), baker.listed]),
  )
  if (baker.mistakes.length > 0) throw new Error(baker.mistakes.join('\n'))
  const paths = Object.keys(baker.catalog)
  await bakeMany(baker, paths).finally(() => baker.close())
  await withProgress('Compiling the client', build({ ...viteConfig, base: './' }))

  // Only what is made today: the folder also holds what earlier drawings left behind.
  const files = new Set([
    ...paths.flatMap(path => baker.filesOf(path)),
    ...generated.filter(file => file.startsWith(BAKED)).map(file => file.slice(BAKED.length)),
  ])
  for (const file of files) cpSync(join(baker.folder, file), inProject('dist/assets', file))
  writeFileSync(inProject('dist/assets/catalog.json'), JSON.stringify(baker.catalog))
  console.log(`The client lies in dist/, with ${files.size} files of assets.`)
})
