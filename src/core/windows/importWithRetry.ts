/** Chromium remembers a failed import until the page is reloaded; under a new address it asks the server again. */
export type Import = () => Promise<object>

export function importWithRetry(importModule: Import): Import {
  let tries = 0
  let arrived: object | undefined
  return async () => {
    const isRetry = tries++ > 0
    arrived ??= await importModule().catch(error => {
      const address = /dynamically imported module: (\S+)/.exec(String(error))?.[1]
      if (!isRetry || !address?.startsWith(`${location.origin}/`)) throw error
      const fresh = new URL(address)
      fresh.searchParams.set('try', String(tries))
      return import(/* @vite-ignore */ fresh.href) as Promise<object>
    })
    return arrived
  }
}
