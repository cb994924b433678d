/** Where a client logs in, reports and reads its notices. The game server is named by the login's reply. */
export interface ServerEntry {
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
  qq: CommunityGroup
}

export interface CommunityGroup {
  name: string
  no: string
  /** For the app's handler; a browser opens `url`. */
  key: string
  url: string
}

const origin = (scheme: 'ws' | 'http', { encrypt, IP }: ServerEntry, port?: number) =>
  `${scheme}${encrypt ? 's' : ''}://${IP}${port ? `:${port}` : ''}`

export const loginAddress = (entry: ServerEntry) => `${origin('ws', entry, entry.port)}/${entry.param}`

/** Of the reports, or of another path of their service. */
export const reportAddress = (entry: ServerEntry, path = entry.paramReport) =>
  `${origin('http', entry, entry.portReport)}/${path}`
