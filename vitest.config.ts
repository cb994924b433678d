/** `X.test.ts` runs on Node; `X.browser.test.ts` plays in Chromium against the running site. */
import { globSync } from 'tinyglobby'
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'
import { findBrowser } from './tools/browser/findBrowser.ts'

const FOLDERS = '{art,map,proto,rules,server,src,tables,test,tools}'
const BROWSER_TESTS = [`${FOLDERS}/**/*.browser.test.ts`]

const CLIENT_TESTS = ['src/**/*.test.ts', 'test/{player,widgets,windows}/**/*.test.ts']

const onNode = { setupFiles: 'test/setUpNode.ts', testTimeout: 30_000 }
/** The client's modules hold its state, so each file gets new ones. */
const client: TestProjectInlineConfiguration = {
  test: { ...onNode, name: 'client', include: CLIENT_TESTS, exclude: BROWSER_TESTS },
}
/** All else on Node: most files load the whole server and its tables, which a worker keeps for the next one. */
const server: TestProjectInlineConfiguration = {
  test: {
    ...onNode,
    name: 'server',
    include: [`${FOLDERS}/**/*.test.ts`],
    exclude: [...CLIENT_TESTS, ...BROWSER_TESTS],
    isolate: false,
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
    // Each page is new anyway, and a worker keeps its browser and the server's modules for the next file.
    isolate: false,
  },
}

/** They take minutes. The other files go by project and size, or by the time that they took here before. */
const LONGEST = [
  'protocol/pace',
  'protocol/randomPlay',
  'guide/tutorial.browser',
  'test/doors.browser',
  'test/tour.browser',
]

/** Begins with the longest, so that none is left alone at the end. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const rank = ({ moduleId }: TestSpecification) => (LONGEST.some(name => moduleId.includes(name)) ? 0 : 1)
    return (await super.sort(files)).sort((a, b) => rank(a) - rank(b))
  }
}

const hasBrowser = findBrowser() !== undefined
if (!hasBrowser) {
  console.warn(
    ['No Chromium, Chrome or Edge was found, so these tests are left out:', ...globSync(BROWSER_TESTS)].join('\n  '),
  )
}

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: hasBrowser ? [client, server, browser] : [client, server],
    sequence: { sequencer: LongestFirst },
  },
})
