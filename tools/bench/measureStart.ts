/** How long the first picture takes, and how much has to be downloaded. */
import type { Browser, Page } from 'playwright-core'
import type { Measurement } from './Measurement.ts'
import { visit } from './visit.ts'

const PHONE = { slowdown: 4, megabits: 9, latency: 80 }

export async function measureStart(browser: Browser, address: string): Promise<Measurement[]> {
  // The first visit lets the site bake what is still missing.
  await start(browser, address)
  const here = await start(browser, address)
  const phone = await start(browser, address, slowDown)
  const remark = ({ all }: typeof here) => `everything stands after ${all.toFixed(1)} s`
  const how = `processor ${PHONE.slowdown} times slower, ${PHONE.megabits} Mbit/s, ${PHONE.latency} ms`
  return [
    { what: 'First picture on this machine', value: here.ground, unit: 's', remark: remark(here) },
    { what: 'First picture on a phone', value: phone.ground, unit: 's', budget: 5, remark: `${remark(phone)}; ${how}` },
    { what: 'Scripts, compressed', value: here.scriptBytes / 1024, unit: 'KiB', budget: 365 },
    { what: 'First download', value: here.bytes / 1e6, unit: 'MB', budget: 15, remark: `${here.files} files` },
  ]
}

async function start(browser: Browser, address: string, prepare?: (page: Page) => Promise<void>) {
  const page = await visit(browser, address, async page => {
    await page.addInitScript(() => performance.setResourceTimingBufferSize(10_000))
    await prepare?.(page)
  })
  const result = await page.evaluate(() => {
    const files = ['navigation', 'resource'].flatMap(type => performance.getEntriesByType(type))
    const bytesOf = (some: PerformanceEntry[]) =>
      some.reduce((sum, file) => sum + (file as PerformanceResourceTiming).transferSize, 0)
    const secondsTo = (mark: string) => performance.getEntriesByName(mark)[0].startTime / 1000
    return {
      ground: secondsTo('ground'),
      all: secondsTo('all'),
      files: files.length,
      bytes: bytesOf(files),
      scriptBytes: bytesOf(files.filter(({ name }) => name.endsWith('.js'))),
    }
  })
  await page.close()
  return result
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
