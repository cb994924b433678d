/** Asks for the files that the login window waits for, so that the line works while the processor starts the engine. */
import { PACKAGE_NAMES } from '../../core/resources/PACKAGE_NAMES.ts'
import { TABLE_BUNDLE } from '../../core/resources/TABLE_BUNDLE.ts'
import { Assets, FACES } from '../../engine/index.ts'
import { Native } from '../../native/Native.ts'
import { BUILT_PACKAGES } from '../../ui/BUILT_PACKAGES.ts'

/** Not in `index.html`: there they would share the line with the scripts, and hold up the loading view. */
export function fetchAhead() {
  // An app may be about to update them. A development site starts so slowly that the browser warns of unused files.
  if (Native.isApp || import.meta.env.DEV) return
  preload('font/game.json', 'fetch')
  for (const face of Object.keys(FACES)) preload(`font/screens.${face}.woff2`, 'font')
  for (const data of [TABLE_BUNDLE, 'tilemap/map', 'prefab/loading/list_bg']) preload(`${data}.json`, 'fetch')
  for (const atlas of ['atlas/ui/Common', 'atlas/ui/Login']) {
    preload(`${atlas}.json`, 'fetch')
    preload(`${atlas}.0.webp`, 'image')
  }
  const screens = PACKAGE_NAMES.filter(name => BUILT_PACKAGES.includes(name))
  for (const name of ['styles', ...screens]) preload(`ui/${name}.json`, 'fetch')
}

function preload(file: string, as: string) {
  const link = { rel: 'preload', href: Assets.url(file), as, crossOrigin: 'anonymous' }
  document.head.append(Object.assign(document.createElement('link'), link))
}
