/** The registration of the mailbox. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { MailCtrl } from './MailCtrl.ts'
import { MailData } from './MailData.ts'

/**
 * Hands feature() the mailbox's binder, its MailItem extension, two windows and two services; the
 * services are imported directly, while the rest waits behind import() functions until one is
 * called.
 */
export const Mail = feature({
  views: {
    package: 'Mail',
    binder: () => import('../../ui/Mail/MailBinder.ts'),
    extensions: [() => import('./MailItem.ts')],
  },
  windows: {
    MailWin: { stack: WinStack.Win, load: () => import('./MailWin.ts') },
    MailContentWin: { stack: WinStack.Win2, load: () => import('./MailContentWin.ts') },
  },
  services: [MailCtrl, MailData],
})
