/** A Chromium without a window that draws WebGL also where there is no graphics card. */
import { chromium } from 'playwright-core'
import { findBrowser } from './findBrowser.ts'

export async function launchBrowser() {
  const found = findBrowser()
  if (!found) throw new Error('There is no Chromium, Chrome or Edge. Install one, or name it in $CHROMIUM.')
  return chromium.launch({
    executablePath: found.executablePath,
    env: { ...process.env, ...found.env },
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-quic'],
  })
}
