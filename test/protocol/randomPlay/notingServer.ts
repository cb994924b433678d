/** The server that `playAmidKills` kills. */
import { notingHandlers } from './Ledger.ts'

export const options = { handlers: notingHandlers(), purchases: 'free' }
