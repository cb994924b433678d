/*
 * Runs `Baker` with real workers on a throwaway folder that holds one job module and the drawings
 * it imports. `studio` makes the folder, and each `open` writes new drawings, empties the log and
 * lists the jobs with a new baker, while the baked files and notes of earlier bakers stay. The
 * tests then compare `baked.log`, which shows whose slow part ran, with the files that lie in
 * `baked`.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { inProject } from '../common/files.ts'
import { Baker } from './Baker.ts'

/** Each job notes in `baked.log` when its slow part runs. */
const JOBS = `
import { appendFileSync } from 'node:fs'
import { DRAWINGS } from '../drawings.ts'

export const jobs = Object.entries(DRAWINGS).map(([path, drawing]) => ({
  assets: { [path]: { kind: 'json' } },
  draw: () => ({
    fingerprint: drawing,
    bake() {
      if (drawing === 'crash') process.exit(1)
      appendFileSync(new URL('../baked.log', import.meta.url), path + ' ')
      return { [path + '.json']: drawing }
    },
  }),
}))`

function studio() {
  mkdirSync(inProject('.cache'), { recursive: true })
  const folder = mkdtempSync(inProject('.cache/studio-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const write = (file: string, text: string) => writeFileSync(join(folder, file), text)
  const read = (file: string) => readFileSync(join(folder, file), 'utf8')
  mkdirSync(join(folder, 'jobs'))
  write('jobs/things.ts', JOBS)

  async function open(drawings: Record<string, string>) {
    // Must be written before the baker is made, since its constructor already starts to list the
    // jobs.
    write('drawings.ts', `export const DRAWINGS = ${JSON.stringify(drawings)}`)
    write('baked.log', '')
    const baker = new Baker(join(folder, 'jobs'), join(folder, 'baked'))
    // Finish hooks run in reverse order, so the baker is closed before its folder is removed.
    onTestFinished(() => baker.close())
    await baker.listed
    return baker
  }
  return { folder, write, read, open }
}

test('bakes what is asked for, once, and again only when its own drawing changes or its file is gone', async () => {
  const { folder, read, open } = studio()
  const first = await open({ house: 'red', tree: 'green', well: 'blue' })
  // The second call gets the promise that the first one left in the entry, so the log names the
  // house once.
  await Promise.all([first.bake('house'), first.bake('house')])
  expect(read('baked.log')).toBe('house ')
  expect(existsSync(join(folder, 'baked/tree.json'))).toBe(false)
  await first.bake('tree')
  await first.bake('well')

  rmSync(join(folder, 'baked/well.json'))
  const second = await open({ house: 'red', tree: 'yellow', well: 'blue' })
  for (const path of ['house', 'tree', 'well']) await second.bake(path)
  // The house keeps its fingerprint `red`, so its slow part is skipped; the tree has a new one,
  // and the well has lost its file. Baking one after another fixes the order in the log.
  expect(read('baked.log')).toBe('tree well ')
  expect(read('baked/tree.json')).toBe('yellow')
})

test('a broken module and a crashing job are named, and cost only their own assets', async () => {
  const { write, read, open } = studio()
  write('jobs/broken.ts', `throw new Error('no such colour')`)
  const baker = await open({ house: 'crash', tree: 'green' })
  expect(baker.mistakes).toEqual(['broken.ts: no such colour'])
  await expect(baker.bake('house')).rejects.toThrow('house could not be baked')
  // The crash before must not take the queue down with it: the same baker still finds a worker for
  // the tree.
  await baker.bake('tree')
  expect(read('baked/tree.json')).toBe('green')
})
