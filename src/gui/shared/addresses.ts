/** The addresses of components and pictures: "ui://Package/name". */
const SCHEME = 'ui://'

export const isAddress = (text: string) => text.startsWith(SCHEME)

export const addressOf = (pack: string, name: string) => `${SCHEME}${pack}/${name}`

export const partsOf = (address: string) => address.slice(SCHEME.length).split('/') as [pack: string, name: string]

export const atlasOf = (pack: string) => `atlas/ui/${pack}`
