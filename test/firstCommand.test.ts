/** Whoever has just cloned the project may begin with any of its commands: none waits for what another one generates, nor does what they load. */
import { existsSync, readFileSync } from 'node:fs'
import { relative, resolve } from 'node:path'
import { expect, test } from 'vitest'
import { inProject, modulesIn } from '../tools/common/files.ts'

const IMPORT = /^(?:import|export)(?! type)[^'"]*'(\.[^']+)'/gm
const GENERATED = /\/generated\/|\/src\/ui\//

/** The way from a command's file to the first generated one that it needs before it runs. */
function wayToGenerated(file: string, seen = new Set<string>()): string[] | undefined {
  if (GENERATED.test(file)) return [file]
  if (seen.has(file) || !existsSync(file)) return
  seen.add(file)
  for (const [, path] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
    const way = wayToGenerated(resolve(file, '..', path), seen)
    if (way) return [file, ...way]
  }
}

const { scripts }: { scripts: Record<string, string> } = JSON.parse(readFileSync(inProject('package.json'), 'utf8'))
const commands = Object.entries(scripts)
  .filter(([, script]) => script.startsWith('tsx '))
  .map(([name, script]) => [`npm run ${name}`, inProject(script.split(' ')[1])])
/** They are loaded while a command runs. */
const modules = ['tools/generators', 'art/jobs']
  .flatMap(folder => modulesIn(inProject(folder)))
  .map(file => [relative(inProject(), file), file])

test.each([...commands, ...modules])('%s', (_, file) => {
  expect(wayToGenerated(file)).toBeUndefined()
})
