/** `X.test.ts` runs on Node; `X.browser.test.ts` plays in Chromium against the running site. */
import { globSync } from 'tinyglobby'
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config'
import { findBrowser } from './tools/browser/findBrowser.ts'

const FOLDERS = '{art,map,proto,rules,server,src,tables,test,tools}'
const BROWSER_TESTS = [`${FOLDERS}/**/*.browser.test.ts`]

const unit: TestProjectInlineConfiguration = {
  test: {
    name: 'unit',
    setupFiles: 'test/setUpNode.ts',
    include: [`${FOLDERS}/**/*.test.ts`],
    exclude: BROWSER_TESTS,
    testTimeout: 30_000,
  },
}
const browser: TestProjectInlineConfiguration = {
  test: {
    name: 'browser',
    include: BROWSER_TESTS,
    globalSetup: 'test/browser/setUpSite.ts',
    // On a clean clone the first pages also wait for their pictures to be baked.
    testTimeout: 300_000,
    hookTimeout: 60_000,
    isolate: false,
    maxWorkers: 5,
    sequence: { groupOrder: 1 },
  },
}

const hasBrowser = findBrowser() !== undefined
if (!hasBrowser) {
  console.warn(
    ['No Chromium, Chrome or Edge was found, so these tests are left out:', ...globSync(BROWSER_TESTS)].join('\n  '),
  )
}

export default defineConfig({ test: { silent: 'passed-only', projects: hasBrowser ? [unit, browser] : [unit] } })
