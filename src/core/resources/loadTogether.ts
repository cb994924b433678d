/** Runs loads side by side and tells the sum of their progress. It ends when all have, well or not. */
import { guarded } from '../../engine/index.ts'
import { logLoadError } from './logLoadError.ts'

export type OnProgress = (done: number, total: number) => void

export async function loadTogether(loads: ((report: OnProgress) => Promise<void>)[], onProgress?: OnProgress) {
  const shares = loads.map(() => ({ done: 0, total: 0 }))
  const sumOf = (count: 'done' | 'total') => shares.reduce((sum, share) => sum + share[count], 0)
  const running = loads.map((load, index) =>
    load((done, total) => {
      shares[index] = { done, total }
      guarded(() => onProgress?.(sumOf('done'), sumOf('total')))
    }).catch(logLoadError),
  )
  await Promise.all(running)
}
