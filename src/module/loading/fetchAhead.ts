/**
 * Asks for the files that the login window waits for. The page imports it first and it imports next to nothing, so that
 * the line works while the processor reads the scripts.
 */
import { TABLE_BUNDLE } from '../../core/resources/TABLE_BUNDLE.ts'
import { FACES } from '../../engine/text/FACES.ts'

// Not in `index.html`: there they would share the line with the scripts, and hold up the loading view.
// An app may be about to update them. A development site starts so slowly that the browser warns of unused files.
if (!globalThis.HandlerMgr && !import.meta.env.DEV) {
  preload('font/game.json', 'fetch')
  for (const face of Object.keys(FACES)) preload(`font/login.${face}.woff2`, 'font')
  for (const data of ['ui/all', 'tilemap/map', 'prefab/loading/list_bg']) preload(`${data}.json`, 'fetch')
  preload(`${TABLE_BUNDLE}.txt`, 'fetch')
  for (const atlas of ['atlas/ui/Common', 'atlas/ui/Login']) {
    preload(`${atlas}.json`, 'fetch')
    preload(`${atlas}.0.webp`, 'image')
  }
  // The map's data is complete only with the places of its pictures.
  for (const atlas of ['scenery', 'leftovers', 'overgrown', 'distance']) preload(`atlas/map/${atlas}.json`, 'fetch')
  const code = [
    import('../login/loginWindows.ts'),
    import('../common/messageWindows.ts'),
    import('../../ui/Login/LoginBinder.ts'),
    import('../../ui/Common/CommonBinder.ts'),
  ]
  // Whoever needs them asks again.
  Promise.all(code).catch(() => {})
}

function preload(file: string, as: string) {
  const link = { rel: 'preload', href: `${import.meta.env.BASE_URL}assets/${file}`, as, crossOrigin: 'anonymous' }
  document.head.append(Object.assign(document.createElement('link'), link))
}
