/** `npm start`, `npm run dev`, `npm run gallery`; the options after `--` are explained in the README. */
import { parseArgs } from 'node:util'
import { dataFolderOf } from './common/files.ts'
import { runTool } from './common/runTool.ts'
import { startSite } from './site/startSite.ts'

/**
 * The keys are the two values that `--purchases` may have, so the lookup after the start finds a
 * text for either.
 */
const PURCHASES = {
  free: 'free of charge (--purchases off refuses them)',
  off: 'refused (--purchases free gives them away to everybody)',
}

await runTool(async () => {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '8888' },
      host: { type: 'string' },
      data: { type: 'string' },
      'time-zone': { type: 'string' },
      purchases: { type: 'string' },
      dev: { type: 'boolean' },
      gallery: { type: 'boolean' },
    },
  })
  const port = Number(values.port)
  // The text itself is tested, because `Number` also takes an empty text as 0 and `1e3` as 1000. 0
  // passes, and means any free port.
  if (!/^\d+$/.test(values.port) || port > 65535) throw new Error(`"${values.port}" is no port.`)
  const timeZone = values['time-zone']
  if (timeZone !== undefined) checkTimeZone(timeZone)
  const purchases = values.purchases ?? (isOnlyHere(values.host) ? 'free' : 'off')
  if (purchases !== 'free' && purchases !== 'off') throw new Error(`--purchases is free or off, not "${purchases}".`)
  const dataFolder = dataFolderOf(values.data)

  // `watch` matters only together with `--dev`; the compiled client ignores it.
  const site = await startSite({
    port,
    host: values.host,
    dataFolder,
    timeZone,
    purchases,
    development: values.dev,
    watch: true,
  })
  console.log(`\n  Open ${site.address}/${values.gallery ? 'gallery/' : ''}\n`)
  console.log(`  Paid offers: ${PURCHASES[purchases]}\n`)
  // Not awaited: the site answers already, and bakes what a page asks for in the meantime.
  site.workshop.bakeAhead()
  // The process ends even when closing fails.
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => site.close().finally(() => process.exit()))
})

/**
 * The default has to match the host that `startSite` takes when none is given.
 */
function isOnlyHere(host = '127.0.0.1') {
  return host === 'localhost' || host === '::1' || host.startsWith('127.')
}

function checkTimeZone(timeZone: string) {
  try {
    // Made only for its exception: an unknown zone throws here, before any part of the site has
    // started.
    Intl.DateTimeFormat('en', { timeZone })
  } catch {
    throw new Error(`"${timeZone}" is no time zone. Name one like Asia/Shanghai.`)
  }
}
