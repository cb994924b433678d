/** `npm run bench`: the budgets beside what is measured on the compiled client and the server. */
import { launchBrowser } from '../test/browser/launchBrowser.ts'
import { measureFrames } from './bench/measureFrames.ts'
import { measureLogin } from './bench/measureLogin.ts'
import { measureMemory } from './bench/measureMemory.ts'
import { measureServer } from './bench/measureServer.ts'
import { measureStart } from './bench/measureStart.ts'
import { measureWindows } from './bench/measureWindows.ts'
import { printTable } from './bench/printTable.ts'
import { visit } from './bench/visit.ts'
import { runTool } from './common/runTool.ts'
import { withProgress } from './common/withProgress.ts'
import { startTrialSite } from './site/startTrialSite.ts'

await runTool(async () => {
  const [site, browser] = await Promise.all([startTrialSite({ development: false }), launchBrowser()])
  try {
    const full = await withProgress(
      'Baking a full village',
      visit(browser, `${site.address}/preview.html?buildings=300&walkers=100`),
    )
    const frames = await withProgress('Measuring frames', measureFrames(full))
    const memory = await withProgress('Measuring memory', measureMemory(full))
    await full.close()
    const start = await withProgress('Measuring the start', measureStart(browser, site.address))
    const login = await withProgress('Measuring the login', measureLogin(browser))
    const windows = await withProgress('Measuring windows', measureWindows(browser))
    const server = await withProgress('Measuring the server', measureServer())
    printTable([...frames, ...start, ...login, ...windows, ...memory, ...server])
    console.log('\nFrames are script time with 300 buildings and 100 walkers; the graphics card is not measured.')
  } finally {
    await Promise.all([browser.close(), site.close()])
  }
})
