/** The registration of the album of card sets. Its records come with the cards. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

export const initStamp = feature({
  views: { package: 'StampAlbum', binder: () => import('../../ui/StampAlbum/StampAlbumBinder.ts') },
  windows: {
    StampAlbum: { stack: WinStack.Win, load: () => import('./StampAlbum.ts') },
    FetterWin: { stack: WinStack.Win2, load: () => import('./FetterWin.ts') },
    StampListWin: { stack: WinStack.Win2, load: () => import('./StampListWin.ts') },
    FetterInfoWin: { stack: WinStack.Win2, load: () => import('./FetterInfoWin.ts') },
    StampInfoWin: { stack: WinStack.Win5, load: () => import('./StampInfoWin.ts') },
  },
})
