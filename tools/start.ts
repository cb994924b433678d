/** `npm start`, `npm run dev`, `npm run gallery`; with `-- --port N --data DIR --host ADDRESS --time-zone NAME`. */
import { parseArgs } from 'node:util'
import { dataFolderOf } from './common/files.ts'
import { runTool } from './common/runTool.ts'
import { startSite } from './site/startSite.ts'

await runTool(async () => {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '8888' },
      host: { type: 'string' },
      data: { type: 'string' },
      'time-zone': { type: 'string' },
      dev: { type: 'boolean' },
      gallery: { type: 'boolean' },
    },
  })
  const port = Number(values.port)
  if (!/^\d+$/.test(values.port) || port > 65535) throw new Error(`"${values.port}" is no port.`)
  const timeZone = values['time-zone']
  if (timeZone !== undefined) checkTimeZone(timeZone)
  const dataFolder = dataFolderOf(values.data)

  const site = await startSite({ port, host: values.host, dataFolder, timeZone, development: values.dev, watch: true })
  console.log(`\n  Open ${site.address}/${values.gallery ? 'gallery/' : ''}\n`)
  site.workshop.bakeAhead()
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => site.close().finally(() => process.exit()))
})

function checkTimeZone(timeZone: string) {
  try {
    Intl.DateTimeFormat('en', { timeZone })
  } catch {
    throw new Error(`"${timeZone}" is no time zone. Name one like Asia/Shanghai.`)
  }
}
