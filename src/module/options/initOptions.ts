/** The registration of the settings and of the notice. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { OptionsCtrl } from './OptionsCtrl.ts'
import { OptionsData } from './OptionsData.ts'

/**
 * Registers the views, windows and services of the settings, together with the player card, the
 * report window and the notice. Views and windows are given as functions around a dynamic import,
 * so an import starts only when its function is called. The two services are imported directly and
 * exist as soon as this module is loaded.
 */
export const initOptions = feature({
  views: {
    package: 'Options',
    // A static import here would load the generated views along with the registration.
    binder: () => import('../../ui/Options/OptionsBinder.ts'),
    extensions: [
      () => import('./NoticeContent.ts'),
      () => import('./OptionsInfo.ts'),
      () => import('./OptionsSetting.ts'),
      () => import('./OptionsNotify.ts'),
      () => import('./OptionHeadItem.ts'),
    ],
  },
  windows: {
    Options: { stack: WinStack.Win, load: () => import('./OptionsWin.ts') },
    Notice: { stack: WinStack.Win, load: () => import('./NoticeWin.ts') },
    HeadEdition: { stack: WinStack.Win4, load: () => import('./HeadEditionWin.ts') },
    OptionTalentWin: { stack: WinStack.Win, load: () => import('./OptionTalentWin.ts') },
    OptionNotificationWin: { stack: WinStack.Win, load: () => import('./OptionNotificationWin.ts') },
    RoleInfoWin: { stack: WinStack.Win, load: () => import('./RoleInfoWin.ts') },
    ReportWin: { stack: WinStack.Win2, load: () => import('./ReportWin.ts') },
    NameEdition: { stack: WinStack.Win5, load: () => import('./NameEditionWin.ts') },
  },
  services: [OptionsCtrl, OptionsData],
})
