/** The registration of the mailbox. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Mail = feature({})
