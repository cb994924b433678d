/** `npm run bench`: the budgets beside what is measured on the compiled client and the server. */
import { measurePlay } from './bench/measurePlay.ts'
import { measureServer } from './bench/measureServer.ts'
import { measureStart } from './bench/measureStart.ts'
import { measureWindows } from './bench/measureWindows.ts'
import { printTable } from './bench/printTable.ts'
import { launchBrowser } from './browser/launchBrowser.ts'
import { runTool, withProgress } from './common/runTool.ts'
import { startTrialSite } from './site/startSite.ts'

await runTool(async () => {
  const [site, browser] = await Promise.all([startTrialSite({ development: false }), launchBrowser()])
  try {
    // The measurements run one after another, so that none takes processor time from the next.
    const start = await withProgress('Measuring the start', measureStart(browser, site.address))
    const play = await withProgress('Measuring login and village', measurePlay(browser))
    const windows = await withProgress('Measuring windows', measureWindows(browser))
    const server = await withProgress('Measuring the server', measureServer())
    // Reached only when all four have succeeded; a failure in one leaves no partial table.
    printTable([...start, ...play, ...windows, ...server])
    console.log('\nFrames are script time with 100 people; the graphics card is not measured.')
  } finally {
    // Runs after a failed measurement too, and the error still goes on to `runTool`.
    await Promise.all([browser.close(), site.close()])
  }
})
