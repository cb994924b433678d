/** The licences of the fonts travel with the client, as `assets/licences.txt`. */
import { readdirSync, readFileSync } from 'node:fs'
import type { Job } from '../baking/Job.ts'

export const reads = ['licences']

const FOLDER = new URL('../../licences/', import.meta.url)
const RULE = `\n${'='.repeat(80)}\n\n`
const allLicences = () => readdirSync(FOLDER).map(file => readFileSync(new URL(file, FOLDER), 'utf8'))

export const jobs: Job[] = [
  {
    assets: { licences: { kind: 'files' } },
    draw: () => ({ bake: () => ({ 'licences.txt': allLicences().join(RULE) }) }),
  },
]
