/** How long the game takes to start, and how much has to be downloaded. */
import type { Browser, Page } from 'playwright-core'
import type { Measurement } from './Measurement.ts'
import { visit } from './visit.ts'

const PHONE = { slowdown: 4, megabits: 9, latency: 80 }

export async function measureStart(browser: Browser, address: string): Promise<Measurement[]> {
  // The first visit lets the site bake what is still missing.
  await start(browser, address)
  const here = await start(browser, address)
  const phone = await start(browser, address, slowDown)
  const steps = ({ loading, preloaded }: typeof here) =>
    `loading view after ${loading.toFixed(1)} s, preload after ${preloaded.toFixed(1)} s`
  const how = `processor ${PHONE.slowdown} times slower, ${PHONE.megabits} Mbit/s, ${PHONE.latency} ms`
  const size = ({ bytes, files }: typeof here.all) => ({ value: bytes / 1e6, remark: `${files} files` })
  return [
    { what: 'Starting the services', value: here.services, unit: 'ms', budget: 50 },
    { what: 'Login window on this machine', value: here.ready, unit: 's', remark: steps(here) },
    { what: 'Login window on a phone', value: phone.ready, unit: 's', budget: 5, remark: `${steps(phone)}; ${how}` },
    { what: 'Scripts, compressed', value: here.scripts.bytes / 1024, unit: 'KiB', budget: 365 },
    { what: 'Preload, compressed', ...size(here.preload), unit: 'MB', budget: 1 },
    { what: 'First download', ...size(here.all), unit: 'MB', budget: 15 },
  ]
}

async function start(browser: Browser, address: string, prepare?: (page: Page) => Promise<void>) {
  const page = await visit(browser, address, {
    async prepare(page) {
      await page.addInitScript(() => performance.setResourceTimingBufferSize(10_000))
      await prepare?.(page)
    },
  })
  const result = await page.evaluate(readTimeline)
  await page.close()
  return result
}

/** Runs in the page. */
function readTimeline() {
  const files = ['navigation', 'resource'].flatMap(type => performance.getEntriesByType(type))
  const sizeOf = (some: PerformanceEntry[]) => ({
    files: some.length,
    bytes: some.reduce((sum, file) => sum + (file as PerformanceResourceTiming).transferSize, 0),
  })
  const entry = (name: string) => performance.getEntriesByName(name)[0]
  const [loading, preloaded, ready] = ['loading', 'preloaded', 'ready'].map(name => entry(name).startTime)
  // The heaviest are asked for before the loading view stands.
  const isPreloaded = (name: string, start: number) =>
    !/\.(js|woff2)$/.test(name) && (start >= loading || /\/(tables|tilemap|ui)\//.test(name))
  return {
    services: entry('services').duration,
    loading: loading / 1000,
    preloaded: preloaded / 1000,
    ready: ready / 1000,
    all: sizeOf(files),
    // What is asked for later holds no login up.
    scripts: sizeOf(files.filter(({ name, startTime }) => name.endsWith('.js') && startTime < ready)),
    preload: sizeOf(files.filter(({ name, startTime }) => startTime < preloaded && isPreloaded(name, startTime))),
  }
}

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page)
  const throughput = (PHONE.megabits * 1e6) / 8
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE.slowdown })
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: PHONE.latency,
    downloadThroughput: throughput,
    uploadThroughput: throughput,
  })
}
