/** The buttons of the main screen, and what else leads to a feature: one thing each, to be known at a glance. */
import type { Icons } from '../icon.ts'
import { PAPERS } from './papers.ts'
import { PEOPLE } from './people.ts'
import { PLACES } from './places.ts'
import { PRESENTS } from './presents.ts'
import { TOOLS } from './tools.ts'

export const FUNCTIONS: Icons = { ...TOOLS, ...PAPERS, ...PRESENTS, ...PEOPLE, ...PLACES }
