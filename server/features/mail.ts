/** The mailbox. So far it is empty. */
import type { Feature } from '../game/Feature.ts'

export const mail: Feature = {
  handlers: {
    MailData: () => ({}),
  },
}
