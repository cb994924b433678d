/** Models and controllers import each other in circles, so each must load when it is the first to be asked for. */
import { expect, test, vi } from 'vitest'

const entries = import.meta.glob(['../../src/map/*/*{Ctrl,Data}.ts', '../../src/module/*/*{Ctrl,Crtl,Data}.ts'])

test('any of them can be imported first', { timeout: 120_000 }, async () => {
  const failed: string[] = []
  for (const [path, load] of Object.entries(entries)) {
    vi.resetModules()
    await load().catch(error => failed.push(`${path}: ${error}`))
  }
  expect(Object.keys(entries).length).toBeGreaterThan(20)
  expect(failed).toEqual([])
})
