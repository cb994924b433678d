/** All that must hold within the tables. */
import type { Tables } from '../generated/Tables.ts'
import type { Breach } from './Breach.ts'
import { checkFields } from './checkFields.ts'
import { checkRules } from './checkRules.ts'

/** The rules follow links without looking, so they wait until all fields are sound. */
export function checkTables(tables: Tables): Breach[] {
  const breaches = checkFields(tables)
  return breaches.length > 0 ? breaches : checkRules(tables)
}
