/** The registration of the chat. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const InitChat = feature({})
