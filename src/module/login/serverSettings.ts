/**
 * The servers that a build knows. Entry 0 is the one that served the page; an app may choose another. The others are
 * blanks for whoever publishes the game: none of their hosts exists. Only private addresses may go unencrypted.
 */

/** Where a client logs in, reports and reads its notices. The game server is named by the login's reply. */
export interface ServerEntry {
  /** Its place in the list. */
  ID: string
  name: string
  /** Host name or address of the login service and the report service. */
  IP: string
  port?: number
  /** Path of the login service. */
  param: string
  encrypt: boolean
  portReport?: number
  paramReport: string
  notice: string
  updateTips: string
  /** The community group of its players. Without one the game shows no way to it. */
  qq?: CommunityGroup
}

interface CommunityGroup {
  name: string
  no: string
  /** For the app's handler; a browser opens `url`. */
  key: string
  url: string
}

/** What is left out has its default; a `portReport` of null says that the report service has no port of its own. */
interface ServerSetting extends Partial<Omit<ServerEntry, 'ID' | 'portReport' | 'updateTips'>> {
  name: string
  IP: string
  portReport?: number | null
}

const FILE_HOST = 'files.village.invalid'
const PUBLIC_HOST = 'play.village.invalid'

export const serverEntries = (): ServerEntry[] =>
  [
    ofThePage(),
    ...[1, 2, 3].map(development),
    ...[4, 5].map(channel),
    development(6),
    { ...channel(7), name: '公测', paramReport: undefined },
    ...[8, 9, 10, 11, 12, 13, 14, 15, 16].map(channel),
    { name: '测试', IP: '203.0.113.17', port: 18888, portReport: 18001, encrypt: true, notice: noticeFile('test') },
    { ...channel(18), IP: 'play2.village.invalid' },
  ].map(complete)

export const loginAddress = (entry: ServerEntry) => `${origin('ws', entry, entry.port)}/${entry.param}`

/** Of the reports, or of another path of their service. */
export const reportAddress = (entry: ServerEntry, path = entry.paramReport) =>
  `${origin('http', entry, entry.portReport)}/${path}`

const origin = (scheme: 'ws' | 'http', { encrypt, IP }: ServerEntry, port?: number) =>
  `${scheme}${encrypt ? 's' : ''}://${IP}${port ? `:${port}` : ''}`

function complete(setting: ServerSetting, place: number): ServerEntry {
  const { name, IP, portReport = 8001 } = setting
  return {
    ...setting,
    ID: String(place),
    param: setting.param ?? 'test_websocket',
    paramReport: setting.paramReport ?? 'testAddUserLog',
    portReport: portReport ?? undefined,
    encrypt: setting.encrypt ?? false,
    notice: setting.notice ?? `http://${IP}:8001/getNotice`,
    updateTips: `https://${FILE_HOST}/notice/${name}/update.txt`,
  }
}

function ofThePage(): ServerSetting {
  const page = globalThis.location
  if (!page?.hostname) return { name: '本机', IP: '127.0.0.1', port: 8888 }
  const port = Number(page.port) || undefined
  const encrypt = page.protocol === 'https:'
  const notice = `${encrypt ? 'https' : 'http'}://${page.host}/getNotice`
  return { name: '本机', IP: page.hostname, port, portReport: port ?? null, encrypt, notice }
}

const noticeFile = (path: string) => `https://${FILE_HOST}/notice/${path}.txt`

const development = (number: number): ServerSetting => ({ name: `开发${number}`, IP: `10.0.0.${number}`, port: 8888 })

const channel = (number: number): ServerSetting => ({
  name: `渠道${number}`,
  IP: PUBLIC_HOST,
  encrypt: true,
  portReport: null,
  param: `channel${number}_websocket`,
  paramReport: `channel${number}AddUserLog`,
  notice: noticeFile(`channel${number}/notice`),
})
